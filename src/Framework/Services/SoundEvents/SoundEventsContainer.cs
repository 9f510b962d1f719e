/*
 * Finds a setting by id and passes it the parameters unchanged. Both ways of playing meet in one
 * lookup, whose table is built from the list on the first play.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Described sounds by id.</summary>
public class SoundEventsContainer : SoundEventBase
{
    public List<SoundEventSetting> settingsList = [];

    /// <summary>
    /// Built once, so settings added to the list after the first play are not found.
    /// </summary>
    private Dictionary<string, SoundEventSetting>? _settings;

    /// <summary>Takes the id from the first text among the parameters.</summary>
    public override AudioSource? Play(params object?[] parameters) => PlayById(parameters.Str() ?? "", parameters);

    public AudioSource? Play(string id, object?[] parameters) => PlayById(id, parameters);

    private AudioSource? PlayById(string id, object?[] parameters)
    {
        if (_settings == null)
        {
            _settings = [];
            // Of two settings with the same id, the later one wins.
            foreach (var setting in settingsList) _settings[setting.id] = setting;
        }

        if (_settings.TryGetValue(id, out var found)) return found.Play(parameters);
        Log.Error($"{name} event '{id}' is not found!");
        return null;
    }
}
