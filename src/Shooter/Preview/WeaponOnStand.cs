using Varnok.Engine;

namespace Varnok;

/// <summary>Puts the weapon with which the player's next battle begins into the hand of the unit below, until the unit leaves.</summary>
public class WeaponOnStand : VelmoreBase, ISubscriber
{
    private Model? _model;
    private SceneObject? _hand;
    private WeaponEntity? _shown;
    private bool _isStale;

    /// <summary>Another unit stands here, or another weapon was chosen. Whoever changes that may hear of it after this.</summary>
    public void Reaction(Message message, object?[] parameters)
    {
        if (message is Message.SetPage or Message.VennicChase or Message.WeaponChase or Message.StackChange or Message.DeselectSlot or Message.EntitySell) _isStale = true;
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnDisable() => Clear();

    protected override void OnFrame()
    {
        if (!_isStale) return;
        _isStale = false;
        Follow(GetDatas<DataWeapons>(ReferenceType.Weapons), Refresh);
        Refresh();
    }

    private void Refresh()
    {
        if (!IsActive) return;
        var weapon = ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.Loadout.FirstOrDefault();
        var place = Transform.FindRecursively("WeaponContainer")?.Object;
        if (weapon == _shown && place == _hand && _hand.Exists()) return;
        Clear();
        if (weapon == null || place == null || World.Templates.Find($"Models/Weapons/{weapon.Slot}/{weapon.PrefabBase}") is not { } template) return;
        (_shown, _hand, _model) = (weapon, place, template.Create<Model>());
        _model.SetParent(place.Transform, ModelPointType.ThirdPerson);
    }

    private void Clear()
    {
        if (_model.Exists()) _model.DestroySelf();
        (_model, _hand, _shown) = (null, null, null);
    }
}
