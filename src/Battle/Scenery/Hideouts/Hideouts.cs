/*
 * Keeps the cover pieces whose theme fits the current map and gives them out to the spawners.
 * OnCreate registers the instance and filters the pieces; OnStart then sends Spawn to each spawner
 * found, whose Reaction looks this instance up and calls Instantiate. Registering and filtering
 * must therefore come first.
 */
using Varnok.Engine;

namespace Varnok.SCENE;

/// <summary>Puts cover that fits the map at the places marked for it, when the level is set up.</summary>
public class Hideouts : ResourcesContainer
{
    /// <summary>Pieces for all places of a group together.</summary>
    private const int MostInGroup = 3;

    public Hideout[] hideouts = [];

    private readonly Dictionary<int, int> _groups = [];
    private List<Hideout> _usable = [];

    public override StaticType StaticType => StaticType.Hideouts;

    public SceneObject? Instantiate(HideoutSpawner spawner)
    {
        if (spawner.group > 0)
        {
            var made = _groups.GetValueOrDefault(spawner.group);
            if (made >= MostInGroup) return null;
            // Counted before a piece is picked, so a place that finds none of its size still uses
            // up one of the three.
            _groups[spawner.group] = made + 1;
        }

        var size = spawner.RandomSize;
        return _usable.FindAll(hideout => hideout.size == size).RandomElement() is { } chosen
            ? Instantiate(chosen.ID, spawner.Transform.Position, spawner.Transform.Rotation)
            : null;
    }

    protected override IResource[] GetResources() => hideouts;

    protected override void OnCreate()
    {
        SaveInstance();
        // Without a scene manager or a current map the list is empty, and only Common pieces stay
        // usable.
        var themes = ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)?.CurrentMap?.Themes ?? [];
        _usable = [.. hideouts.Where(hideout => hideout.theme == MapTheme.Common || themes.Contains(hideout.theme))];
    }

    /// <summary>All places exist by now.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        foreach (var spawner in World.FindAll<HideoutSpawner>()) spawner.Reaction(Message.Spawn, []);
    }

    protected override void OnDestroy()
    {
        // If another instance has registered since, its entry stays.
        if (ExtensionsBase.Instance(StaticType) == this) DeleteInstance();
    }
}
