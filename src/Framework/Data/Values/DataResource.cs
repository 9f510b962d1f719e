using Varnok.Engine;

namespace Varnok;

/// <summary>How much the player has of a currency or counter, or the moment that a timestamp holds.</summary>
public class DataResource : Data<ReferenceResource>
{
    /// <summary>Where a price does not grow with the count, nobody can afford more than this.</summary>
    private const long MostAffordable = 1000;

    private readonly Dictionary<DataResource, double> _seen = [];

    /// <summary>Set it to change the value without telling anybody.</summary>
    public double Value { get; set; }

    /// <summary>The value before the last change.</summary>
    public double PrevValue { get; set; }

    public override double AmountValue => Value;

    public void Increment(double delta)
    {
        PrevValue = Value;
        Value += delta;
        if (delta > 0) Score += delta;
        if (Value > Score) Score = Value;
        Send();
    }

    public void Set(double value)
    {
        PrevValue = Value;
        Value = value;
        if (value != PrevValue) Send();
    }

    /// <summary>
    /// Adds what a source has gained; its losses are not copied. A source may gain more while its last gain is still being
    /// announced, so what was seen of it counts, not its last change.
    /// </summary>
    public void IncrementFromSource(DataResource source)
    {
        var gained = source.Value - _seen.GetValueOrDefault(source, source.PrevValue);
        _seen[source] = source.Value;
        if (gained > 0) Increment(gained);
    }

    public override bool CheckPay(IPrice price, IPayer payer, long count) => Value >= price.GetAmount(payer, count);

    public override bool Pay(IPrice price, IPayer payer, long count)
    {
        Increment(-price.GetAmount(payer, count));
        return true;
    }

    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Increment(price.GetAmount(payer, 1));
        return true;
    }

    public override long GetMaximumCount(IPrice price, IPayer payer)
    {
        long count = 0;
        while (count < MostAffordable && CheckPay(price, payer, count + 1)) count++;
        return count;
    }

    /// <summary>Sources are linked when all records are there, so their order in the file doesn't matter.</summary>
    protected internal override void OnLoaded()
    {
        foreach (var source in Reference?.incrementSources ?? [])
        {
            if (string.IsNullOrEmpty(source?.ReferenceId)) continue;
            var record = source.referenceType == Type && DataCollection != null
                ? DataCollection.Dictionary.GetValueOrDefault(source.referenceId) as DataResource
                : source.GetData<DataResource>();
            if (record == null) Log.Error($"{ReferenceId} has null increment source: '{source}'");
            else
            {
                _seen[record] = record.Value;
                record.OnChangedItem += () => IncrementFromSource(record);
            }
        }
    }

    protected override void OnCreated() => Value = Reference!.defaultValue;
}

/// <summary>What the player has of every resource.</summary>
public class DataResources() : DataCollection<DataResource>(ReferenceType.Resources);
