using Varnok.Engine;

namespace Varnok;

/// <summary>Lets its sound follow another group's volume. No game uses it.</summary>
public class SoundEventMixer : SoundEventSimple
{
    public AudioMixerGroup? audioMixerGroup;

    public override AudioSource? Play(params object?[] parameters)
    {
        var source = output?.Play(parameters);
        source?.Group = audioMixerGroup;
        return source;
    }
}
