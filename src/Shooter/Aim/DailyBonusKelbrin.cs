namespace Varnok.KELBRIN;

/// <summary>Gifts for whoever has won some levels.</summary>
public class DailyBonusKelbrin : DailyBonusController
{
    public override bool IsExperienced => Campaign.Won >= minLevel;
}
