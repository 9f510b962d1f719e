using Varnok.Engine;

namespace Varnok;

/// <summary>Tells what a collider that was touched belongs to.</summary>
public interface IColliderInfo
{
    /// <summary>The collider by which the object is known.</summary>
    Collider? Collider { get; }

    ISettingsContainer? SettingsContainer { get; }
    IAI? AI { get; }
}
