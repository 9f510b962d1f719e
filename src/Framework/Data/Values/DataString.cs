using System.Globalization;

namespace Varnok;

/// <summary>A text of the player's.</summary>
public class DataString() : DataValue<string>("")
{
    private const string NewPlayer = "Player";

    public override ReferenceString? Reference => base.Reference as ReferenceString;

    public override string AmountString => Value;

    /// <summary>New players get names that differ.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        if (Value == NewPlayer) Value = $"{NewPlayer}_{((long)ExtensionMethods.CurrentTime()).ToString(CultureInfo.InvariantCulture)}";
    }
}

/// <summary>The player's texts.</summary>
public class DataStrings() : DataCollection<DataString>(ReferenceType.Strings);
