namespace Varnok;

/// <summary>The player's switches.</summary>
public class DataBools() : DataCollection<DataBool>(ReferenceType.Bools);
