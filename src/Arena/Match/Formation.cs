using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The places that a leader's people keep: one round, full crowd right behind him. The first places lie in its middle, and who
/// leaves opens no hole, as the one at the rim takes his place.
/// </summary>
public class Formation(Transform root, float positionsSize)
{
    /// <summary>Between two people, as the seeds of a sunflower lie.</summary>
    private const float Density = 0.57f;
    private const float GoldenAngle = 2.399963f;

    /// <summary>From the leader to the first of his people.</summary>
    private const float Room = 1.2f;

    /// <summary>A large crowd closes round its leader, or half of it would be off the screen.</summary>
    private const float Farthest = 9;

    /// <summary>Who keeps up with the leader runs so many seconds behind his place.</summary>
    private const float Delay = 0.3f;

    /// <summary>How quickly the crowd swings round behind a leader who turns.</summary>
    private const float Swing = 3;

    private readonly List<Transform> _positions = [];
    private int _held;
    private Vector3 _way = Vector3.UnitZ;
    private Vector3 _movement;

    private float Radius => Density * positionsSize * MathF.Sqrt(_held);

    /// <summary>The free place that is nearest to the middle.</summary>
    public Transform Take()
    {
        if (_held == _positions.Count) _positions.Add(Make(_held));
        return _positions[_held++];
    }

    public void GiveBack(Transform? point)
    {
        var index = point == null ? -1 : _positions.IndexOf(point, 0, _held);
        if (index < 0) return;
        var last = _positions[--_held];
        (_positions[index], _positions[_held]) = (last, point!);
        (last.LocalPosition, point!.LocalPosition) = (point.LocalPosition, last.LocalPosition);
    }

    /// <summary>The crowd goes with its leader.</summary>
    public void Follow(Vector3 leader, Vector3 movement, float seconds)
    {
        var share = MathF.Min(1, seconds * Swing);
        if (movement != Vector3.Zero) _way = Vector3.Lerp(_way, Vector3.Normalize(movement), share);
        _movement = Vector3.Lerp(_movement, movement, share);
        root.Position = leader - (_way * MathF.Min(Room + Radius, Farthest)) + (_movement * Delay);
        root.Rotation = Quaternion.Identity;
    }

    private Transform Make(int number)
    {
        var point = new SceneObject(number.ToString(System.Globalization.CultureInfo.InvariantCulture), root.Object).Transform;
        var (way, distance) = (number * GoldenAngle, Density * positionsSize * MathF.Sqrt(number + 0.5f));
        point.LocalPosition = new Vector3(MathF.Sin(way), 0, MathF.Cos(way)) * distance;
        return point;
    }
}
