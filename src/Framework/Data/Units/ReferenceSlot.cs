namespace Varnok;

/// <summary>A plain slot.</summary>
public class ReferenceSlot : Reference;
