/*
 * Hears from the UI which weapon was taken, subscribes to that weapon for its shots, and repeats
 * both through its own IWeaponSync.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Holds what the player holds, and fires a moment after him.</summary>
public class Copycat : VelmoreBase, ISubscriber
{
    private const float Delay = 0.35f;

    private ISender? _weapon;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.WeaponChase && parameters.Get<IWeaponBehaviour>() is { WeaponData: { } data } taken) Hold(taken, data.Name);
        if (message == Message.WeaponUsed) StartRoutine(Fire());
    }

    protected override void OnStart() => Listen(StaticType.UI);

    private void Hold(IWeaponBehaviour taken, string name)
    {
        // Otherwise the weapon held before could still set off shots here.
        _weapon?.RemoveSubscriber(this);
        _weapon = taken as ISender;
        _weapon?.AddSubscriber(this);
        // Matched by name to get the id; without a match the weapon id stays as it was.
        var known = ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.WeaponsEntities.Find(entity => (entity as IEntity)?.Name == name);
        if (known != null) GetComponent<IWeaponSync>()?.SetWeaponId(known.Id);
    }

    private IEnumerator Fire()
    {
        // Each use waits in its own routine: uses at 0 and 0.1 s are answered at about 0.35 and
        // 0.45 s.
        yield return new WaitSeconds(Delay);
        GetComponent<IWeaponSync>()?.Attack();
    }
}
