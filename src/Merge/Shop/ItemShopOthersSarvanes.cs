using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A grade of a permanent bonus in the shop: owned, the next to buy, or locked.</summary>
public class ItemShopOthersSarvanes : UIBase, IUIItem
{
    public Text? unitName;
    public Text? unitLevel;
    public Text? descriptionText;
    public Text? ownedText;
    public Text? saleText;
    public Image? unitIcon;
    public Button? buttonBuy;
    public Transform? buttonContextPlacer;
    public SceneObject? imageLock;
    public SceneObject? imageOwned;

    private ReferenceBonusGrade? _referenceGrade;
    private DataPermanentBonus? _bonusData;
    private ItemPriceView? _buttonBuyItem;
    private WindowShopSarvane.OpenExchangeWindowFromShop? _openExchangeWindow;
    private bool _changed;

    public int ID { get; set; }

    public virtual UIItemType ItemType => UIItemType.ItemShopOthers;

    /// <summary>Takes the grade, the record that it belongs to, and what leads to more premium points.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        _openExchangeWindow = parameters.Get<WindowShopSarvane.OpenExchangeWindowFromShop>();
        _referenceGrade = parameters.Get<ReferenceBonusGrade>();
        _bonusData = parameters.Get<DataPermanentBonus>();
        if (_referenceGrade is not { } grade || _bonusData == null) return;
        Object.Name = $"ItemShopOthers[{grade.Id}]";
        Follow(_bonusData, UpdateItem);
        buttonBuy.OnPress(OnBuyClick);
        Follow(GetDatas<DataResources>(ReferenceType.Resources), OnResourcesChanged);
        UpdateItem();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void UpdateItem()
    {
        _changed = false;
        if (_referenceGrade is not { } grade) return;
        unitIcon.Show(grade.Icon);
        descriptionText?.Value = grade.Description;
        ownedText?.Value = "lbl_owned".Translate();
        unitName?.Value = grade.Name;
        unitLevel?.Value = $"({"c_lv".Translate()}{grade.level})";
        saleText?.Value = "0%";
        UpdateButton(grade);
    }

    /// <summary>The language may have changed since the shop was last seen.</summary>
    protected override void OnEnable() => UpdateItem();

    /// <summary>Gold comes in all the time: however often that is in a frame, the row is written once.</summary>
    protected override void OnFrame()
    {
        if (_changed) UpdateItem();
    }

    private void OnResourcesChanged() => _changed = true;

    private void UpdateButton(ReferenceBonusGrade grade)
    {
        var ahead = grade.level - _bonusData!.Grade;
        imageOwned?.SetActive(ahead <= 0);
        imageLock?.SetActive(ahead > 1);
        buttonBuy?.Object.SetActive(ahead == 1);
        if (ahead != 1) return;
        // It can be pressed whatever the player has: where the points are too few it leads to more.
        _buttonBuyItem = ItemPriceView.Put(_buttonBuyItem, UIItemType.ItemPriceOthersView, buttonContextPlacer, grade.price);
    }

    private void OnBuyClick()
    {
        if (_referenceGrade == null || _bonusData == null || Payer is not { } payer) return;
        if (_referenceGrade.price.Check(payer)) ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.PermatentBonuses, _bonusData.ReferenceId);
        else _openExchangeWindow?.Invoke(_referenceGrade.price.GetAmount(payer) - (_referenceGrade.price.FindRecord(payer)?.AmountValue ?? 0));
    }
}
