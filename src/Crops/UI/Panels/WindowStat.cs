using System.Globalization;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The garden in numbers. Content says which.</summary>
public class WindowStat : WindowLorrish
{
    private const string Elements = "UI/Icons/Elements/";

    /// <summary>Below ten hours play time is told in minutes.</summary>
    private const double MinutesBelow = 36000;

    public Text? subtitle;
    public List<Text> labels = [];
    public List<Text> values = [];
    public List<Image> icons = [];

    [ContentKey("text")]
    public List<string> keys = [];

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        subtitle!.Value = WindowPopups.RankTitle(DataLorrish.RankLevel);
        for (var i = 0; i < labels.Count; i++)
        {
            labels[i].Object.SetActive(i < keys.Count);
            if (i < keys.Count) Show(i, keys[i]);
        }
    }

    private void Show(int row, string key)
    {
        var seconds = Math.Truncate(Value("resources.time"));
        var isShort = key == "stat_hours" && seconds < MinutesBelow;
        labels[row].Value = (isShort ? "stat_minutes" : key).Translate();
        (string Value, string Icon)? shown = key switch
        {
            "stat_hours" => (Plain(Math.Floor(seconds / (isShort ? 60 : 3600))), "icon_clock"),
            "stat_plants" => (Plain(Lorrish.OpenedPlants), "icon_piece_unlocked"),
            "stat_level" => (Plain(DataLorrish.RankLevel), "icon_level"),
            "stat_quests" => ("0", "icon_check"),
            "stat_gifts_opened" or "stat_gifts_sent" => ("0", "Gift"),
            "stat_harvested" => (Plain(Lorrish.MarketCount), "icon_sickle"),
            "stat_swipes" => (Plain(Lorrish.TotalSwipes), "image_hand_point"),
            "stat_totalSeeds" => (Lorrish.SeedsTotal.Value.ToFormatNumberLorrish(4), "icon_seeds"),
            "stat_exp" => (Plain(Value("resources.experience")), "icon_level"),
            "stat_lootBoxes" => (Plain(Value("resources.boxes")), ""),
            "stat_totalGold" => (Lorrish.GoldTotal.Value.ToFormatNumberLorrish(4), "icon_gold"),
            _ => null,
        };
        if (shown is not { } entry) return;
        values[row].Value = entry.Value;
        icons[row].Show(key == "stat_lootBoxes" ? "UI/Icons/Shop/image_box_1" : Elements + entry.Icon);
    }

    private double Value(string resource) => Lorrish.Resource(resource).Value;

    private static string Plain(double value) => value.ToString(CultureInfo.InvariantCulture);
}
