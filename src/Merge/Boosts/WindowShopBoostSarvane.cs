using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Sells time warps: the earnings of hours, at once.</summary>
public class WindowShopBoostSarvane : Window
{
    public Transform? warpElementsPlacer;

    private readonly Dictionary<DataTimeWarp, ItemShopBoostSarvanes> _warpItems = [];

    // What a warp pays changes while the window is open: boxes go on to open, and boosts end.
    private readonly List<DataBonusSummary> _summaries = [];
    private DataSlots? _dataSlots;

    private DataTimeWarps? _dataWarps;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _dataWarps = GetDatas<DataTimeWarps>(ReferenceType.TimeWarps);
        PanelPlayer.ShowShopResources();
        UpdateWarps();
        _dataWarps?.OnChangedCollection += UpdateWarps;
        _dataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        _dataSlots?.OnChangedCollection += UpdateWarps;
        foreach (var name in new[] { SettingName.Earning, SettingName.Speed })
        {
            if (SummaryInfo?.GetSummary(name) is not { } summary) continue;
            summary.OnChanged += UpdateWarps;
            _summaries.Add(summary);
        }
    }

    private void UpdateWarps()
    {
        if (_dataWarps == null || warpElementsPlacer == null) return;
        if (_warpItems.Count > 0)
        {
            foreach (var (warp, item) in _warpItems) item.UpdateItem(warp);
            return;
        }

        foreach (var warp in _dataWarps.ItemsSorted.OfType<DataTimeWarp>())
            if (UIItemType.ItemShopBoost.Create<ItemShopBoostSarvanes>(warpElementsPlacer, warp, Payer) is { } item)
                _warpItems[warp] = item;
    }

    protected override void Unfollow()
    {
        _dataWarps?.OnChangedCollection -= UpdateWarps;
        _dataSlots?.OnChangedCollection -= UpdateWarps;
        foreach (var summary in _summaries) summary.OnChanged -= UpdateWarps;
        _summaries.Clear();
    }
}
