namespace Varnok;

/// <summary>A switch of the player's.</summary>
public class DataBool : Data
{
    public DataBool(JsonMap? dictionary) => Deserealize(dictionary);

    public DataBool(string id, ReferenceBool row) : base(id, row) => Value = row.defaultValue;

    /// <summary>Set it to change the value without telling anybody.</summary>
    public bool Value { get; set; }

    public override ReferenceBool? Reference => base.Reference as ReferenceBool;

    /// <summary>Announces the value even when it was the same.</summary>
    public void Set(bool value)
    {
        Value = value;
        Send();
    }

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["value"] = Value;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        Value = dictionary.Extract<bool>("value");
    }
}
