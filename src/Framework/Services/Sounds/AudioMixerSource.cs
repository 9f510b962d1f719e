using Varnok.Engine;

namespace Varnok;

/// <summary>How the sounds of a channel are played: every source of the channel is set up like this one.</summary>
public class AudioMixerSource
{
    public string name = "Source";
    public SoundMixer mixer = SoundMixer.UI;
    public AudioSource? source;
    public AudioMixerGroup? mixerGroup;

    public void Init()
    {
        source?.Group = mixerGroup;
    }

    public void Play(AudioClip clip)
    {
        if (source == null) return;
        source.Clip = clip;
        source.Play();
    }
}
