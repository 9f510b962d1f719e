using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One grade of a permanent bonus with its price, for screens that offer a single grade.</summary>
public class ItemBoostShopSarvanes : UIBase, IUIItem
{
    public Text? unitName;
    public Image? unitIcon;
    public Text? descriptionText;
    public Button? buttonBuy;
    public Transform? buttonContextPlacer;

    private ReferenceBonusGrade? _bonusData;
    private IPayer? _payer;
    private ItemPriceView? _buttonBuyItem;

    public int ID { get; set; }

    public virtual UIItemType ItemType => UIItemType.ItemBoostShop;

    /// <summary>Takes the grade and who pays.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        _bonusData = parameters.Get<ReferenceBonusGrade>();
        _payer = parameters.Get<IPayer>();
        if (_bonusData == null) return;
        UpdateItem();
        buttonBuy.OnPress(OnBuyClick);
        unitIcon.Show(_bonusData.Icon);
        descriptionText?.Value = _bonusData.Description;
    }

    public virtual void DestroySelf() => Object.Destroy();

    private void UpdateItem()
    {
        if (_bonusData is not { price: { } price } || _payer == null) return;
        unitName?.Value = price.TextLeft.Translate();
        buttonBuy?.Interactable = price.Check(_payer);
        _buttonBuyItem = ItemPriceView.Put(_buttonBuyItem, UIItemType.ItemPriceView, buttonContextPlacer, price, buttonBuy);
    }

    /// <summary>The shop sells the next grade of a bonus, so it is told the bonus to which this grade belongs.</summary>
    private void OnBuyClick()
    {
        var owner = GetRefs<ReferencePermanentBonuses>(ReferenceType.PermatentBonuses)?.items.Find(row => row.Grades.items.Contains(_bonusData!));
        if (owner != null) ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.PermatentBonuses, owner.Id);
        UpdateItem();
    }
}
