/*
 * Gathers the tagged ways into an array at start, after each loaded level and on the battle page;
 * lookups see only the last gathering.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Collects the ways of each new scene: the objects with the tag "Way".</summary>
public class WaysContainer : StaticBehaviour, IWays
{
    private const string WayTag = "Way";

    private Way[] _ways = [];

    public override StaticType StaticType => StaticType.Ways;

    public override string Description
    {
        get => $"[WaysContainer] {Object.Name}";
        set => Object.Name = value;
    }

    protected override void OnStart()
    {
        Listen(StaticType.SceneManager);
        Collect();
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.LevelLoaded || (message == Message.SetPage && parameters.Get<Page>() == Page.Battle)) Collect();
    }

    public Way? GetRandom() => _ways.RandomElement();

    public Way? GetByIndex(int index) => index >= 0 && index < _ways.Length ? _ways[index] : null;

    /// <summary>
    /// A tagged object that has no Way yet gets one here.
    /// </summary>
    private void Collect() => _ways = [.. World.Roots.SelectMany(Tagged).Select(static item => item.GetOrAdd<Way>())];

    private static IEnumerable<SceneObject> Tagged(SceneObject item)
    {
        // An inactive object hides its whole branch, so tagged children below it are not found
        // either.
        if (!item.ActiveInHierarchy) return [];
        var below = item.Children.SelectMany(Tagged);
        // A parent comes before its children, which sets the indexes: tagged A with child B, then
        // C, give 0, 1, 2.
        return item.Tag == WayTag ? below.Prepend(item) : below;
    }
}
