namespace Varnok;

/// <summary>The record of a power-up's boost. No game uses it.</summary>
public class DataTimeBonusClass : DataTimeBonus
{
    public override ReferenceTimeBonusClass? Reference => base.Reference as ReferenceTimeBonusClass;
}
