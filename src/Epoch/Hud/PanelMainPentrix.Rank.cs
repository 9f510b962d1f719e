using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>The player's rank, and the tip that explains it.</summary>
public partial class PanelMainPentrix
{
    private static readonly Color Good = new(0.18f, 0.54f, 0.21f);

    public Slider? levelUpProgress;
    public Text? levelText;

    public Button? tipButton;
    public RectTransform? levelTipPlace;

    // The lines of the tip, and their texts
    public Text? epochNameLevelText;
    public Text? epochEarningRateText;
    public Text? nextLevelPointsText;

    [ContentKey("text")]
    public string lvlKey = "label_lvl";

    [ContentKey("text")]
    public string earningKey = "label_earning";

    [ContentKey("text")]
    public string toNextLevelKey = "label_to_next_level";

    public void UpdateProgress()
    {
        if (RankSystem?.Current is not { } rank) return;
        levelUpProgress?.Value = rank.Done;
        levelText?.Value = DeviceText.Whole(rank.Level);
    }

    public void StartTip()
    {
        var isOpen = levelTipPlace is { Object.ActiveSelf: true };
        UpdateEpochTip();
        levelTipPlace?.Object.SetActive(!isOpen);
    }

    public void CloseEpochTip() => levelTipPlace?.Object.SetActive(false);

    public void UpdateEpochTip()
    {
        if (Epochs?.Current == null || RankSystem?.Current is not { } rank) return;
        epochNameLevelText?.Value = lvlKey.Translate().Format(rank.Level);
        var more = (rank as ReferenceRank)?.BonusGrade?.settings[SettingName.Earning].current ?? 0;
        epochEarningRateText?.Value = more > 0 ? earningKey.Translate().Format(DeviceText.Real(ExtensionMethods.Round(more * 100, 0))) : "";
        // Behind the last rank there is none.
        nextLevelPointsText?.Value = rank.Expa is { } way && way.max > way.min ? toNextLevelKey.Translate().Format(rank.Level + 1) + $" {(int)(way.current - way.min)}/" + $"{(int)(way.max - way.min)}".Color(Good) + Undiscounted(way) : "";
    }

    /// <summary>What the way would be without the discount. A discount of everything leaves nothing to compare.</summary>
    private string Undiscounted(Clamper way)
    {
        var percent = discountBonus.GetData<DataPermanentBonus>()?.CurrentGrade?.settings[SettingName.Discount].current ?? 0;
        if (percent is <= 1 or >= 100) return "";
        return $" ({DeviceText.Whole((way.max - way.min) / (1 - (percent * 0.01f)))}) " + $"-{(int)percent}%".Color(Good);
    }
}
