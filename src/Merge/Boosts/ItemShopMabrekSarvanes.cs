/*
 * Paints one permanent bonus as a shop card and asks the UI to sell its next grade. Initialize
 * stores the record, follows it and paints; UpdateItem also runs when the card is enabled, after a
 * purchase and when the owning window calls it. All of these end in UpdateItem, which reads
 * everything anew from the record, so the card keeps no state but the record itself.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A permanent bonus: its value now and after the next grade, and that grade's price.</summary>
public class ItemShopMabrekSarvanes : UIBase, IUIItem
{
    /// <summary>Picture of what is paid.</summary>
    public Image? unitIcon;
    public Text? unitPrice;
    public Text? unitLevel;
    public Image? saleIcon;
    public Text? saleText;
    public Text? descriptionText;

    /// <summary>Picture of the bonus, and what the two values measure.</summary>
    public Image? bonusIcon;
    public Text? effectText;

    public Text? amountFromText;
    public Text? amountToText;
    public RectTransform? arrowPlacer;
    public RectTransform? itemPricePlacer;
    public Button? buyButton;
    public Text? buttonBuyText;

    [ContentKey("text style")]
    public string enabledFont = "";

    [ContentKey("text style")]
    public string disabledFont = "";

    public string saleIconPath = "";

    private DataPermanentBonus? _bonuses;

    public int ID { get; set; }

    public virtual UIItemType ItemType => UIItemType.ItemShopMabrek;

    public virtual void Initialize(params object?[] parameters)
    {
        _bonuses = parameters.Get<DataPermanentBonus>();
        // The press handler is attached even without a bonus; OnBuyClick then returns at once.
        buyButton.OnPress(OnBuyClick);
        if (_bonuses == null) return;
        Follow(_bonuses, OnChanged);
        OnChanged();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void UpdateItem(DataPermanentBonus? bonus)
    {
        // OnEnable can get here before Initialize has set a bonus, so null must stay harmless.
        // Without a payer nothing is painted either.
        if (bonus == null || Payer is not { } payer) return;
        var next = bonus.NextGrade;
        var current = bonus.CurrentGrade;
        // The card describes the grade on sale, or the owned one when none is left. With grade 2
        // owned and 3 next, it shows the name, price and level of 3; with no next grade it shows
        // those of the current one.
        if ((next ?? current) is not { } shown) return;

        unitIcon.Show(shown.price.Icon);
        bonusIcon.Show(shown.Icon);
        saleIcon.Show(saleIconPath);
        unitPrice?.Value = shown.price.GetAmountString(payer);
        unitLevel?.Value = shown.price.Level.ToString(CultureInfo.InvariantCulture);
        descriptionText?.Value = $"{shown.Name} <size=28>({"c_lv".Translate()} {shown.level})";
        effectText?.Value = $"{bonus.ReferenceId}.measure".Translate();
        saleText?.Value = "0%";
        // Before the first grade is bought there is no current value, and this text keeps what it
        // had.
        if (current != null) amountFromText?.Value = Percent(current);
        amountToText?.Value = Percent(shown);

        // With no next grade, price, arrow and target value are hidden, which leaves only the
        // current value on view.
        itemPricePlacer?.Object.SetActive(next != null);
        arrowPlacer?.Object.SetActive(next != null);
        amountToText?.Object.SetActive(next != null);
        buttonBuyText?.Value = (next != null ? "c_level_up" : "c_max_level").Translate();
        // Comparing with true turns a missing next grade into false, so the button is off at the
        // top level as well as when the price can't be paid.
        buyButton?.Interactable = next?.price.Check(payer) == true;
        // Must come after the button's state is set, because the style is chosen from it.
        UpdateFont();
    }

    /// <summary>What the player has may have changed while the window was closed.</summary>
    protected override void OnEnable() => OnChanged();

    /// <summary>
    /// Only the first setting of a grade is shown; a grade with no settings gives an empty text.
    /// </summary>
    private static string Percent(ReferenceBonusGrade grade) => grade.settings.list is [var first, ..] ? first.ToPercent() + "%" : "";

    private void OnChanged() => UpdateItem(_bonuses);

    private void OnBuyClick()
    {
        if (_bonuses == null) return;
        ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.PermatentBonuses, _bonuses.ReferenceId);
        OnChanged();
    }

    private void UpdateFont()
    {
        // Both styles are needed to switch to and fro, so with either one unset the text keeps its
        // look.
        if (buttonBuyText == null || enabledFont.Length == 0 || disabledFont.Length == 0) return;
        buttonBuyText.Restyle(buyButton is { Interactable: true } ? enabledFont : disabledFont);
    }
}
