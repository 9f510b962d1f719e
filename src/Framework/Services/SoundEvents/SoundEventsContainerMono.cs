using Varnok.Engine;

namespace Varnok;

/// <summary>Offers described sounds to the objects of a scene.</summary>
public class SoundEventsContainerMono : Component
{
    public SoundEventBase? container;

    public AudioSource? Play(params object?[] parameters) => container?.Play(parameters);
}
