/*
 * Fills a weapon's slot from loosely typed parameters, after which On and SetCharge change its
 * toggle and its bar alone.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One of the player's weapons, with its number and what is left in it.</summary>
public class ItemStackElement : UIBase, IUIItem
{
    public Toggle? toggle;
    public Image? icon;
    public Text? itemNumberTitle;
    public Image? itemCharge;

    public UIItemType ItemType => UIItemType.ItemStackElement;

    public void Initialize(params object?[] parameters)
    {
        // Without a weapon entity the old icon stays, while the toggle, the number and the charge
        // are set all the same.
        if (parameters.Get<IWeaponEntity>() is IEntity weapon) icon.Show(ItemShop.Pictures + weapon.Icon);
        toggle?.IsOn = false;
        itemNumberTitle?.Value = parameters.Str() ?? "";
        SetCharge(parameters.Get<float>());
    }

    public void On(bool value) => toggle?.IsOn = value;

    /// <summary>
    /// Goes straight into the image's fill, with no clamping here.
    /// </summary>
    public void SetCharge(float share) => itemCharge?.FillAmount = share;

    public void DestroySelf() => Object.Destroy();
}
