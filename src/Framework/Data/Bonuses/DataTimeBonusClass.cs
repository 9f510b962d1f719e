namespace Varnok;

/// <summary>The record of a power-up's boost.</summary>
public class DataTimeBonusClass : DataTimeBonus
{
    public DataTimeBonusClass(JsonMap? dictionary) : base(dictionary) { }

    public DataTimeBonusClass(string id, ReferenceTimeBonusClass row) : base(id, row) { }

    public override ReferenceTimeBonusClass? Reference => base.Reference as ReferenceTimeBonusClass;
}
