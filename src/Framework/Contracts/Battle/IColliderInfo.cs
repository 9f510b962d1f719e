using Varnok.Engine;

namespace Varnok;

/// <summary>Tells what a collider that was touched belongs to.</summary>
public interface IColliderInfo
{
    /// <summary>The collider by which the object is known.</summary>
    Collider? Collider { get; }

    /// <summary>What is seen of it, where that is an object of its own.</summary>
    SceneObject? Model { get; }

    ISettingsContainer? SettingsContainer { get; }
    IAI? AI { get; }
}
