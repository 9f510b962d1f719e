using System.Diagnostics.CodeAnalysis;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Small values by key, such as the options of the settings screen; the player's progress lies in the save files. The
/// store remembers its parameters: the first one seen for a key gives the default of all later reads.
/// </summary>
public abstract class Saves
{
    private static readonly PerWorld<Saves> Present = new();

    public static Saves Instance => Present.Value ??= new PrefsSaves();

    protected List<SaveParameter> Parameters { get; } = [];

    public static int Get(SaveKey key, int defaultValue) => (int)Get(new SaveInt(key, defaultValue));

    public static float Get(SaveKey key, float defaultValue) => (float)Get(new SaveFloat(key, defaultValue));

    public static string Get(SaveKey key, string defaultValue) => (string)Get(new SaveString(key, defaultValue));

    public static object Get(SaveKey key, object defaultValue) => Create(key, defaultValue) is { } parameter ? Get(parameter) : defaultValue;

    public static object Get(SaveParameter parameter) => Instance.GetParameter(parameter);

    public static void Set(SaveKey key, object value)
    {
        if (Create(key, value) is { } parameter) Set(parameter);
    }

    public static void Set(SaveParameter parameter) => Instance.SetParameter(parameter);

    /// <summary>Forgets the value of a key, and all values whose chains begin with it.</summary>
    public static void Delete(SaveKey key)
    {
        bool Belongs(string name) => name == $"_{key}" || name.StartsWith($"_{key}_", StringComparison.Ordinal);
        Instance.Parameters.RemoveAll(parameter => Belongs(parameter.KeyString));
        World.Current.Preferences.Delete(Belongs);
    }

    /// <summary>Writes every known parameter.</summary>
    public abstract void Save();

    /// <summary>Reads every known parameter again.</summary>
    public abstract void Load();

    public virtual bool Contains(string key) => TryGetValue(key, out _);

    public virtual bool TryGetValue(string key, [NotNullWhen(true)] out SaveParameter? parameter) =>
        (parameter = Parameters.Find(known => known.KeyString == key)) != null;

    public virtual void SetParameter(SaveParameter parameter)
    {
        if (TryGetValue(parameter.KeyString, out var known)) known.Value = parameter.Value;
        else AddParameter(known = parameter);
        known.SaveToSystem();
    }

    public virtual void AddParameter(SaveParameter parameter) => Parameters.Add(parameter);

    private object GetParameter(SaveParameter parameter)
    {
        if (!TryGetValue(parameter.KeyString, out var known)) AddParameter(known = parameter);
        known.LoadFromSystem();
        return known.Value;
    }

    private static SaveParameter? Create(SaveKey key, object value)
    {
        switch (value)
        {
            case int number: return new SaveInt(key, number);
            case float number: return new SaveFloat(key, number);
            case string text: return new SaveString(key, text);
            default:
                Log.Error($"[Saves] a {value.GetType().Name} can't be kept under '{key}'");
                return null;
        }
    }
}
