using Varnok.Engine;

namespace Varnok;

/// <summary>Plays one piece of music at a time, by the name of the occasion, if the player wants music.</summary>
public class MusicController : StaticBehaviour, IMusic
{
    private const float FadeIn = 0.5f;
    private const float FadeOut = 2;

    public List<MusicSetting> settings = [];

    /// <summary>Id of the switch for music.</summary>
    [ContentKey("row")]
    public string dataBoolId = "bools.settings.music";

    private Dictionary<string, MusicSetting>? _settingsDictionary;
    private MusicSetting? _current;
    private DataBool? _data;

    public override StaticType StaticType => StaticType.Music;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) Init();
    }

    /// <summary>Changes over to the music of an occasion; the same one plays on.</summary>
    public virtual void Play(string placement)
    {
        if (_settingsDictionary == null)
        {
            _settingsDictionary = [];
            foreach (var setting in settings) _settingsDictionary[setting.placement] = setting;
        }

        if (!_settingsDictionary.TryGetValue(placement, out var next))
        {
            Log.Error($"placement '{placement}' was not found", this);
            return;
        }

        if (next == _current) return;
        _current?.Stop(FadeOut);
        _current = next;
        next.Play(FadeIn);
    }

    /// <summary>Follows the player's records.</summary>
    protected virtual void Init()
    {
        Unfollow();
        _data = GetData<DataBool>(ReferenceType.Bools, dataBoolId);
        if (_data == null) return;
        Follow(_data, SetSounds);
        SetSounds();
    }

    protected override void OnStart()
    {
        Listen(StaticType.ProfileCommon);
        Listen(StaticType.UI);
    }

    /// <summary>A hidden source is silent; shown again it starts its last piece anew.</summary>
    private void SetSounds()
    {
        foreach (var setting in settings)
        {
            if (setting.source is not { } source) continue;
            source.PlayOnActivate = true;
            source.Object.SetActive(_data!.Value);
        }
    }
}
