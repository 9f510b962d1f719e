/*
 * Draws one car of the garage as a cell: bought or locked, current or not, and how many films are
 * left to watch. Initialize takes the car and follows its data, so a change there leads back to
 * UpdateData. A click on the cell is passed on as a message, while the ads button pays here and
 * counts up in AfterPay.
 */
using System.Globalization;
using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>A car in the garage.</summary>
public class ItemUnitDromlet : UIBase, IUIItem
{
    public Image? icon;
    public Image? check;
    public SceneObject? locked;

    /// <summary>Around the car that the window speaks of.</summary>
    public SceneObject? selected;

    public Button? buttonAds;
    public Button? buttonMain;
    public Text? adsCount;

    private DataUnitsDromlet? _dataUnits;

    public DataUnitDromlet? DataUnit { get; set; }

    public UIItemType ItemType => UIItemType.ItemUnit;

    private DataUnitsDromlet? DataUnits => _dataUnits ??= GetDatas<DataUnitsDromlet>(ReferenceType.Units);

    public void DestroySelf() => Object.Destroy();

    public void Initialize(params object?[] parameters)
    {
        // The car is taken and followed once; WindowGarageDromlet later calls this without
        // parameters to redraw.
        if (DataUnit == null)
        {
            DataUnit = parameters.Get<DataUnitDromlet>();
            Follow(DataUnit, UpdateData);
        }

        UpdateData();
    }

    public void UpdateData()
    {
        if (DataUnit is not { Reference: { } row } unit) return;
        icon.Show(unit.Bought ? row.Icon : row.GetIcon("lock"));
        check?.Object.SetActive(DataUnits?.Current == unit);
        SetLocked(!unit.Bought);
        buttonAds?.Object.SetActive(!unit.Bought && row.page == PageUnlock.Ads);
        // What is left, not what was seen: with countAds 3 and AdsCount 1 it shows 2.
        adsCount?.Value = (row.countAds - unit.AdsCount).ToString(CultureInfo.InvariantCulture);
        Object.Name = "[ItemUnit] " + row.Id;
    }

    public void SetSelected(bool value) => selected?.SetActive(value);

    public void SetLocked(bool value) => locked?.SetActive(value);

    public void OnClick()
    {
        if (DataUnit != null) ExtensionsBase.Reaction(StaticType.UI, Message.ItemClick, DataUnit);
    }

    public void OnAdsClick()
    {
        if (DataUnit is not { Bought: false, Reference.page: PageUnlock.Ads } || Payer is not { } payer) return;
        if (GetRefs<ReferenceUnitsDromlet>(ReferenceType.Units)?.PriceAds is { } price && Films.AreReady(price, payer)) price.Pay(payer, AfterPay);
    }

    public void AfterPay(bool paid)
    {
        if (!paid || DataUnit is not { } unit) return;
        // One film may not be enough, so Bought is read again afterwards, and the car becomes
        // current when the count has unlocked it.
        unit.IncrementAds();
        if (unit.Bought) DataUnits?.Current = unit;
    }

    protected override void OnStart()
    {
        buttonAds?.Click += OnAdsClick;
        buttonMain?.Click += OnClick;
    }
}
