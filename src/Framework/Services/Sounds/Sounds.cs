using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Plays the game's short sounds by number. Each play gets a source of its own from a pool, set up like the template of
/// the sound's channel. The player's switch and volumes work on all of them.
/// </summary>
public partial class Sounds : ResourcesContainer, ISounds
{
    /// <summary>Logs every play.</summary>
    public bool debug = true;

    /// <summary>The templates of the channels.</summary>
    public AudioMixerSource[] sources = [];

    public SFXEffect[] sounds = [];

    /// <summary>Further sounds, of a game that builds on another and keeps its sounds.</summary>
    public SFXEffect[] added = [];

    /// <summary>The player's volumes.</summary>
    public MixerSetting[] settings = [];

    /// <summary>Id of the switch for all sounds.</summary>
    [ContentKey("row")]
    public string dataBoolId = "bools.settings.sound";

    /// <summary>Answers the press of any widget that makes no sound of its own; below 0 there is none.</summary>
    [ContentKey("sound")]
    public int soundOnPress = -1;

    private readonly Dictionary<int, double> _times = [];
    private double _pressAnswered = -1;
    private Dictionary<int, SFXEffect>? _soundsByID;
    private Dictionary<SoundMixer, AudioMixerSource>? _sourcesByMixer;
    private DataBool? _data;

    public virtual SceneObject SceneObject => Object;

    public override StaticType StaticType => StaticType.Sounds;

    private Dictionary<int, SFXEffect> SoundsByID => _soundsByID ??= First([.. sounds, .. added], static sound => sound.id);

    private Dictionary<SoundMixer, AudioMixerSource> SourcesByMixer
    {
        get
        {
            if (_sourcesByMixer != null) return _sourcesByMixer;
            _sourcesByMixer = First(sources, static source => source.mixer);
            foreach (var source in sources) source.Init();
            return _sourcesByMixer;
        }
    }

    protected override IResource[] GetResources() => [.. sounds, .. added];

    /// <summary>
    /// Plays a sound and gives its source, or null. The parameters may hold a position, a source to play on, and true to
    /// keep the source: it then belongs to the caller and does not go back to the pool.
    /// </summary>
    public virtual AudioSource? Play(int id, params object?[] parameters)
    {
        if (!SoundsByID.TryGetValue(id, out var sound))
        {
            Log.Warning($"Sound: {id} - not found", this);
            return null;
        }

        var within = Within(sound.reach, parameters.Get<Vector3>());
        if (within <= 0) return null;
        if (sound.time > 0)
        {
            if (_times.TryGetValue(id, out var last) && World.Time.Now - last < sound.time) return null;
            _times[id] = World.Time.Now;
        }

        if (sound.mixer == SoundMixer.UI) _pressAnswered = World.Time.Now;
        Trace(sound);
        return sound.Clip is { } clip ? Play(clip, sound.mixer, sound.volume * within, sound.NextPitch(), parameters) : null;
    }

    /// <summary>Plays a clip on the channel that the parameters name, at the position that they hold.</summary>
    public AudioSource? Play(AudioClip clip, params object?[] parameters) =>
        Play(clip, parameters.Get<SoundMixer>(), 1, 1, [parameters.Get<Vector3>()]);

    public virtual AudioClip? GetClip(int id) => SoundsByID.GetValueOrDefault(id)?.Clip;

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.SoundRequest:
                OnRequest(parameters.Int(), parameters.Get<bool>());
                break;
            case Message.OptionChanged:
                SetVolume(parameters.Get<OptionType>(), parameters.Get<float>());
                break;
            case Message.OptionApply when parameters.Get<Dictionary<OptionType, IOptionEntity>>() is { } options:
                foreach (var (type, option) in options) SetVolume(type, option.Value.current);
                break;
            case Message.OptionApply:
                SetVolume(parameters.Get<OptionType>(), parameters.Get<float>());
                break;
            case Message.ProfileLoaded:
                Bind();
                break;
        }
    }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        SaveInstance();
    }

    protected override void OnStart()
    {
        base.OnStart();
        World.UI.Pressed += OnPressed;
        Listen(StaticType.UI);
        Listen(StaticType.Options);
        Listen(StaticType.ProfileCommon);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);

        // The volumes of the last run; if the options start later, they tell them by themselves.
        ExtensionsBase.Instance<IOptions>(StaticType.Options)?.RequestOptions(OptionsGroupType.Sound);
    }

    protected override void OnDestroy()
    {
        World.UI.Pressed -= OnPressed;
        DeleteInstance();
    }

    private void OnPressed()
    {
        if (soundOnPress >= 0 && _pressAnswered != World.Time.Now) Play(soundOnPress);
    }

    /// <summary>Plays on the channel's own source: a new request there cuts the one before.</summary>
    private void OnRequest(int id, bool stop)
    {
        if (id == -1) return;
        if (!SoundsByID.TryGetValue(id, out var sound))
        {
            Log.Error($"Sound: {id} - not found", this);
            return;
        }

        Trace(sound);
        if (SourcesByMixer.GetValueOrDefault(sound.mixer) is not { source: { } source } channel)
        {
            Log.Error($"Source with mixer '{sound.mixer}' - not found", this);
            return;
        }

        if (stop)
        {
            source.Stop();
            return;
        }

        source.Loop = false;
        if (sound.Clip is { } clip) channel.Play(clip);
    }

    private void SetVolume(OptionType type, float value)
    {
        foreach (var setting in settings)
            if (setting.parameter == type) setting.Set(value);
    }

    private void Bind()
    {
        Unfollow();
        _data = GetData<DataBool>(ReferenceType.Bools, dataBoolId);
        if (_data == null) return;
        Follow(_data, SetSounds);
        SetSounds();
    }

    /// <summary>Follows the player's switch. Later plays take over how the templates are set.</summary>
    private void SetSounds()
    {
        foreach (var (mixer, channel) in SourcesByMixer)
        {
            if (channel.source != null) Switch(channel.source);
            if (!_createdSources.TryGetValue(mixer, out var created)) continue;
            created.RemoveAll(static source => !source.Exists());
            created.ForEach(Switch);
        }
    }

    /// <summary>The volume alone would not do: whoever fades a sound changes it.</summary>
    private void Switch(AudioSource source)
    {
        source.IsMuted = !_data!.Value;
        source.Volume = _data.Value ? 1 : 0;
    }

    private void Trace(SFXEffect sound)
    {
        if (debug) Log.Info($"Play Sound: {sound.Path}", this);
    }

    private static Dictionary<TKey, TItem> First<TKey, TItem>(TItem[] items, Func<TItem, TKey> keyOf) where TKey : notnull
    {
        var index = new Dictionary<TKey, TItem>();
        foreach (var item in items) index.TryAdd(keyOf(item), item);
        return index;
    }
}
