using Varnok.Engine;

namespace Varnok;

/// <summary>A prize on the roulette's wheel.</summary>
public class ItemSpinSarvanes : UIBase, IUIItem
{
    public Text? priceText;
    public Image? valutaIcon;

    private IPrice? _price;

    public int ID { get; set; }

    public UIItemType ItemType => UIItemType.ItemSpin;

    public void Initialize(params object?[] parameters)
    {
        _price = parameters.Get<IPrice>();
        ID = parameters.Int();
        if (_price == null) return;
        Object.Name = $"{ItemType}[{_price.Id}]";
        valutaIcon.Show(_price.Icon);
        ShowAmount();
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnEnable() => ShowAmount();

    private void ShowAmount()
    {
        if (priceText != null && _price != null && Payer is { } payer) priceText.Value = _price.GetAmountString(payer).Translate();
    }
}
