/*
 * Shows one slot for a permanent bonus, filled or empty. Initialize stores the record, follows it
 * and paints, and UpdateItem repaints when the record changes or the item is enabled. A press
 * opens the shop page.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A permanent bonus of the player's. A tap opens the shop where it grows.</summary>
public class ItemEquipmentSarvanes : UISender, IUIItem
{
    private const int OtherGoods = 1;

    public Image? icon;
    public Button? button;
    public Text? captionText;
    public Text? levelText;
    public Text? descriptionText;

    /// <summary>Shown where there is no bonus.</summary>
    public Sprite? emptySprite;

    private DataPermanentBonus? _bonusData;

    public int ID { get; set; } = -1;

    public UIItemType ItemType => UIItemType.ItemEquipmentIcon;

    /// <summary>
    /// Reading builds a text from the item type and ID, while writing renames the scene object.
    /// </summary>
    public override string Description
    {
        get => $"{ItemType}{ID}";
        set => Object.Name = value;
    }

    public void Initialize(params object?[] parameters)
    {
        _bonusData = parameters.Get<DataPermanentBonus>();
        ID = parameters.Int();
        Follow(_bonusData, UpdateItem);
        button.OnPress(OnButtonClick);
        UpdateItem();
    }

    public void UpdateItem()
    {
        // An empty slot stays visible but can't be pressed.
        button?.Interactable = _bonusData != null;
        // Null is an ordinary case here: the career window makes an icon even for an id that has
        // no record. Only the picture is replaced; the texts are left alone.
        if (_bonusData == null)
        {
            icon?.Sprite = emptySprite;
            return;
        }

        // A bonus without a current grade keeps what the item showed before.
        if (_bonusData.CurrentGrade is not { } grade) return;
        icon.Show(grade.Icon);
        captionText?.Value = grade.Name;
        levelText?.Value = $"({"c_lv".Translate()} {grade.level})";
        // The list pattern looks at the first setting only. If its current value is 0, the text
        // says that the bonus is unimproved; any other value, or an empty list, gives the grade's
        // own description.
        descriptionText?.Value = grade.settings.list is [{ value.current: 0 }, ..] ? "career_unimproved".Translate() : grade.Description;
    }

    public void OnButtonClick() => Pages.Open(Page.Shop, OtherGoods);

    public void DestroySelf() => Object.Destroy();

    protected override void OnStart() => AddSubscriber(ExtensionsBase.Instance<ISubscriber>(StaticType.UI));

    /// <summary>The language may have changed since the bonus was last seen.</summary>
    protected override void OnEnable() => UpdateItem();
}
