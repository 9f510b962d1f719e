namespace Varnok;

/// <summary>What a random bonus offers.</summary>
public enum RandomBonusType
{
    Earning = 0,
    GoldBox = 1,
}
