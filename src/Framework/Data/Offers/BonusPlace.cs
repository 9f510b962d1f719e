namespace Varnok;

/// <summary>Where an offer or a bonus is listed.</summary>
public enum BonusPlace
{
    None = 0,
    Shop = 1,
    Boosts = 2,
    InApp = 3,
    Sale = 4,
}
