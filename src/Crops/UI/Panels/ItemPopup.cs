/*
 * Fills a notice with a picture and a line of text chosen by its PopupType. Initialize takes the
 * type, amount, plot or name out of one loose parameter list by their types, so callers need to
 * pass only what their kind uses.
 */
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>A short notice with a picture.</summary>
public class ItemPopup : UIBase, IUIItem, IUIItemRect
{
    private const string Elements = "UI/Icons/Elements/";

    public Image? bgr;
    public Image? icon;
    public Text? text;

    public UIItemType ItemType => UIItemType.ItemPopup;

    public UTView? View => field ??= Object.GetComponent<UTView>();

    public void DestroySelf() => Object.Destroy();

    public void Initialize(params object?[] parameters)
    {
        var type = parameters.Get<PopupType>();
        var amount = parameters.Get<double>();
        // TimeWarp becomes "popup_timewarp". The invariant form keeps the key the same in
        // languages with other rules for the letter I.
        var key = "popup_" + type.ToString().ToLowerInvariant();
        // For a purchase the text before the first dot of the name is dropped: "a.b.c" gives
        // "b.c", and a name without a dot stays whole. An unlisted type gets no picture and an
        // empty line.
        var (picture, line) = type switch
        {
            PopupType.Profits or PopupType.Interval => (parameters.Get<DataSlotLorrish>()?.RefPlant?.icon, key.Translate()),
            PopupType.Purchase => (Elements + "image_hand_thumbs", $"{key}_{parameters.Str()?.Split('.', 2)[^1]}".Translate()),
            PopupType.Box => ("UI/Icons/Shop/image_box_1", amount > 1 ? "popup_boxes".Translate().Format(amount) : key.Translate()),
            PopupType.Gold => (Elements + "icon_gold", key.Translate().Format(amount.ToFormatNumberLorrish(3))),
            PopupType.Gems => (Elements + "icon_gems", key.Translate().Format(amount.ToFormatNumberLorrish(3))),
            PopupType.Seeds => (Elements + "icon_seeds", key.Translate().Format(amount.ToFormatNumberLorrish(3))),
            PopupType.TimeWarp => (Elements + "icon_time_part", key.Translate().Format(amount.ToFormatNumberLorrish(3))),
            PopupType.Permanent => (Elements + "icon_crown", key.Translate().Format(Gifts.Multiple(amount))),
            PopupType.Plants => (parameters.Str(), key.Translate()),
            PopupType.Sunshine => ("garden/sun", key.Translate()),
            PopupType.Sowing => (Elements + "icon_sickle", key.Translate()),
            _ => (null, ""),
        };
        icon.Show(picture);
        text!.Value = line;
        // The other kinds keep the background they were made with.
        if (type == PopupType.Purchase) bgr.Show(Elements + "button_square_blue");
    }
}
