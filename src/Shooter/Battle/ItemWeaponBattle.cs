/*
 * Shows a weapon's picture, name and numbers. Initialize must come first, as it keeps the weapon
 * that TellName reads; PanelWeapons then calls TellName when the language changes, and Mark when
 * another weapon is taken.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A weapon that the player has held, as it was when he took it.</summary>
public class ItemWeaponBattle : UIBase, IUIItem
{
    public Image? icon;
    public Text? title;
    public Text? cage;
    public Text? ammunition;

    /// <summary>Shows while the weapon is in the hand.</summary>
    public SceneObject? inHand;

    private IWeaponBehaviour? _weapon;

    public UIItemType ItemType => UIItemType.ItemWeaponBattle;

    public void Initialize(params object?[] parameters)
    {
        if (parameters.Get<IWeaponBehaviour>() is not { } weapon) return;
        _weapon = weapon;
        if (weapon.WeaponData?.IconSprite is { } picture) icon?.Sprite = picture;
        TellName();
        // Both numbers are copied as text here and nowhere else, so firing or reloading doesn't
        // change them.
        cage?.Value = Number(weapon, SettingName.Cage);
        ammunition?.Value = Number(weapon, SettingName.Ammunition);
    }

    /// <summary>
    /// Translates anew at each call; with no weapon kept, the title is empty.
    /// </summary>
    public void TellName() => title?.Value = _weapon?.WeaponData?.Name.Translate() ?? "";

    public void Mark(bool isHeld) => inHand?.SetActive(isHeld);

    public void DestroySelf() => Object.Destroy();

    private static string Number(IWeaponBehaviour weapon, SettingName setting) =>
        weapon.SettingsContainer.GetSetting(setting).current.ToString(CultureInfo.InvariantCulture);
}
