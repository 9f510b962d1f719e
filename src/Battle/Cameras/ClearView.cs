using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Leaves out of the picture whoever stands between the camera and the player's unit, or right before the camera.</summary>
public class ClearView : VelmoreBase
{
    /// <summary>Whoever is this near to the line of sight covers much of the view.</summary>
    private const float Gap = 0.9f;

    private const float Chest = 1.2f;

    private readonly HashSet<StageBody> _hidden = [];
    private readonly HashSet<StageBody> _covering = [];

    protected override void OnFrame()
    {
        _covering.Clear();
        if (GameManager?.CurrentTransform is { } own)
        {
            var way = own.Position + new Vector3(0, Chest, 0) - Transform.Position;
            foreach (var unit in ExtensionsBase.Instance<HitPointsContainer>(StaticType.HitPointsContainer)?.All ?? [])
                if (unit.Transform != own && unit.GetComponent<IUnitController>() != null && IsInTheWay(unit.Transform.Position, way))
                    _covering.UnionWith(unit.Object.GetComponentsInChildren<StageBody>());
        }

        foreach (var body in _hidden)
            if (!_covering.Contains(body)) body.IsVisible = true;
        _hidden.IntersectWith(_covering);
        foreach (var body in _covering)
            if (body.IsVisible && _hidden.Add(body)) body.IsVisible = false;
    }

    protected override void OnDisable()
    {
        foreach (var body in _hidden) body.IsVisible = true;
        _hidden.Clear();
    }

    private bool IsInTheWay(Vector3 feet, Vector3 way)
    {
        var offset = feet + new Vector3(0, Chest, 0) - Transform.Position;
        var share = Math.Clamp(Vector3.Dot(offset, way) / way.LengthSquared(), 0, 1);
        return share < 0.8f && (offset - (way * share)).Length() < Gap;
    }
}
