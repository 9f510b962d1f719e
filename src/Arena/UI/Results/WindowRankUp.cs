using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>The player has a new rank, which has paid its reward already.</summary>
public class WindowRankUp : Window
{
    public Image? rankIcon;
    public Image? rewardIcon;
    public Text? rewardAmountText;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<IRank>() is not { } rank) return;
        rankIcon.Show(rank.Icon);
        if (rewardIcon != null && rank.Rewards.items is [var first, ..] && Payer is { } payer) rewardAmountText?.Value = "+" + first.GetAmountString(payer);
    }
}
