using System.Globalization;

namespace Varnok;

/// <summary>A text of the player's.</summary>
public class DataString : Data
{
    private const string NewPlayer = "Player";

    public DataString(JsonMap? dictionary) => Deserealize(dictionary);

    /// <summary>New players get names that differ.</summary>
    public DataString(string id, ReferenceString row) : base(id, row) =>
        Value = row.defaultValue == NewPlayer
            ? $"{NewPlayer}_{((long)ExtensionMethods.CurrentTime()).ToString(CultureInfo.InvariantCulture)}"
            : row.defaultValue;

    /// <summary>Set it to change the value without telling anybody.</summary>
    public string Value { get; set; } = "";

    public override ReferenceString? Reference => base.Reference as ReferenceString;

    public override string AmountString => Value;

    /// <summary>Announces the value even when it was the same.</summary>
    public void Set(string value)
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
        Value = dictionary.Extract<string>("value") ?? "";
    }
}
