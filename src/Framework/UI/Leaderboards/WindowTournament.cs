/*
 * Shows the leaderboard tabs, the list of rewards and a running countdown. Each showing binds the
 * tabs first, because the countdown reads the record that Init puts into the first tab. The
 * rewards are drawn once and kept in _items for later showings.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The leaderboards, what their places are worth, and the time that is left.</summary>
public class WindowTournament : Window
{
    /// <summary>The leaderboards, one tab for each.</summary>
    public List<TransformMapper> placers = [];

    /// <summary>Where the rewards are listed.</summary>
    public RectTransform? rootRewards;

    [ContentKey("row")]
    public string dataRewardsId = "";

    public Text? timer;

    private List<IUIItem>? _items;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        foreach (var tab in placers) tab.Init();
        if (_items == null && rootRewards != null) _items = DrawRewards(rootRewards);
        if (timer != null) StartRoutine(ShowTime(timer));
    }

    private List<IUIItem> DrawRewards(RectTransform root)
    {
        var items = new List<IUIItem>();
        var rewards = dataRewardsId.Length == 0 ? null : GetRef<ReferenceRewardPlaceContainer>(ReferenceType.RewardsPlace, dataRewardsId)?.rewards;
        if (Payer is not { } payer) return items;
        // A row is left out if its order is -1 or if it is worth nothing to this payer.
        foreach (var row in rewards?.items ?? [])
            if (row.order != -1 && row.GetAmount(payer) != 0 && UIItemType.ItemRewardPlace.Create(root, row) is { } item) items.Add(item);
        return items;
    }

    private IEnumerator ShowTime(Text label)
    {
        while (true)
        {
            // The first tab's record is read anew each second, and a time that has run out, such
            // as -3, shows as 0.
            if (placers is [{ DataTop: { } top }, ..]) label.Value = Math.Max(top.Left, 0).ToTimeFull();
            yield return new WaitSeconds(1);
        }
    }
}
