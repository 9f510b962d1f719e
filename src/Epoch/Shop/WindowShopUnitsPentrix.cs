using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Sells every creature that the player has had, up to the one below the best.</summary>
public class WindowShopUnitsPentrix : WindowCollection
{
    public ScrollView? scroll;

    private readonly Dictionary<string, ItemShopUnitPentrix> _units = [];

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateAll();
        scroll?.VerticalPosition = 1;
        ExtensionsBase.Reaction(StaticType.UI, Message.ShowHand, false);
        Follow(GetDatas<DataResources>(ReferenceType.Resources), ShowRows);
    }

    public override void Close(float timeout = -1, params object?[] parameters)
    {
        base.Close(timeout, parameters);
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestADS, RequestADSType.Interstitial, "shop");
    }

    /// <summary>The best ones stand above.</summary>
    public override void UpdateAll()
    {
        if (itemsParent == null || GetDatas<DataUnitsPentrix>(ReferenceType.Units) is not { } units) return;
        foreach (var unit in units.All.Where(unit => unit is { Draw: true, OwnNumber: > 0 } && unit.Level < units.MaxLevel))
        {
            if (_units.TryGetValue(unit.ReferenceId, out var row)) row.UpdateItem();
            else if (UIItemType.ItemShopUnit.Create<ItemShopUnitPentrix>(itemsParent, unit) is { } made) _units[unit.ReferenceId] = made;
        }

        foreach (var row in _units.Values.OrderBy(static row => row.DataUnit?.Level)) row.Object.SiblingIndex = 0;
        ShowRows();
    }

    private void ShowRows()
    {
        foreach (var row in _units.Values) row.Object.SetActive(row.IsWorthShowing);
    }
}
