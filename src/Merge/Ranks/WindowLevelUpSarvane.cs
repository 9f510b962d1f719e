using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Celebrates a new rank with what it has brought, and shows the way to the next ranks that bring gems. Everything shown
/// has been paid already.
/// </summary>
public class WindowLevelUpSarvane : Window
{
    private const string Gems = "resources.gems";

    public Text? txtUserLevel;
    public Image? imgRank;
    public Transform? cntAwardItems;
    public Slider? experienceProgress;

    public Text? txtStartLevel;

    // The three steps of the way: what stands above a label appears and goes with the step.
    public Text? txtFirstStepLevel;
    public Text? txtSecondStepLevel;
    public Text? txtThirdStepLevel;

    // Marks of the steps that are reached.
    public SceneObject? objGotText1;
    public SceneObject? objGotText2;
    public SceneObject? objGotText3;

    private readonly List<IUIItem> _rewardItems = [];
    private List<RewardsInterval>? _rewardIntervals;
    private IRank? _rank;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateInfo(parameters.Get<IRank>());
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        GiftFlight.Deliver(cntAwardItems);
    }

    public void UpdateInfo(IRank? newRank)
    {
        _rank?.OnUpdate -= OnUpdateRank;
        _rank = newRank;
        if (_rank == null) return;
        _rank.OnUpdate += OnUpdateRank;
        txtUserLevel?.Value = _rank.Level.ToString(DeviceText.Culture);
        imgRank.Show(_rank.Icon);
        OnUpdateRank();
        UpdateRewards(_rank.Rewards);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        UpdateInfo(null);
    }

    /// <summary>Divides the ranks into ways of up to three steps. A step ends at a rank that brings gems.</summary>
    public static List<RewardsInterval> ExcludeRewardIntervals(IEnumerable<IRank> ranks)
    {
        var intervals = new List<RewardsInterval>();
        var current = new RewardsInterval();
        foreach (var rank in ranks.OrderBy(static rank => rank.Level))
        {
            var places = rank.Level == 1 ? 1 : rank.Rewards.items.Count(static row => row is { resourceType: ReferenceType.Resources, resourceId: Gems });
            for (; places > 0; places--)
            {
                if (current.FillRank(rank) || rank.Level == 1) continue;
                intervals.Add(current);
                current = new RewardsInterval();
                current.FillRank(rank);
            }
        }

        if (current.startRank != null) intervals.Add(current);
        return intervals;
    }

    /// <summary>The way on which a rank lies; the last one beyond all ends.</summary>
    public static RewardsInterval? GetCurrentInterval(List<RewardsInterval> intervals, IRank rank) =>
        intervals.Find(way => rank.Level >= (way.startRank?.Level ?? 0) && rank.Level <= End(way)) ?? intervals.LastOrDefault();

    /// <summary>How much of a way is done. Every step takes the same room, however many ranks it has.</summary>
    public static float GetFillAmount(RewardsInterval? way, IRank rank)
    {
        if (way?.startRank == null) return 0;
        var filled = 0f;
        var steps = 0;
        var begin = way.startRank.Level;
        foreach (var step in Steps(way))
        {
            if (step == null) break;
            filled += GetIntervalPercent(begin, rank.Level, step.Level);
            begin = step.Level;
            steps++;
        }

        return steps == 0 ? 1 : filled / steps;
    }

    private static IRank?[] Steps(RewardsInterval way) => [way.firstStepRank, way.secondStepRank, way.thirdStepRank];

    private static long End(RewardsInterval way) => (way.thirdStepRank ?? way.secondStepRank ?? way.firstStepRank ?? way.startRank)?.Level ?? 0;

    /// <summary>A step without ranks in between is done as soon as it is reached.</summary>
    private static float GetIntervalPercent(float begin, float current, float end) =>
        end > begin ? Math.Clamp((current - begin) / (end - begin), 0, 1) : current >= end ? 1 : 0;

    private void OnUpdateRank()
    {
        if (_rank != null) UpdateProgressImage(_rank);
    }

    private void UpdateRewards(ReferencePrices rewards)
    {
        foreach (var item in _rewardItems) item.DestroySelf();
        _rewardItems.Clear();
        Log.Info($"Level rewards: {rewards.items.Count}", this);
        if (cntAwardItems == null) return;
        foreach (var reward in rewards.items)
            if (reward.resourceType is ReferenceType.Resources or ReferenceType.Slots or ReferenceType.Spawns
                && UIItemType.ItemLevelUpAward.Create(cntAwardItems, reward) is { } item)
                _rewardItems.Add(item);
    }

    private void UpdateProgressImage(IRank rank)
    {
        if (experienceProgress == null) return;
        _rewardIntervals ??= ExcludeRewardIntervals(GetRefs<ReferenceRanks>(ReferenceType.Ranks)?.items ?? []);
        if (GetCurrentInterval(_rewardIntervals, rank) is not { } way) return;
        if (txtStartLevel != null && way.startRank != null) txtStartLevel.Value = Label(way.startRank);
        ShowStep(way.firstStepRank, txtFirstStepLevel, objGotText1, rank);
        ShowStep(way.secondStepRank, txtSecondStepLevel, objGotText2, rank);
        ShowStep(way.thirdStepRank, txtThirdStepLevel, objGotText3, rank);
        experienceProgress.Value = GetFillAmount(way, rank);
    }

    private static void ShowStep(IRank? step, Text? label, SceneObject? got, IRank rank)
    {
        if (label == null) return;
        label.Object.Parent?.SetActive(step != null);
        if (step == null) return;
        label.Value = Label(step);
        got?.SetActive(rank.Level >= step.Level);
    }

    private static string Label(IRank rank) => $"{"c_lv".Translate()} {rank.Level}";
}
