using System.Diagnostics.CodeAnalysis;

namespace Varnok;

/// <summary>A hit, told in numbers.</summary>
public interface IDamageInfo
{
    int SourceId { get; set; }
    float Damage { get; set; }
    ColliderType ColliderType { get; set; }

    /// <summary>It counts on the own team too.</summary>
    bool TeamDamage { get; set; }
}

/// <summary>Takes hits that are told in numbers.</summary>
public interface IDamageHandler : ICollider
{
    string Description { get; }

    void Damage(IDamageInfo info);

    void Die();
}

/// <summary>No game uses it.</summary>
public class BulletDamageInfo(int sourceId, float damage, ColliderType colliderType, bool teamDamage) : IDamageInfo
{
    public ColliderType ColliderType { get; set; } = colliderType;
    public float Damage { get; set; } = damage;
    public int SourceId { get; set; } = sourceId;
    public bool TeamDamage { get; set; } = teamDamage;

    public override string ToString() => $"BulletDamageInfo({SourceId}, {DeviceText.Real(Damage)}, {ColliderType})";
}

/// <summary>No game uses it.</summary>
public class ExplosionDamageInfo(int sourceId, float damage, ColliderType colliderType) : IDamageInfo
{
    public ColliderType ColliderType { get; set; } = colliderType;
    public float Damage { get; set; } = damage;
    public int SourceId { get; set; } = sourceId;

    /// <summary>A blast knows no friends.</summary>
    public bool TeamDamage
    {
        get => true;
        [SuppressMessage("Performance", "CA1822", Justification = "part of the interface")]
        set { }
    }

    public override string ToString() => $"BulletDamageInfo({SourceId}, {DeviceText.Real(Damage)}, {ColliderType})";
}
