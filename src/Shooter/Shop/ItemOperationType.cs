namespace Varnok;

/// <summary>What the player does with something in the shop.</summary>
public enum ItemOperationType
{
    Buy = 0,
    Sell = 1,

    /// <summary>Take it into use.</summary>
    Set = 2,
    Unlock = 3,
}
