namespace Varnok.LORRISH;

/// <summary>What a short notice beside the garden tells.</summary>
public enum PopupType
{
    None = 0,
    Profits = 1,
    Interval = 2,
    Purchase = 3,
    Box = 4,
    Gold = 5,
    Gems = 6,
    Seeds = 7,
    TimeWarp = 8,
    Permanent = 9,
    Plants = 10,

    // Why a free bed can't be planted right now
    Sunshine = 11,
    Sowing = 12,
}
