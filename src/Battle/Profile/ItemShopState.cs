namespace Varnok;

/// <summary>What the player has of something that is for sale.</summary>
public enum ItemShopState
{
    /// <summary>His rank is too low.</summary>
    Locked = 0,
    Priced = 1,

    /// <summary>Owned and in use.</summary>
    Selected = 2,

    /// <summary>Owned.</summary>
    Available = 3,
}
