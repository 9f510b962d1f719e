using Varnok.Engine;

namespace Varnok;

/// <summary>An offer that floats by for a while. Rows come from content only.</summary>
public class ReferenceRandomBonus : Reference
{
    private const int GoldBox = 1;

    public RandomBonusType bonusType = RandomBonusType.Earning;

    /// <summary>The chance to be the next offer, relative to the others.</summary>
    public long weight = 1;

    /// <summary>Seconds for which the offer stays.</summary>
    public long showTime = 15;

    public RequirementUserLevel? requirement;
    public ReferencePriceResource? price;
    public ReferencePriceAds? adsPrice;

    /// <summary>A short label.</summary>
    public string info = "x4";

    [ContentKey("text")]
    public string title = "label_golden_box";

    /// <summary>The count of golden boxes.</summary>
    public Settings? settings;

    /// <summary>Delivers golden boxes; a boost is delivered by its own record.</summary>
    public void Activate()
    {
        if (bonusType != RandomBonusType.GoldBox) return;
        var count = settings?[SettingName.Count].current ?? 0;
        for (var i = 0; i < count; i++) VelmoreBase.CaseGenerator?.AddToQueue(GoldBox);
    }
}
