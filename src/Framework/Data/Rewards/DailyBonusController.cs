using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Offers one reward of a sequence in each period: it looks whether one is due whenever the player comes to the base page,
/// and lets the page with the reward open after the windows that already wait.
/// </summary>
public class DailyBonusController : StaticBehaviour
{
    /// <summary>The sequence of rewards.</summary>
    public string dataCounterId = "rewards.counter.daily";

    /// <summary>Holds the month in which the sequence began.</summary>
    public string dataMonths = "longs.months";

    /// <summary>The reward is taken when it is offered: the next period begins at once.</summary>
    [Opens(Page.DailyBonus)]
    public bool autoClaim = true;

    /// <summary>Without <see cref="autoClaim"/>: tells that a reward is due instead of opening its page.</summary>
    public bool notification;

    /// <summary>A player who missed a whole period starts with the first reward.</summary>
    public bool resetOnMiss = true;

    /// <summary>The sequence starts afresh with every month.</summary>
    public bool byMonth;

    /// <summary>Nothing is offered before this tutorial is done.</summary>
    public string dataTutorialId = "tutorials.main";

    /// <summary>Nor before this rank: a new player has enough to look at.</summary>
    public long minRank;

    private readonly BasePageRest _rest = new();

    public override StaticType StaticType => StaticType.DailyBonus;

    /// <summary>The first gift has been offered.</summary>
    public bool HasBegun => GetData<DataRewardCounter>(ReferenceType.RewardsCounter, dataCounterId)?.Reference?.requirement.DataResource is { Value: > 0 };

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.SetPage) return;
        var page = parameters.Get<Page>();
        _rest.SetPage(page);
        if (page == Page.Base && !DataTutorials.IsRunning(dataTutorialId) && (minRank == 0 || RankSystem?.Current?.Level >= minRank)) CheckDaily();
    }

    protected override void OnStart() => Listen(StaticType.UI);

    private void CheckDaily()
    {
        if (GetData<DataRewardCounter>(ReferenceType.RewardsCounter, dataCounterId) is not { Reference: { } row } daily) return;
        if (byMonth) StartMonth(daily);
        var period = row.requirement;
        if (daily.Counter >= row.rewards.items.Count || period.Left >= 0) return;
        var missed = resetOnMiss && -period.Left >= period.seconds;
        if ((missed || autoClaim) && Profile is { } payer) period.Update(payer);
        if (missed) daily.Counter = 0;
        Log.Info("Show daily");
        StartRoutine(Offer(period));
    }

    private void StartMonth(DataRewardCounter daily)
    {
        var present = World.Device.LocalNow.Month;
        if (GetData<DataLong>(ReferenceType.Longs, dataMonths) is not { } month || month.Value == present) return;
        month.Set(present);
        daily.Counter = 0;
        Event(Message.DailyNewMonth);
    }

    /// <summary>Whoever has taken the gift meanwhile is not called to it.</summary>
    private IEnumerator Offer(RequirementTimeResource period)
    {
        yield return _rest.Wait();
        if (autoClaim) Pages.Queue(now: true, Page.DailyBonus);
        else if (notification && period.Left < 0) EventsQueue?.AddToQueue(StaticType.UI, Message.DailyNotification, true, Message.DailyNotification);
    }
}
