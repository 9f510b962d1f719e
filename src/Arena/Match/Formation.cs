/*
 * Hands out child transforms of the root, so that the places move along with it. Take reuses the
 * place that was returned first, and only when none is free does Make create another. GiveBack
 * queues a place again without destroying it, so their number grows only to the most held at once.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The places around and behind a leader that his people keep, in rings that grow.</summary>
public class Formation(Transform root, int firstLine, float positionsSize)
{
    /// <summary>Room that the leader has for himself.</summary>
    private const float Nearest = 3;

    private readonly List<Transform> _positions = [];
    private readonly List<Transform> _free = [];
    private readonly HashSet<Transform> _held = [];
    private int _positionsInLine = firstLine;
    private int _currentCount = firstLine;
    private int _currentLine = 1;

    /// <summary>A place that was given back, else a new one.</summary>
    public Transform Take()
    {
        Transform point;
        if (_free.Count > 0)
        {
            point = _free[0];
            _free.RemoveAt(0);
        }
        else
        {
            point = Make();
        }

        _held.Add(point);
        return point;
    }

    public void GiveBack(Transform? point)
    {
        // Null, a foreign place or a second return changes nothing, so one place never goes to two
        // people.
        if (point != null && _held.Remove(point)) _free.Add(point);
    }

    private Transform Make()
    {
        var random = root.Object.World.Random;
        var way = new Vector3(random.Range(-1f, 1f), 0, random.Range(-1f, 1f));
        way = way == Vector3.Zero ? Vector3.UnitX : Vector3.Normalize(way);
        // With size 2, ring 3 has radius 6 and its centre lies 2 back along local Z.
        var place = (way * positionsSize * _currentLine) - new Vector3(0, 0, (_currentLine - 1) * positionsSize * 0.5f);
        if (place.Length() < Nearest) place = (place == Vector3.Zero ? way : Vector3.Normalize(place)) * Nearest;
        var point = new SceneObject(_positions.Count.ToString(CultureInfo.InvariantCulture), root.Object).Transform;
        point.LocalPosition = place;
        _positions.Add(point);
        // Tested before it drops: with firstLine 6, ring 1 gets 7 places and ring 2 gets 11.
        if (_currentCount-- > 0) return point;
        _positionsInLine += 4;
        _currentCount = _positionsInLine;
        _currentLine++;
        return point;
    }
}
