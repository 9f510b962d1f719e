using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>What seeds are good for.</summary>
public class WindowSeedsInfo : WindowLorrish
{
    public Text? value1;
    public Text? value2;

    /// <summary>The same as a factor, which stays a small number for longer.</summary>
    public Text? allText;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        var worth = Math.Truncate((double)(SummaryInfo?.GetSummary(SettingName.Weight)?.Bonus ?? 0));
        var seeds = Math.Round(Lorrish.Seeds.Value, MidpointRounding.ToEven);
        value1!.Value = $"+{worth.ToFormatNumberLorrish(3)}%";
        value2!.Value = $"+{(seeds * worth).ToFormatNumberLorrish(3)}%";
        allText!.Value = "seedsInfo_all".Translate().Format(Times(1 + (seeds * worth / 100)));
    }
}
