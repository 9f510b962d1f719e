using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The way round the screen on which markers wait, past the board in the upper left corner.</summary>
public class ScreenEdge
{
    /// <summary>Enough to part as many as there are leaders.</summary>
    private const int Passes = 12;

    private readonly Vector2[] _turns = new Vector2[6];
    private readonly Comparison<RectTransform> _byWay;

    public ScreenEdge() => _byWay = (a, b) => Along(a.AnchoredPosition).CompareTo(Along(b.AnchoredPosition));

    private float Length
    {
        get
        {
            var length = 0f;
            for (var i = 0; i < _turns.Length; i++) length += Vector2.Distance(_turns[i], Next(i));
            return length;
        }
    }

    /// <summary>Margins and corner as in <see cref="EdgePlacement"/>.</summary>
    public void Measure(Vector2 size, Vector2 offsetDown, Vector2 offsetUp, Vector2 corner)
    {
        var (low, high) = (offsetUp, Vector2.Max(offsetUp, size - offsetDown));
        var board = Vector2.Clamp(new Vector2(corner.X, size.Y - corner.Y), low, high);
        (_turns[0], _turns[1], _turns[2]) = (low, new Vector2(high.X, low.Y), high);
        (_turns[3], _turns[4], _turns[5]) = (new Vector2(board.X, high.Y), board, new Vector2(low.X, board.Y));
    }

    /// <summary>Who would cover another one moves on along the edge. Those that stand somewhere else, but so near that they are in the way, stay there.</summary>
    public void Part(List<RectTransform> markers, List<RectTransform> standing, float apart)
    {
        foreach (var other in standing)
            if (Vector2.Distance(other.AnchoredPosition, At(Along(other.AnchoredPosition))) < apart) markers.Add(other);
        Span<float> places = stackalloc float[markers.Count];
        markers.Sort(_byWay);
        for (var i = 0; i < places.Length; i++) places[i] = Along(markers[i].AnchoredPosition);
        var length = Length;
        for (var pass = 0; pass < Passes && places.Length > 1; pass++)
        {
            for (var i = 0; i < places.Length; i++)
            {
                var next = (i + 1) % places.Length;
                var missing = apart - (places[next] - places[i] + (next == 0 ? length : 0));
                if (missing <= 0) continue;
                var (stays, nextStays) = (standing.Contains(markers[i]), standing.Contains(markers[next]));
                if (!stays) places[i] -= nextStays ? missing : missing / 2;
                if (!nextStays) places[next] += stays ? missing : missing / 2;
            }
        }

        for (var i = 0; i < places.Length; i++)
            if (!standing.Contains(markers[i])) markers[i].AnchoredPosition = At((places[i] + length) % length);
    }

    private Vector2 Next(int turn) => _turns[(turn + 1) % _turns.Length];

    /// <summary>How far it is to a place at the edge, from the lower left corner and first to the right.</summary>
    private float Along(Vector2 place)
    {
        var (passed, along, least) = (0f, 0f, float.MaxValue);
        for (var i = 0; i < _turns.Length; i++)
        {
            var nearest = Vector2.Clamp(place, Vector2.Min(_turns[i], Next(i)), Vector2.Max(_turns[i], Next(i)));
            var distance = Vector2.Distance(place, nearest);
            if (distance < least) (least, along) = (distance, passed + Vector2.Distance(_turns[i], nearest));
            passed += Vector2.Distance(_turns[i], Next(i));
        }

        return along;
    }

    private Vector2 At(float along)
    {
        for (var i = 0; i < _turns.Length; i++)
        {
            var side = Vector2.Distance(_turns[i], Next(i));
            if (along <= side) return side > 0 ? Vector2.Lerp(_turns[i], Next(i), along / side) : _turns[i];
            along -= side;
        }

        return _turns[0];
    }
}
