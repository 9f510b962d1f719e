using System.Numerics;

namespace Varnok;

/// <summary>Something that breaks.</summary>
public interface ICrashable
{
    int Id { get; set; }
    string Name { get; }

    /// <summary>Its strength: the most hit points.</summary>
    float HP { get; }

    /// <summary>True when this hit destroyed it.</summary>
    bool GetDamage(int performerId, float damage, Vector3 point);

    void Death();

    void Restore();
}
