using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Keeps the player's unit in sight: leaves out of the picture who stands between it and the camera, or right before the
/// camera, and makes see-through what stands there.
/// </summary>
public class ClearView : VelmoreBase
{
    /// <summary>Whoever is this near to the line of sight covers much of the view.</summary>
    private const float Gap = 0.9f;

    private const float Chest = 1.2f;
    private const float Knee = 0.5f;

    /// <summary>What is nearer to the camera than this would fill the picture.</summary>
    private const float Near = 0.5f;

    /// <summary>And this if it is no more than a gate or a stall: a post at the lens hides a third of the view.</summary>
    private const float NearPost = 1;

    private const float LargestGate = 4;

    private readonly HashSet<StageBody> _hidden = [];
    private readonly HashSet<StageBody> _covering = [];

    /// <summary>What is that near fills the picture: any of it would lie over all else as a pale band, and hide paint and flashes behind it.</summary>
    private readonly SeeThrough _before = new(StageBody.Faintest / 2);

    private readonly List<RayHit> _hits = [];
    private readonly Collider[] _met = new Collider[8];
    private int _things;

    protected override void OnStart() => _things = World.Layers.Mask("Default");

    protected override void OnFrame()
    {
        _covering.Clear();
        if (GameManager?.CurrentTransform is { } own && ExtensionsBase.Instance<HitPointsContainer>(StaticType.HitPointsContainer) is { } units)
        {
            var way = own.Position + new Vector3(0, Chest, 0) - Transform.Position;
            foreach (var unit in units.All)
                if (unit.Transform != own && IsInTheWay(unit.Transform.Position, way) && unit.GetComponent<IUnitController>() != null)
                    _covering.UnionWith(unit.Object.GetComponentsInChildren<StageBody>());
            Find(own.Position + new Vector3(0, Chest, 0));
            Find(own.Position + new Vector3(0, Knee, 0));
            for (var i = World.Physics.Overlap(Transform.Position, Near, _met, _things) - 1; i >= 0; i--) Take(_met[i]);
            for (var i = World.Physics.Overlap(Transform.Position, NearPost, _met, _things) - 1; i >= 0; i--)
                if (_met[i].Seen() is { Radius: < LargestGate } body) _before.Add(body);
        }

        foreach (var body in _hidden)
            if (!_covering.Contains(body)) body.IsVisible = true;
        _hidden.IntersectWith(_covering);
        foreach (var body in _covering)
            if (body.IsVisible && _hidden.Add(body)) body.IsVisible = false;
        _before.Fade(World.Time.Delta);
    }

    protected override void OnDisable()
    {
        foreach (var body in _hidden) body.IsVisible = true;
        _hidden.Clear();
        _before.End();
    }

    private bool IsInTheWay(Vector3 feet, Vector3 way)
    {
        var offset = feet + new Vector3(0, Chest, 0) - Transform.Position;
        var share = Math.Clamp(Vector3.Dot(offset, way) / way.LengthSquared(), 0, 1);
        return share < 0.8f && (offset - (way * share)).Length() < Gap;
    }

    private void Find(Vector3 place)
    {
        var way = Transform.Position - place;
        World.Physics.RayAll(place, way, _hits, way.Length(), _things, triggers: false);
        foreach (var hit in _hits) Take(hit.Collider);
    }

    private void Take(Collider thing)
    {
        if (thing.Seen() is { } body) _before.Add(body);
    }
}
