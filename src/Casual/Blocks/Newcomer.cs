using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>Somebody who walks to and fro on what the player has built.</summary>
public class Newcomer : Component
{
    private const float Turning = 8;

    public float pace = 1.1f;

    private List<Vector3> _way = [];
    private float _at;
    private int _direction = 1;

    /// <summary>Begins at a share of the way.</summary>
    public void Walk(List<Vector3> way, float share)
    {
        (_way, _at) = (way, share * (way.Count - 1));
        Transform.Position = way[(int)_at];
    }

    protected override void OnFrame()
    {
        if (_way.Count < 2) return;
        var end = _way.Count - 1;
        _at += _direction * pace * World.Time.Delta;
        if (_at <= 0 || _at >= end) _direction = _at <= 0 ? 1 : -1;
        _at = Math.Clamp(_at, 0, end);
        var from = Math.Min((int)_at, end - 1);
        var (start, goal, share) = (_way[from], _way[from + 1], _at - from);
        // A step is taken where the two blocks meet.
        var rise = Math.Clamp(((share - 0.5f) * 3) + 0.5f, 0, 1);
        Transform.Position = Vector3.Lerp(start, goal, share) with { Y = start.Y + ((goal.Y - start.Y) * rise) };
        var way = (goal - start) with { Y = 0 };
        if (way != Vector3.Zero) Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles.LookAlong(way * _direction), Math.Clamp(Turning * World.Time.Delta, 0, 1));
    }
}
