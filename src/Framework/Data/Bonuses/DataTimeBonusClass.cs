namespace Varnok;

/// <summary>The record of a power-up's boost.</summary>
public class DataTimeBonusClass : DataTimeBonus
{
    public override ReferenceTimeBonusClass? Reference => base.Reference as ReferenceTimeBonusClass;
}
