using Varnok.Engine;

namespace Varnok;

/// <summary>A whole number of the player's. Prices can't take from it: it accepts any and pays nothing.</summary>
public class DataLong() : DataValue<long>(0)
{
    public override ReferenceLong? Reference => base.Reference as ReferenceLong;

    public override double AmountValue => Value;

    public override double Score
    {
        get => Value;
        set => Value = (long)value;
    }

    public override long PriceDependenceValue => Value;

    public override void Set(long value) =>
        base.Set(Reference is { maxValue: >= 1 } row ? Math.Min(value, row.maxValue) : value);

    public void Increment(long delta) => Set(Value + delta);

    public override void Reset()
    {
        Set(Reference?.defaultValue ?? 0);
        Send();
    }

    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Increment((long)price.GetAmount(payer, 1));
        return true;
    }

    /// <summary>The row's description with the value and its cap.</summary>
    public string GetText() => (Reference?.description).Translate().Format(Value, Reference?.maxValue ?? -1);

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["clearVersion"] = ClearVersion;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        ClearVersion = dictionary.Extract<string>("clearVersion") ?? "";
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ClearVersion = Reference!.clearVersion;
    }

    /// <summary>A new version tag in the design starts the number afresh, once for every player.</summary>
    protected internal override void OnLoaded()
    {
        if (Reference is not { clearVersion.Length: > 0 } row || row.clearVersion == ClearVersion) return;
        ClearVersion = row.clearVersion;
        Log.Warning($"{ReferenceId} clear in version {ClearVersion}");
        Reset();
    }
}

/// <summary>The player's whole numbers.</summary>
public class DataLongs() : DataCollection<DataLong>(ReferenceType.Longs);
