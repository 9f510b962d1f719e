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

    /// <summary>After a silence of so many seconds the pitches begin anew; 0 lets them go on.</summary>
    public float pause;

    /// <summary>Metres from the view beyond which the sound is not heard; 0 for no end. It fades over the second half of the way.</summary>
    public float reach;

    private AudioClip? _clip;
    private int _plays;
    private double _lastPlay;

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

    public float NextPitch()
    {
        if (pitches.Length == 0) return 1;
        var now = World.Current.Time.Now;
        if (pause > 0 && now - _lastPlay > pause) _plays = 0;
        _lastPlay = now;
        return pitches[_plays++ % pitches.Length];
    }
}
