namespace Varnok.Engine;

/// <summary>
/// Groups of sounds with one volume each, set in decibels through named parameters. The file "sounds/mixer.json" names
/// the parameter of each group; without a line there, a group's parameter has the group's own name.
/// </summary>
public sealed class AudioMixer
{
    private readonly World _world;
    private readonly Dictionary<string, AudioMixerGroup> _groups = [];
    private readonly Dictionary<string, float> _parameters = [];
    private Dictionary<string, string>? _names;

    internal AudioMixer(World world) => _world = world;

    public AudioMixerGroup Group(string name)
    {
        if (_groups.TryGetValue(name, out var known)) return known;
        _names ??= ReadNames();
        return _groups[name] = new AudioMixerGroup(this, name, _names.GetValueOrDefault(name, name));
    }

    /// <summary>Sets a parameter in decibels; 0 leaves the volume as it is.</summary>
    public void SetFloat(string parameter, float decibels) => _parameters[parameter] = decibels;

    public float GetFloat(string parameter) => _parameters.GetValueOrDefault(parameter);

    private Dictionary<string, string> ReadNames()
    {
        if (_world.Content.Find("sounds", "mixer", ".json") is not { } file) return [];
        try
        {
            return JsonByField.Read<Dictionary<string, string>>(File.ReadAllText(file), _world.Content.Shown(file));
        }
        catch (ContentException fault)
        {
            Log.Error(fault.Message);
            return [];
        }
    }
}
