/*
 * Shows a row of daily rewards and pays the next one on a press. Init makes the items once, and
 * UpdateUI later refreshes them by index, so _items has to keep the order of Rewards. Claim takes
 * the reward from the counter, pays it, updates the requirement and redraws.
 */
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The calendar: one present a day.</summary>
public class WindowDaily : WindowLorrish
{
    [Plays(UIAnimationEvent.Open)]
    public UTView? view;

    public Button? btnClaim;
    public RectTransform? itemsParent;
    public Text? title2;
    public Text? textButton;
    public string dataCounterId = "rewards.counter.daily";

    [ContentKey("sound")]
    public int soundGet = -1;

    private readonly List<ItemDaily> _items = [];

    /// <summary>
    /// Looked up at the first use and then kept, so dataCounterId has to be set before that.
    /// </summary>
    private DataRewardCounter Daily => field ??= Lorrish.RewardsCounter.GetItem<DataRewardCounter>(dataCounterId)!;

    private List<ReferenceRewardUniversal> Rewards => Daily.Reference!.rewards.items;

    private bool NextDayExists => Daily.Counter < Rewards.Count;

    private bool CanClaim => NextDayExists && Daily.Reference!.requirement.Left <= 0;

    public override void Init()
    {
        base.Init();
        foreach (var set in new[] { UIAnimationEvent.Open, UIAnimationEvent.Custom1, UIAnimationEvent.Custom2, UIAnimationEvent.Custom3 }) view!.PlayAnimation(set);
        btnClaim.OnPress(Claim);
        foreach (var reward in Rewards)
            if (UIItemType.ItemDailyBonus.Create<ItemDaily>(itemsParent!, reward, Daily.Counter) is { } item) _items.Add(item);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        title2!.Value = $"month_{World.Device.LocalNow.Month}".Translate();
        UpdateUI();
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.DailyNotification) UpdateUI();
    }

    private void UpdateUI()
    {
        btnClaim!.Interactable = CanClaim;
        // Three cases: claimable now, a reward left but its wait not over, and a counter that has
        // reached the number of rewards.
        textButton!.Value = ("daily_button_" + (CanClaim ? "claim" : NextDayExists ? "tomorrow" : "nextMonth")).Translate();
        for (var i = 0; i < _items.Count; i++) _items[i].Initialize(Rewards[i], Daily.Counter);
    }

    private void Claim()
    {
        // Asked again at the press, and if the counter gives no reward, nothing is played or paid.
        if (!CanClaim || Daily.Get() is not { } reward) return;
        Sounds?.Play(soundGet);
        Gifts.Pay(reward, Profile!);
        // Has to come before UpdateUI, because CanClaim reads what is left of this requirement.
        Daily.Reference!.requirement.Update(Profile!);
        UpdateUI();
    }
}
