using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One line of what the player did, and what it has earned him.</summary>
public class ItemResult : UIBase
{
    public StatisticParameter parameter = StatisticParameter.None;
    public Text? value;

    // What a line has brought. Each is hidden with its picture, the parent, where that is nothing.
    public Text? experience;
    public Text? credits;

    /// <summary>Not worth a line when it didn't happen.</summary>
    public bool hideIfNone;

    public StatisticParameter Parameter => parameter;

    public void Set(float amount, (int Experience, int Credits) paid)
    {
        value?.Value = ((double)amount).ToFormatNumberSimple();
        Pay(experience, paid.Experience);
        Pay(credits, paid.Credits);
        if (hideIfNone) Object.SetActive(amount > 0);
    }

    private static void Pay(Text? text, int sum)
    {
        text?.Value = "+" + ((double)sum).ToFormatNumberSimple();
        text?.Object.Parent?.SetActive(sum > 0);
    }
}
