using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>The weapons that the player has held in this battle, in the order in which he took them.</summary>
public class PanelWeapons : Panel
{
    public Transform? root;

    private readonly List<IWeaponBehaviour> weapons = [];

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.WeaponChase) Add(parameters.Get<IWeaponBehaviour>());
    }

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var weapon in GameManager?.CurrentTransform?.Object.GetComponentsInChildren<IWeaponBehaviour>(includeInactive: true) ?? []) Add(weapon);
    }

    private void Add(IWeaponBehaviour? weapon)
    {
        if (weapon == null || weapons.Contains(weapon)) return;
        weapons.Add(weapon);
        UIItemType.ItemWeaponBattle.Create(root ?? Transform, weapon);
    }
}
