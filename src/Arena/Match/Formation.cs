using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The places around and behind a leader that his people keep, in rings that grow.</summary>
public class Formation(Transform root, int firstLine, float positionsSize)
{
    /// <summary>Room that the leader has for himself.</summary>
    private const float Nearest = 3;

    private readonly List<Transform> positions = [];
    private readonly List<Transform> free = [];
    private readonly HashSet<Transform> held = [];
    private int positionsInLine = firstLine;
    private int currentCount = firstLine;
    private int currentLine = 1;

    /// <summary>A place that was given back, else a new one.</summary>
    public Transform Take()
    {
        Transform point;
        if (free.Count > 0)
        {
            point = free[0];
            free.RemoveAt(0);
        }
        else
        {
            point = Make();
        }

        held.Add(point);
        return point;
    }

    public void GiveBack(Transform? point)
    {
        if (point != null && held.Remove(point)) free.Add(point);
    }

    private Transform Make()
    {
        var random = root.Object.World.Random;
        var way = new Vector3(random.Range(-1f, 1f), 0, random.Range(-1f, 1f));
        way = way == Vector3.Zero ? Vector3.UnitX : Vector3.Normalize(way);
        var place = (way * positionsSize * currentLine) - new Vector3(0, 0, (currentLine - 1) * positionsSize * 0.5f);
        if (place.Length() < Nearest) place = (place == Vector3.Zero ? way : Vector3.Normalize(place)) * Nearest;
        var point = new SceneObject(positions.Count.ToString(System.Globalization.CultureInfo.InvariantCulture), root.Object).Transform;
        point.LocalPosition = place;
        positions.Add(point);
        if (currentCount-- > 0) return point;
        positionsInLine += 4;
        currentCount = positionsInLine;
        currentLine++;
        return point;
    }
}
