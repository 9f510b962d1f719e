using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>
/// Gives one reward of a sequence for each offer of the daily bonus service. Until the next offer the window can be opened,
/// but gives nothing.
/// </summary>
public class WindowDailyBonusCommon : Window, IGiver
{
    /// <summary>Where the rewards are put.</summary>
    public RectTransform? root;

    // How far the player has come: as a bar, and as "2/7".
    public Slider? slider;
    public Text? text;

    public Button? buttonGet;

    /// <summary>Shows the time until the next offer while there is nothing to take.</summary>
    public Text? timer;

    [ContentKey("row")]
    public string dataRewardCounterId = "rewards.counter.daily";

    /// <summary>Holds the moment of the last offer that was taken.</summary>
    [ContentKey("row")]
    public string dataTakenId = "resources.time.daily.taken";

    /// <summary>Seconds for which the window still shows what was taken.</summary>
    public float closeDelay = 0.2f;

    private readonly List<ItemDailyBonusHaslow> _items = [];
    private DataRewardCounter? _rewardCounter;
    private DataResource? _taken;

    /// <summary>The service notes the moment of every offer in the time resource of the sequence.</summary>
    private DataResource? Offer => _rewardCounter?.Reference?.requirement.DataResource;

    public bool HasGift
    {
        get
        {
            Bind();
            if (Offer is not { Value: > 0 } offer || _taken == null) return false;
            // The offer was made while the clock was ahead, and has come back since.
            if (_taken.Value > offer.Value) _taken.Set(offer.Value);
            return _taken.Value != offer.Value && _rewardCounter!.Counter < _rewardCounter.Reference!.rewards.items.Count;
        }
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Bind();
        if (_rewardCounter?.Reference is not { } row) return;
        var position = _rewardCounter.Counter;
        var rewards = row.rewards.items;
        ShowWay(position, rewards.Count);
        var isDue = HasGift;
        for (var i = 0; i < rewards.Count; i++)
        {
            if (i < _items.Count) _items[i].Initialize(position, rewards[i], isDue);
            else if (root != null && UIItemType.ItemDailyBonus.Create<ItemDailyBonusHaslow>(root, position, rewards[i], isDue) is { } item) _items.Add(item);
        }

        StartRoutine(UpdateEverySecond());
    }

    public override void Init()
    {
        base.Init();
        buttonGet.OnPress(Take);
    }

    private void Bind()
    {
        _rewardCounter ??= GetData<DataRewardCounter>(ReferenceType.RewardsCounter, dataRewardCounterId);
        _taken ??= GetData<DataResource>(ReferenceType.Resources, dataTakenId);
    }

    private void ShowWay(int taken, int count)
    {
        text?.Value = $"{taken}/{count}";
        slider?.Value = (float)taken / Math.Max(count, 1);
    }

    private IEnumerator UpdateEverySecond()
    {
        while (true)
        {
            ShowState();
            yield return new WaitSeconds(1);
        }
    }

    private void ShowState()
    {
        var open = HasGift;
        buttonGet?.Interactable = open;
        if (timer == null || Payer is not { } payer) return;
        var wait = _rewardCounter?.Reference?.requirement;
        var hint = wait is { Left: > 0 } ? wait.Text(payer) : _rewardCounter?.Counter < _items.Count ? Expected() : "";
        timer.Object.SetActive(!open && hint.Length > 0);
        timer.Value = hint;
    }

    /// <summary>A gift that is due is offered when the player comes back to the base page, in some games from a rank on.</summary>
    private string Expected() =>
        ExtensionsBase.Instance<DailyBonusController>(StaticType.DailyBonus)?.minRank is { } rank && RankSystem?.Current?.Level < rank
            ? "daily_rank".Translate().Format(rank)
            : "daily_soon".Translate();

    private void Take()
    {
        if (!HasGift || Payer is not { } payer) return;
        // The sequence may start again with this reward, so its tile is looked up first.
        var taken = _rewardCounter!.Counter;
        var tile = _items[taken];
        if (_rewardCounter.Get() is not { } reward) return;
        _taken!.Set(Offer!.Value);
        GiftFlight.Hold();
        reward.Pay(payer);
        tile.Get();
        GiftFlight.Deliver(tile.Transform);
        ShowWay(taken + 1, _items.Count);
        ShowState();
        Close(closeDelay);
    }
}
