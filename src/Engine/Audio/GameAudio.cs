namespace Varnok.Engine;

/// <summary>The game's sounds: clips by path, the groups with a volume of their own, and the sources that play now.</summary>
public sealed class GameAudio
{
    private readonly World _world;
    private readonly Dictionary<string, AudioClip?> _clips = [];
    private readonly Dictionary<string, AudioMixerGroup> _groups = [];
    private readonly List<AudioSource> _playing = [];

    static GameAudio()
    {
        TextValues.Register<AudioClip>(static (world, path) => world.Audio.Find(path), "sounds", ".wav", ".ogg");
        TextValues.Register<AudioMixerGroup>(static (world, name) => world.Audio.Group(name));
    }

    internal GameAudio(World world) => _world = world;

    /// <summary>Factor on everything that is heard.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>The sound card, or null where the game runs silently.</summary>
    public IAudioOutput? Output { get; set; }

    /// <summary>The group of a name; whoever asks first makes it.</summary>
    public AudioMixerGroup Group(string name)
    {
        if (!_groups.TryGetValue(name, out var group)) _groups[name] = group = new AudioMixerGroup(name);
        return group;
    }

    /// <summary>A clip by its path below "sounds", or null if there is none.</summary>
    public AudioClip? Find(string path)
    {
        if (_clips.TryGetValue(path, out var known)) return known;
        AudioClip? clip = null;
        if (_world.Content.Find("sounds", path, ".wav", ".ogg") is { } file)
        {
            try
            {
                clip = AudioClip.Open(path, file);
            }
            catch (Exception fault) when (fault is IOException or InvalidDataException)
            {
                Log.Error($"{_world.Content.Shown(file)}: {fault.Message}");
            }
        }

        return _clips[path] = clip;
    }

    internal void Add(AudioSource source)
    {
        if (!_playing.Contains(source)) _playing.Add(source);
    }

    internal void Step(float seconds)
    {
        var kept = 0;
        for (var i = 0; i < _playing.Count; i++)
        {
            var source = _playing[i];
            if (source.Advance(seconds)) _playing[kept++] = source;
        }

        _playing.RemoveRange(kept, _playing.Count - kept);
        Output?.Step();
    }
}
