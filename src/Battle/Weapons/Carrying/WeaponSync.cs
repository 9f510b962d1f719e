using Varnok.Engine;

namespace Varnok;

public interface IWeaponSync
{
    /// <summary>Lets one shot be seen and heard.</summary>
    void Attack();

    void SetWeaponId(int id);
}

/// <summary>Shows on a unit the weapon that was chosen elsewhere, and its shots.</summary>
public class WeaponSync : SenderComponent, IWeaponSync
{
    public WeaponPoint? weaponPoint;

    private readonly List<ISubscriber> _ofModel = [];
    private int _currentWeapon = -1;

    public virtual void Attack()
    {
        Event(Message.EffectRequest, EffectTarget.Shot);
        Event(Message.SoundRequest, EffectTarget.Shot);
    }

    public virtual void SetWeaponId(int id)
    {
        if (id == _currentWeapon) return;
        if (weaponPoint == null)
        {
            Log.Error($"{Object.Name} has not point for weapon!", this);
            return;
        }

        if (ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.GetWeaponByID(id) is not IPrefabEntity entity)
        {
            Log.Error($"Entity id '{id}' was not found!", this);
            return;
        }

        if (GetComponent<IIKController>() is { } hands) AddSubscriber(hands);
        _currentWeapon = id;
        var model = weaponPoint.InstantiateModel(entity);
        Event(Message.ModelInstantiated, model);

        // The weapon before is gone, and what it showed.
        foreach (var old in _ofModel) RemoveSubscriber(old);
        _ofModel.Clear();
        if (model?.Transform.Object.GetComponentInChildren<IEffectSettings>() is ISubscriber effects) _ofModel.Add(effects);
        if (model?.Transform.Object.GetComponentInChildren<ISoundSettings>() is ISubscriber sounds) _ofModel.Add(sounds);
        foreach (var shown in _ofModel) AddSubscriber(shown);
    }
}
