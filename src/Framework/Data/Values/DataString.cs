using System.Globalization;

namespace Varnok;

/// <summary>A text of the player's.</summary>
public class DataString : DataValue<string>
{
    private const string NewPlayer = "Player";

    public DataString(JsonMap? dictionary) : base("") => Deserealize(dictionary);

    /// <summary>New players get names that differ.</summary>
    public DataString(string id, ReferenceString row) : base(id, row, "")
    {
        if (Value == NewPlayer) Value = $"{NewPlayer}_{((long)ExtensionMethods.CurrentTime()).ToString(CultureInfo.InvariantCulture)}";
    }

    public override ReferenceString? Reference => base.Reference as ReferenceString;

    public override string AmountString => Value;
}
