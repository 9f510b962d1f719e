using System.Numerics;

namespace Varnok;

/// <summary>The way that a leader has gone. People who lost sight of him go after it, so that a crowd flows round corners.</summary>
public class Trail
{
    private const int Length = 48;
    private const float Step = 2;

    private readonly Vector3[] _points = new Vector3[Length];
    private long _last = -1;

    public void Add(Vector3 position)
    {
        if (_last >= 0 && Vector3.DistanceSquared(_points[_last % Length], position) < Step * Step) return;
        _points[++_last % Length] = position;
    }

    /// <summary>The number of the point nearest to somebody; -1 if the trail has no point near enough.</summary>
    public long Find(Vector3 position, float near)
    {
        var (found, best) = (-1L, near * near);
        for (var i = Math.Max(0, _last - Length + 1); i <= _last; i++)
        {
            var distance = Vector3.DistanceSquared(_points[i % Length], position);
            if (distance <= best) (found, best) = (i, distance);
        }

        return found;
    }

    /// <summary>A point by its number; false once the trail has moved on from there.</summary>
    public bool TryGet(long number, out Vector3 point)
    {
        var isKnown = number >= 0 && number <= _last && number > _last - Length;
        point = isKnown ? _points[number % Length] : default;
        return isKnown;
    }
}
