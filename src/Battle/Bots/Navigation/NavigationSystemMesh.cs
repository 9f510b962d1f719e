/*
 * Answers the bots' questions about ways from the world's navigation, which it has prepared when a
 * battle map is loaded.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Finds the ways of bots on the ground of the scene, which it looks at while the level loads.</summary>
public class NavigationSystemMesh : StaticBehaviour, INavigation
{
    private readonly List<Vector3> _corners = [];

    public override StaticType StaticType => StaticType.Navigation;

    /// <summary>
    /// The corners pass through one shared list and are copied out, so the next query can't change
    /// an array handed out before.
    /// </summary>
    public Vector3[]? GetWay(Vector3 origin, Vector3 point, IAI? ai) => World.Navigation.Path(origin, point, _corners) ? [.. _corners] : null;

    public int GetWayNonAlloc(Vector3 origin, Vector3 point, IAI? ai, Vector3[] way) => World.Navigation.Corners(origin, point, way);

    /// <summary>
    /// Where no walkable place is found, the point comes back unchanged.
    /// </summary>
    public Vector3 GetPoint(Vector3 point) => World.Navigation.Nearest(point, out var walkable) ? walkable : point;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        // Levels whose map entity is missing or no battle are passed over.
        if (message == Message.LevelLoaded && parameters.Get<IMapEntity>() is { IsBattle: true }) World.Navigation.Prepare();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.UI);
        Listen(StaticType.SceneManager);
    }
}
