using Varnok.Engine;

namespace Varnok;

/// <summary>Sounds by number.</summary>
public interface ISounds
{
    /// <summary>Plays a sound and gives the source that plays it, or null.</summary>
    AudioSource? Play(int id, params object?[] parameters);

    AudioClip? GetClip(int id);

    /// <summary>The service's object; others look for what lies below it.</summary>
    SceneObject SceneObject { get; }
}
