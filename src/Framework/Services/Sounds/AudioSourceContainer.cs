using Varnok.Engine;

namespace Varnok;

/// <summary>Audio sources of one kind, whose volume is set together. No game uses it.</summary>
public class AudioSourceContainer : Component
{
    public AudioSourceType type = AudioSourceType.None;
    public List<AudioSource> audioSources = [];

    public void SetVolume(float volume)
    {
        foreach (var source in audioSources) source.Volume = volume;
    }
}
