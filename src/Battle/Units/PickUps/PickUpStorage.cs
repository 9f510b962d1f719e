using Varnok.Engine;

namespace Varnok;

/// <summary>Knows all kinds of bonuses by name. Each is read once.</summary>
public class PickUpStorage : StaticBehaviour
{
    private const string Folder = "pickups/";

    /// <summary>Kinds that are written to files when the game starts, unless that is switched off.</summary>
    public List<PickUpSettings> settings = [];

    public bool createSettings = true;

    private readonly Dictionary<string, PickUpSettings?> _dictionary = [];

    public override StaticType StaticType => StaticType.PickUpStorage;

    private static IJsonParcer? Parcer => ExtensionsBase.Instance<IJsonParcer>(StaticType.JsonParcer);

    public PickUpSettings? GetSettings(string name)
    {
        if (_dictionary.TryGetValue(name, out var known)) return known;
        if (Read(name) is not { } row)
        {
            Log.Error($"Bonus '{name}' is not known", this);
            return _dictionary[name] = null;
        }

        settings.Add(row);
        return _dictionary[name] = row;
    }

    protected override void OnStart()
    {
        if (createSettings)
            foreach (var row in settings) Parcer?.SaveData(row, AssetBundleType.PickUps, row.name);
        // Not in the first frame of a battle.
        foreach (var path in World.Content.List("tables", Folder, ".json")) GetSettings(Path.GetFileName(path));
    }

    /// <summary>The game's own bonuses, then those that came later. The names are those of objects, which may come from anywhere.</summary>
    private PickUpSettings? Read(string name)
    {
        if (name.Length == 0 || name.AsSpan().IndexOfAny("/\\.") >= 0) return null;
        if (World.Content.Find("tables", Folder + name, ".json") != null) return World.Resources.Load<PickUpSettings>(Folder + name);
        return Parcer?.GetData<PickUpSettings>(AssetBundleType.PickUps, name);
    }
}
