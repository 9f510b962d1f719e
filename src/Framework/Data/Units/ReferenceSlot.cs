namespace Varnok;

/// <summary>A plain slot. No game uses it.</summary>
public class ReferenceSlot : Reference;
