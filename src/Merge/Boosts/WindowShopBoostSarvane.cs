using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Sells time warps: the earnings of hours, at once.</summary>
public class WindowShopBoostSarvane : Window
{
    public Transform? warpElementsPlacer;

    private readonly Dictionary<DataTimeWarp, ItemShopBoostSarvanes> _warpItems = [];
    private DataTimeWarps? _dataWarps;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _dataWarps = GetDatas<DataTimeWarps>(ReferenceType.TimeWarps);
        PanelPlayer.ShowShopResources();
        UpdateWarps();
        Follow(_dataWarps, UpdateWarps);
        // What a warp pays changes while the window is open: boxes go on to open, and boosts end.
        Follow(GetDatas<DataSlots>(ReferenceType.Slots), UpdateWarps);
        Follow(SummaryInfo?.GetSummary(SettingName.Earning), UpdateWarps);
        Follow(SummaryInfo?.GetSummary(SettingName.Speed), UpdateWarps);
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
}
