namespace Varnok;

/// <summary>A switch of the player's.</summary>
public class DataBool : DataValue<bool>
{
    public DataBool(JsonMap? dictionary) : base(false) => Deserealize(dictionary);

    public DataBool(string id, ReferenceBool row) : base(id, row, false) { }

    public override ReferenceBool? Reference => base.Reference as ReferenceBool;
}
