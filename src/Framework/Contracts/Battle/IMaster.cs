namespace Varnok;

/// <summary>Judges a match.</summary>
public interface IMaster
{
    /// <summary>Hits on the own team count.</summary>
    bool TeamDamage { get; }

    INetPlayer? GetPlayerByOwnerID(int id);

    void Damage(int performerId, int targetId, float damage, ColliderType colliderType);

    void RemoveHPSystem(IHitPointsSystem hitPoints);
}
