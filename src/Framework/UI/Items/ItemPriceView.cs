using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Shows a price or a reward: its amount, a label and the picture of what is paid. The looks of several kinds of item
/// are templates of this class.
/// </summary>
public class ItemPriceView : UIBase, IUIItem
{
    public UIItemType itemType = UIItemType.ItemPriceView;

    /// <summary>The amount, and to its left the label.</summary>
    public Text? textRight;
    public Text? textLeft;

    /// <summary>Write the amount on the left and the label on the right.</summary>
    public bool reverseTextPositions;

    public Image? valutaIcon;
    public Image? imageIconBG;

    /// <summary>Picture for a price that has none.</summary>
    public string iconByDefault = "";

    // What lies behind the two texts; the options hide it.
    public SceneObject? textRightBack;
    public SceneObject? textLeftBack;

    // Text styles while the button can be pressed and while it can't; without all three the texts keep their look.
    [ContentKey("text style")]
    public string disabledFontAsset = "";

    [ContentKey("text style")]
    public string mainLeftFontAsset = "";

    [ContentKey("text style")]
    public string mainRightFontAsset = "";

    /// <summary>The button on which the price stands.</summary>
    public Button? relatedButton;

    private List<PriceViewOption> _option = [];
    private IPrice? _price;
    private Data? _purse;

    public virtual UIItemType ItemType => itemType;

    public int ID { get; set; }

    public IPrice? Price => _price;

    /// <summary>
    /// Shows a price at a place: in the view that is there already if it is of the wanted kind, else in a new one. The
    /// texts follow the state of the button that is given.
    /// </summary>
    public static ItemPriceView? Put(ItemPriceView? present, UIItemType kind, Transform? place, IPrice? price, Button? button = null)
    {
        if (present.Exists() && present.ItemType == kind)
        {
            present.UpdateItem(price);
            return present;
        }

        if (present.Exists()) present.DestroySelf();
        return place == null ? null : kind.Create<ItemPriceView>(place, price, button);
    }

    /// <summary>Takes the price and, where given, whether the texts are swapped, a list of options and the button.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        reverseTextPositions = parameters.Get<bool>();
        _option = parameters.Get<List<PriceViewOption>>() ?? [];
        relatedButton = parameters.Get<Button>();
        UpdateItem(parameters.Get<IPrice>());
    }

    public virtual void DestroySelf() => Object.Destroy();

    /// <summary>Follows the state of the button; to be called when that has changed.</summary>
    public void UpdateFonts()
    {
        // All that the player can't pay looks the same, whether its button leads to more money or to nothing.
        Button?.IsPale = _purse != null && Payer is { } payer && !_price!.Check(payer);
        EnableFont(relatedButton?.Interactable != false && Button is not { IsPale: true });
    }

    public void UpdateItem(IPrice? newPrice)
    {
        if (newPrice == null)
        {
            Log.Error($"Error of update ItemPriceView by null IPrice for item {Object.Name}", this);
            return;
        }

        _price = newPrice;
        FollowPurse(newPrice.ResourceType == ReferenceType.Resources && newPrice is not ReferencePriceAds && Button != null ? GetData<Data>(ReferenceType.Resources, newPrice.ResourceId) : null);
        Object.Name = $"{itemType}[{newPrice.Id}]";
        var (amount, label) = reverseTextPositions ? (textLeft, textRight) : (textRight, textLeft);
        Show(amount, AmountOf(newPrice));
        Show(label, newPrice.TextLeft.Translate());
        UpdateFonts();
        textRightBack?.SetActive(!_option.Contains(PriceViewOption.HideRight));
        textLeftBack?.SetActive(!_option.Contains(PriceViewOption.HideLeft));

        valutaIcon.Show(newPrice.Icon.Length > 0 ? newPrice.Icon : iconByDefault);
        // Not everything that can be paid has a background of its own.
        if (newPrice.GetIcon("back") is var back && World.Sprites.Has(back)) imageIconBG.Show(back);
    }

    /// <summary>Writes one text on both sides.</summary>
    public void SetValue(string text)
    {
        Show(textLeft, text);
        Show(textRight, text);
    }

    /// <summary>A screen that shows again may have been made in another language.</summary>
    protected override void OnEnable()
    {
        if (_price != null) UpdateItem(_price);
    }

    protected override void OnDisable() => FollowPurse(null);

    private Button? Button => relatedButton ?? Object.GetComponentInParent<Button>();

    /// <summary>Hears of what the player has of the resource that is to be paid.</summary>
    private void FollowPurse(Data? purse)
    {
        if (_purse == purse) return;
        Unfollow();
        _purse = purse;
        Follow(_purse, UpdateFonts);
    }

    private static string AmountOf(IPrice price)
    {
        var amount = Payer is { } payer ? price.GetAmountString(payer) : "";
        return price.TextRight.Length > 0 ? price.TextRight.Translate().Format(amount) : amount;
    }

    private static void Show(Text? widget, string text)
    {
        if (widget == null) return;
        widget.Object.SetActive(text.Length > 0);
        widget.Value = text;
    }

    private void EnableFont(bool enable)
    {
        var hasFonts = disabledFontAsset.Length > 0 && mainLeftFontAsset.Length > 0 && mainRightFontAsset.Length > 0;
        SetFont(textLeft, hasFonts ? enable ? mainLeftFontAsset : disabledFontAsset : null, enable);
        SetFont(textRight, hasFonts ? enable ? mainRightFontAsset : disabledFontAsset : null, enable);
    }

    /// <summary>White is a price without a colour.</summary>
    private void SetFont(Text? widget, string? style, bool enable)
    {
        if (widget == null) return;
        if (style != null) widget.Restyle(style);
        if (enable && _price is { } price && price.Color != Color.White) widget.Color = price.Color;
    }
}
