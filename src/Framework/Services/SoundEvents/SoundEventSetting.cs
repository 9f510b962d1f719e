using Varnok.Engine;

namespace Varnok;

/// <summary>A described sound under an id.</summary>
public class SoundEventSetting
{
    public string id = "";
    public SoundEventBase? soundEvent;

    public AudioSource? Play(params object?[] parameters) => soundEvent?.Play(parameters);
}
