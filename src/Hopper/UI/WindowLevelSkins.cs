using Varnok.Engine;
using Varnok.UI;

namespace Varnok.VENNIC;

/// <summary>The heroes; those that the player has come first.</summary>
public class WindowLevelSkins : StripWindow
{
    public ScrollView? skinsScroller;
    public Transform? skinsPlacer;
    public Transform? skinInformerPlacer;
    public ToggleGroup? skinsToggleGroup;
    public LayoutElement? skinsPlaceLayoutElement;

    private readonly Dictionary<string, ItemLevelSkin> _skins = [];
    private ItemLevelSkinInfo? _skinInformer;
    private DataUnitsVennic? _dataUnits;
    private DataUnitVennic? _dataToPurchase;

    protected override LayoutElement? Strip => skinsPlaceLayoutElement;

    protected override int ItemCount => _skins.Count;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        // The popup of borrowed skins names its page with a click.
        if (message != Message.ItemClick || parameters.Get<Page>() != Page.None || !OnScreen) return;
        SetupCurrentPurchase(parameters.Get<DataUnitVennic>());
        UpdateInfo();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _dataUnits ??= GetDatas<DataUnitsVennic>(ReferenceType.Units);
        if (_dataUnits == null || skinsPlacer == null) return;
        if (_skins.Count == 0)
            foreach (var unit in _dataUnits.Items)
                if (UIItemType.ItemLevelSkin.Create<ItemLevelSkin>(skinsPlacer, unit, skinsToggleGroup) is { } item) _skins[unit.Id] = item;
        UpdateItemsOrders();
        var current = _dataUnits.Items.FindIndex(static unit => unit is DataUnitVennic { Current: true });
        if (current < 0) return;
        CurrentItem = current;
        SelectItem(current);
        Snap();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        ExtensionsBase.Reaction(StaticType.UI, Message.ReturnUnit);
    }

    /// <summary>The collection itself takes this order.</summary>
    public void UpdateItemsOrders()
    {
        if (_dataUnits == null) return;
        var sorted = _dataUnits.All.OrderByDescending(static unit => unit.Available(Payer)).ThenBy(static unit => unit.Reference?.order).ToList();
        _dataUnits.Items.Clear();
        _dataUnits.Items.AddRange(sorted);
        foreach (var (place, unit) in sorted.Index()) _skins.GetValueOrDefault(unit.Id)?.Object.SiblingIndex = place;
    }

    public void SetupCurrentPurchase(DataUnitVennic? unit)
    {
        Unfollow();
        _dataToPurchase = unit;
        if (unit == null) return;
        Follow(unit.DataPurchase, UpdateInfo);
        Follow(unit.DataPurchase, UpdateItemsOrders);
        Follow(unit, UpdateInfo);
        CurrentItem = Math.Max(0, _dataUnits?.Items.IndexOf(unit) ?? 0);
    }

    public void UpdateInfo()
    {
        if (_dataToPurchase == null || skinInformerPlacer == null) return;
        if (_skinInformer != null) _skinInformer.UpdateItem(_dataToPurchase);
        else _skinInformer = UIItemType.ItemSkinInformer.Create<ItemLevelSkinInfo>(skinInformerPlacer, _dataToPurchase);
    }

    protected override void SelectItem(int index) => _skins[_dataUnits!.Items[index].Id].Select();
}
