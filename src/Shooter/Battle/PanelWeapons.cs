using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>The weapons that the player has held in this battle, in the order in which he took them.</summary>
public class PanelWeapons : Panel
{
    public Transform? root;

    /// <summary>How to change the weapon: seen once there are two.</summary>
    public SceneObject? hint;

    private readonly Dictionary<IWeaponBehaviour, ItemWeaponBattle?> _weapons = [];

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll)
            foreach (var row in _weapons.Values) row?.TellName();
        if (message != Message.WeaponChase || parameters.Get<IWeaponBehaviour>() is not { } held) return;
        Add(held);
        Mark(held);
    }

    protected override void OnStart()
    {
        base.OnStart();
        var unit = GameManager?.CurrentTransform?.Object;
        foreach (var weapon in unit?.GetComponentsInChildren<IWeaponBehaviour>(includeInactive: true) ?? []) Add(weapon);
        Mark(unit?.GetComponent<IWeaponSwitcher>()?.CurrentWeapon);
    }

    private void Add(IWeaponBehaviour weapon)
    {
        if (!_weapons.ContainsKey(weapon)) _weapons[weapon] = UIItemType.ItemWeaponBattle.Create<ItemWeaponBattle>(root ?? Transform, weapon);
        hint?.SetActive(_weapons.Count > 1);
    }

    private void Mark(IWeaponBehaviour? held)
    {
        foreach (var (weapon, row) in _weapons) row?.Mark(weapon == held);
    }
}
