namespace Varnok;

/// <summary>A boost that is picked up as a power-up of some kind. No game uses it.</summary>
public class ReferenceTimeBonusClass : ReferenceTimeBonus
{
    public BonusClass bonusClass;
}
