using Varnok.Engine;

namespace Varnok;

/// <summary>A sound of the game, as an entry of the sound table.</summary>
public class SFXEffect : Resource
{
    public SoundMixer mixer;

    /// <summary>The sound file.</summary>
    [ContentKey("sound file")]
    public string path = "";

    /// <summary>Seconds that must lie between two plays, so that many at once sound like one; 0 for no limit.</summary>
    public float time;

    /// <summary>Factor on the channel's volume.</summary>
    public float volume = 1;

    /// <summary>Pitches that the plays take in turn, so that what is heard all day makes a little tune.</summary>
    public float[] pitches = [];

    private AudioClip? _clip;
    private int _plays;

    /// <summary>The sound itself, loaded on first use; null if it cannot be.</summary>
    public AudioClip? Clip
    {
        get
        {
            _clip ??= ResourcesLoader?.Load<AudioClip>(path);
            if (_clip == null) Log.Warning($"Clip {path} did not found!");
            return _clip;
        }
    }

    public float NextPitch() => pitches.Length == 0 ? 1 : pitches[_plays++ % pitches.Length];
}
