namespace Varnok.Engine;

/// <summary>
/// Plays one clip at a time. Its own clock tells when the clip is over, so a game runs alike with and without a sound
/// card. Hiding its object silences it.
/// </summary>
public sealed class AudioSource : Component
{
    private IAudioVoice? _voice;
    private double _position;
    private float _heardVolume;
    private float _heardPitch;

    public AudioClip? Clip { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>Silences the source, whatever its volume.</summary>
    public bool IsMuted { get; set; }

    /// <summary>1 is the clip's own speed and height.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>May be switched on while the clip plays: what is heard then starts anew, as it was made to end.</summary>
    public bool Loop
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!value || !IsPlaying) return;
            _voice?.Stop();
            _voice = null;
            Sound();
        }
    }

    /// <summary>Starts the clip at every activation of the object.</summary>
    public bool PlayOnActivate { get; set; }

    public AudioMixerGroup? Group { get; set; }

    public AudioPlacement Placement { get; set; } = new();

    /// <summary>True from the start until the clip is over; false while it is paused.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since the clip's beginning.</summary>
    public float Time => (float)_position;

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null || !IsActive) return;
        IsPlaying = true;
        World.Audio.Add(this);
        Sound();
    }

    /// <summary>Holds the clip where it is; <see cref="Resume"/> goes on from there.</summary>
    public void Pause()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        _voice?.Pause();
    }

    public void Resume()
    {
        if (IsPlaying || _position <= 0 || Clip == null || !IsActive) return;
        IsPlaying = true;
        World.Audio.Add(this);
        _voice?.Resume();
    }

    public void Stop()
    {
        IsPlaying = false;
        _position = 0;
        _voice?.Stop();
        _voice = null;
    }

    /// <summary>Takes over how another source sounds: volume, loop, group and placement, not its clip.</summary>
    public void CopySettings(AudioSource from)
    {
        Volume = from.Volume;
        IsMuted = from.IsMuted;
        Loop = from.Loop;
        Group = from.Group;
        Placement = from.Placement with { };
    }

    protected internal override void OnEnable()
    {
        if (PlayOnActivate) Play();
    }

    protected internal override void OnDisable() => Stop();

    /// <summary>Moves the clock on; false when the source has nothing more to play.</summary>
    internal bool Advance(float seconds)
    {
        if (!IsPlaying || Clip == null) return false;
        _position += seconds * Pitch;
        if (_position >= Clip.Length)
        {
            if (Loop) _position %= Clip.Length;
            else Stop();
        }

        if (IsPlaying) Sound();
        return IsPlaying;
    }

    /// <summary>Brings what is heard in line with the settings. What loops starts late if the sound card comes late.</summary>
    private void Sound()
    {
        var volume = IsMuted ? 0 : Volume * (Group?.Gain ?? 1) * World.Audio.Volume;
        if (_voice == null)
        {
            if (!Loop && _position > 0) return;
            _voice = World.Audio.Output?.Start(Clip!, Loop, volume, Pitch);
        }
        else if (volume != _heardVolume || Pitch != _heardPitch)
        {
            _voice.Set(volume, Pitch);
        }

        _heardVolume = volume;
        _heardPitch = Pitch;
    }
}
