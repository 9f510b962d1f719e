using Varnok.Engine;
using Varnok.UI;

namespace Varnok.MORTHEL;

/// <summary>A weapon, switched on when it is the one in use.</summary>
public class ItemWeaponMorthel : UIBase, IUIItem
{
    public Text? title;
    public Text? about;
    public Image? icon;
    public Toggle? toggle;

    public WeaponBars? bars;

    private DataWeapon? _dataWeapon;

    public UIItemType ItemType => UIItemType.ItemWeaponShop;

    public void Initialize(params object?[] parameters)
    {
        _dataWeapon = parameters.Get<DataWeapon>();
        if (_dataWeapon == null) return;
        toggle?.IsOn = _dataWeapon.Used;
        toggle?.Group = parameters.Get<ToggleGroup>();
        toggle?.Changed += OnToogle;
        Follow(_dataWeapon, UpdateInfo);
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (_dataWeapon?.Reference is not { } weapon) return;
        title?.Value = weapon.Name.Translate();
        bars?.Tell(weapon.prefab);
        about?.Value = $"{weapon.Name}_text".Translate();
        if (ResourcesLoader?.Load<Sprite>(weapon.Icon) is { } picture) icon?.Sprite = picture;
    }

    public void OnToogle(bool value) => _dataWeapon?.SetUse(value);

    /// <summary>The group would otherwise take the choice from the old row while the new ones come.</summary>
    public void DestroySelf()
    {
        toggle?.Changed -= OnToogle;
        toggle?.Group = null;
        Object.Destroy();
    }
}
