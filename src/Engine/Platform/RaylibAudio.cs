using Raylib_cs;

namespace Varnok.Engine;

/// <summary>
/// The machine's sound card. It is opened beside the game, which never waits for it. Short sounds stay in memory, long
/// and looping ones are read while they play.
/// </summary>
internal sealed class RaylibAudio : IAudioOutput
{
    /// <summary>Many sounds at once are louder than one, and would clip at full volume.</summary>
    private const float Headroom = 0.7f;

    private readonly Task _opening;
    private readonly Dictionary<AudioClip, Sound> _sounds = [];
    private readonly List<ShortVoice> _short = [];
    private readonly List<StreamVoice> _streams = [];

    private RaylibAudio() => _opening = Task.Run(() =>
    {
        Raylib.SetAudioStreamBufferSizeDefault(16384);
        Raylib.InitAudioDevice();
        Raylib.SetMasterVolume(Headroom);
    });

    /// <summary>The sound card, or null on a machine without one: its library would complain there.</summary>
    public static RaylibAudio? Open() => HasSoundCard() ? new RaylibAudio() : null;

    public IAudioVoice? Start(AudioClip clip, bool loop, float volume, float pitch)
    {
        if (!_opening.IsCompleted || !Raylib.IsAudioDeviceReady()) return null;
        return clip.IsLong || loop ? Stream(clip, loop, volume, pitch) : Short(clip, volume, pitch);
    }

    public void Step()
    {
        for (var i = _streams.Count - 1; i >= 0; i--)
            if (!_streams[i].Feed()) _streams.RemoveAt(i);
        for (var i = _short.Count - 1; i >= 0; i--)
        {
            if (!_short[i].IsOver) continue;
            _short[i].Unload();
            _short.RemoveAt(i);
        }
    }

    private StreamVoice? Stream(AudioClip clip, bool loop, float volume, float pitch)
    {
        WorkLog.Begin();
        var music = Raylib.LoadMusicStream(clip.File);
        WorkLog.End("loads the music", clip);
        if (!Raylib.IsMusicValid(music))
        {
            Log.Error($"The sound {clip.Path} cannot be played");
            return null;
        }

        music.Looping = loop;
        var voice = new StreamVoice(music);
        voice.Set(volume, pitch);
        Raylib.PlayMusicStream(music);
        _streams.Add(voice);
        return voice;
    }

    private ShortVoice? Short(AudioClip clip, float volume, float pitch)
    {
        if (!_sounds.TryGetValue(clip, out var sound))
        {
            WorkLog.Begin();
            _sounds[clip] = sound = Raylib.LoadSound(clip.File);
            WorkLog.End("loads the sound", clip);
        }

        if (!Raylib.IsSoundValid(sound))
        {
            Log.Error($"The sound {clip.Path} cannot be played");
            return null;
        }

        // The same sound may be heard several times at once, each with its own volume.
        var voice = new ShortVoice(Raylib.LoadSoundAlias(sound));
        voice.Set(volume, pitch);
        Raylib.PlaySound(voice.Sound);
        _short.Add(voice);
        return voice;
    }

    private static bool HasSoundCard()
    {
        if (!OperatingSystem.IsLinux()) return true;
        if (Environment.GetEnvironmentVariable("PULSE_SERVER") is { Length: > 0 }) return true;
        if (Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } folder && File.Exists(Path.Combine(folder, "pulse", "native"))) return true;
        return Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any();
    }

    private sealed class ShortVoice(Sound sound) : IAudioVoice
    {
        private bool _paused;
        private bool _unloaded;

        public Sound Sound { get; } = sound;

        public bool IsOver => !_paused && !Raylib.IsSoundPlaying(Sound);

        /// <summary>A source may still hold this voice for a moment; its calls then do nothing.</summary>
        public void Unload()
        {
            _unloaded = true;
            Raylib.UnloadSoundAlias(Sound);
        }

        public void Set(float volume, float pitch)
        {
            if (_unloaded) return;
            Raylib.SetSoundVolume(Sound, volume);
            Raylib.SetSoundPitch(Sound, pitch);
        }

        public void Pause()
        {
            _paused = true;
            if (!_unloaded) Raylib.PauseSound(Sound);
        }

        public void Resume()
        {
            _paused = false;
            if (!_unloaded) Raylib.ResumeSound(Sound);
        }

        public void Stop()
        {
            _paused = false;
            if (!_unloaded) Raylib.StopSound(Sound);
        }
    }

    private sealed class StreamVoice(Music music) : IAudioVoice
    {
        /// <summary>Music that breaks off clicks, so it takes some frames to end.</summary>
        private const int FramesToEnd = 5;

        private float _volume;
        private int _framesLeft = FramesToEnd;
        private bool _ends;

        /// <summary>Reads on; false once it has ended.</summary>
        public bool Feed()
        {
            if (_ends)
            {
                if (--_framesLeft == 0 || _volume == 0)
                {
                    Raylib.UnloadMusicStream(music);
                    return false;
                }

                Raylib.SetMusicVolume(music, _volume * _framesLeft / FramesToEnd);
            }

            Raylib.UpdateMusicStream(music);
            return true;
        }

        public void Set(float volume, float pitch)
        {
            if (_ends) return;
            _volume = volume;
            Raylib.SetMusicVolume(music, volume);
            Raylib.SetMusicPitch(music, pitch);
        }

        public void Pause() => Raylib.PauseMusicStream(music);

        public void Resume() => Raylib.ResumeMusicStream(music);

        public void Stop() => _ends = true;
    }
}
