using Varnok.Engine;

namespace Varnok;

/// <summary>How a thing hurts others.</summary>
public enum InteractDamageType
{
    None = 0,

    /// <summary>It explodes when it breaks, and whoever broke it has hit those around.</summary>
    Explosion = 1,

    /// <summary>Who touches it dies.</summary>
    StaticCollision = 2,

    /// <summary>Who touches it dies while it is fast.</summary>
    DynamicCollision = 3,
}

/// <summary>Something dangerous: a barrel of fuel, a saw, a rolling rock.</summary>
public class DamageableObject : VelmoreBase, IDamageableObject
{
    public InteractDamageType damageType;

    /// <summary>`Radius` and `Damage` of its explosion, or the `Speed` from which on it kills.</summary>
    public SettingsContainer? container;

    private Body? _rigidbody;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Destroy || damageType != InteractDamageType.Explosion) return;
        if (container == null) Log.Error($"'{Object.Name}' settings container is null!!!", this);
        else ExtensionsBase.Instance<IExplosionSystem>(StaticType.ExplosionSystem)?.Explosion(parameters.Int(), Transform.Position, container.GetSettings(), -1);
    }

    protected override void OnCreate()
    {
        container ??= GetComponent<SettingsContainer>();
        _rigidbody = GetComponent<Body>();
    }

    protected override void OnCollisionEnter(Contact contact) => CheckCollision(contact.Other);

    protected override void OnTriggerEnter(Collider other) => CheckCollision(other);

    private void CheckCollision(Collider other)
    {
        var kills = damageType switch
        {
            InteractDamageType.StaticCollision => true,
            InteractDamageType.DynamicCollision => _rigidbody != null && _rigidbody.Velocity.Length() > container?.GetSetting(SettingName.Speed).current,
            _ => false,
        };
        if (!kills) return;
        Log.Info($"'{Object.Name}' CheckCollision '{other.Object.Name}'", this);
        other.Object.Root.GetComponent<IPlayerData>()?.Suicide();
    }
}
