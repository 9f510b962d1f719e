using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One of the player's values: hit points, or the magazine with what is left beside it. It also names the weapon.</summary>
public class PlayerParameter : UIBase, ISubscriber
{
    public SettingName setting;

    /// <summary>The weapon's name.</summary>
    public Text? key;

    public Text? valueCurrent;
    public Text? valueMax;
    public Image? filler;

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ParameterChanged when parameters.Get<SettingName?>() == setting:
                Show(MathF.Floor(parameters.Get<float>()), MathF.Floor(parameters.Get<float>(1)));
                if (setting == SettingName.Cage) ShowCount(parameters.Get<float>(2) > 0);
                break;
            case Message.WeaponUsed when setting == SettingName.Cage:
                Name(parameters.Get<WeaponSlot>());
                break;
            case Message.ToBattle:
                Name(WeaponSlot.Primary);
                break;
        }
    }

    /// <summary>The weapon may be in the player's hand already.</summary>
    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (setting == SettingName.Cage && GameManager is { CurrentTransform: { } unit }) unit.Object.GetComponentInChildren<WEAPONS.WeaponBehavior>()?.SendMagazine();
    }

    private void Show(float current, float max)
    {
        // Who has few hit points is whole all the same.
        valueCurrent?.Value = setting == SettingName.HP && max > 0 ? $"{DeviceText.Whole(MathF.Max(0, MathF.Ceiling(current * 100 / max)))}%" : DeviceText.Whole(MathF.Max(0, current));
        valueMax?.Value = DeviceText.Whole(max);
        filler?.FillAmount = max > 0 ? Math.Clamp(current / max, 0, 1) : current > 0 ? 1 : 0;
    }

    /// <summary>A hammer has no shots to count.</summary>
    private void ShowCount(bool value)
    {
        valueCurrent?.Object.SetActive(value);
        valueMax?.Object.SetActive(value);
    }

    private void Name(WeaponSlot slot)
    {
        if (key == null) return;
        var type = slot == WeaponSlot.Primary ? ItemShopType.ItemPrimary : ItemShopType.ItemSecondary;
        key.Value = ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.GetSelectedWeapon(type)?.Title.Translate() ?? "Weapon";
    }
}
