namespace Varnok;

/// <summary>A switch of the player's.</summary>
public class DataBool() : DataValue<bool>(false)
{
    public override ReferenceBool? Reference => base.Reference as ReferenceBool;
}

/// <summary>The player's switches.</summary>
public class DataBools() : DataCollection<DataBool>(ReferenceType.Bools);
