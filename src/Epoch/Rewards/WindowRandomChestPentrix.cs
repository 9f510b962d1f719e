/*
 * Fills the chest's rewards at each showing, lists them, and draws from that same list once the
 * purchase has succeeded. Open starts the purchase and AfterPay gets its result, then either
 * queues the congratulation or closes the window.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Shows what may lie in a chest, and opens it for an advertisement.</summary>
public class WindowRandomChestPentrix : Window
{
    /// <summary>A line for each reward.</summary>
    public Text[] rewards = [];

    public Button? buttonGetChest;

    private DataRandomChestPentrix? _randomChest;
    private ReferenceRewardsRandom? _randomRewards;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _randomChest = parameters.Get<DataRandomChestPentrix>();
        _randomRewards = _randomChest?.Reference is { } row ? ChestRewards.Fill(row.rewards) : null;
        for (var i = 0; i < rewards.Length; i++)
        {
            // With 3 rewards and 5 lines the last two are switched off. Without a chest the
            // comparison with null is false, and every line is switched off.
            var reward = i < _randomRewards?.items.Count ? _randomRewards.items[i] : null;
            rewards[i].Object.SetActive(reward != null);
            if (reward != null && Payer is { } payer) rewards[i].Value = reward.GetAmountString(payer);
        }
    }

    public override void Init()
    {
        base.Init();
        buttonGetChest.OnPress(Open);
    }

    private void Open()
    {
        if (Payer is { } payer && _randomChest?.Buy(payer, AfterPay) != true) Event(Message.ShowWarning, "c_ads_no_video", 2);
    }

    private void AfterPay(bool result)
    {
        if (!result || _randomRewards is not { } drawn || Payer is not { } payer) return;
        // Cleared before the payout, so that a second call for the same showing finds nothing left
        // to pay.
        _randomRewards = null;
        if (ChestRewards.Pay(drawn, payer) is { } reward) Pages.Queue(now: true, Page.Congratulation, reward);
        else Close();
    }
}
