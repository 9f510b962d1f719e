using Varnok.Engine;

namespace Varnok;

/// <summary>Puts the weapon that the player has chosen into the hand of the unit below, until the unit leaves for a battle.</summary>
public class WeaponOnStand : Component, ISubscriber
{
    private Model? model;
    private SceneObject? hand;
    private WeaponEntity? shown;
    private DataWeapons? weapons;
    private bool isStale;

    public string Description
    {
        get => $"[WeaponOnStand] {Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>Another unit stands here, or another weapon was chosen. Whoever changes that may hear of it after this.</summary>
    public void Reaction(Message message, object?[] parameters)
    {
        if (message is Message.SetPage or Message.VennicChase or Message.WeaponChase or Message.StackChange or Message.DeselectSlot) isStale = true;
    }

    protected override void OnStart() => ExtensionsBase.AddSubscriber(StaticType.UI, this);

    protected override void OnDisable() => Clear();

    protected override void OnDestroy()
    {
        ExtensionsBase.RemoveSubscriber(StaticType.UI, this);
        weapons?.OnChangedCollection -= Refresh;
    }

    protected override void OnFrame()
    {
        if (!isStale) return;
        isStale = false;
        if (weapons == null)
        {
            weapons = ExtensionsBase.GetDatas<DataWeapons>(ReferenceType.Weapons);
            weapons?.OnChangedCollection += Refresh;
        }

        Refresh();
    }

    private void Refresh()
    {
        if (!IsActive) return;
        var weapon = ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.ChosenWeapon;
        var place = Transform.FindRecursively("WeaponContainer")?.Object;
        if (weapon == shown && place == hand && hand.Exists()) return;
        Clear();
        if (weapon == null || place == null || World.Templates.Find($"Models/Weapons/{weapon.Slot}/{weapon.PrefabBase}") is not { } template) return;
        (shown, hand, model) = (weapon, place, template.Create<Model>());
        model.SetParent(place.Transform, ModelPointType.ThirdPerson);
    }

    private void Clear()
    {
        if (model.Exists()) model.DestroySelf();
        (model, hand, shown) = (null, null, null);
    }
}
