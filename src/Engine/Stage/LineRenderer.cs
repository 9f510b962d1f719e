using System.Numerics;

namespace Varnok.Engine;

/// <summary>A ribbon through points of the world that always shows the camera its flat side: a shot, a beam, the way of a throw.</summary>
public sealed class LineRenderer : Component, IStagePicture
{
    public List<Vector3> Points { get; set; } = [];

    /// <summary>The points are seen from the object and move with it.</summary>
    public bool IsLocal { get; set; }

    /// <summary>Width at the start and at the end.</summary>
    public float Width { get; set; } = 0.1f;
    public float EndWidth { get; set; } = -1;

    /// <summary>Colours from the start to the end, evenly spread.</summary>
    public Color[] Colors { get; set; } = [Color.White];

    /// <summary>A picture along the line, whose right side is ahead.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Length of the line that the picture covers before it begins again; 0 stretches it over the whole line.</summary>
    public float Repeat { get; set; }

    /// <summary>Shifts the picture along the line, in pictures.</summary>
    public float Offset { get; set; }

    public bool Additive { get; set; }

    Vector3 IStagePicture.Middle => Points.Count == 0 ? Transform.Position : (At(0) + At(Points.Count - 1)) / 2;

    void IStagePicture.Draw(StageQuads quads)
    {
        if (Points.Count < 2 || Colors.Length == 0) return;
        var length = 0f;
        for (var i = 1; i < Points.Count; i++) length += Vector3.Distance(At(i - 1), At(i));
        if (length <= 0) return;
        var pictures = Repeat > 0 ? length / Repeat : 1;
        var walked = 0f;
        var side = SideAt(0, quads.Eye);
        for (var i = 1; i < Points.Count; i++)
        {
            var (start, end) = (At(i - 1), At(i));
            var next = SideAt(i, quads.Eye);
            var share = Vector3.Distance(start, end) / length;
            Piece(quads, start, end, side, next, walked, walked + share, pictures);
            (walked, side) = (walked + share, next);
        }
    }

    protected internal override void OnEnable() => World.Stage.Add(this);

    protected internal override void OnDisable() => World.Stage.Remove(this);

    /// <summary>A straight piece, cut where its picture begins again.</summary>
    private void Piece(StageQuads quads, Vector3 start, Vector3 end, Vector3 startSide, Vector3 endSide, float from, float to, float pictures)
    {
        for (var at = from; at < to - 1e-6f;)
        {
            var shown = (at * pictures) + Offset;
            var whole = MathF.Floor(shown + 1e-4f);
            var next = Sprite == null ? to : MathF.Min(to, at + ((whole + 1 - shown) / pictures));
            var (a, b) = ((at - from) / (to - from), (next - from) / (to - from));
            var (left, right) = (Vector3.Lerp(start, end, a), Vector3.Lerp(start, end, b));
            var (leftSide, rightSide) = (Vector3.Lerp(startSide, endSide, a) * WidthAt(at), Vector3.Lerp(startSide, endSide, b) * WidthAt(next));
            quads.Quad(Sprite, left - leftSide, right - rightSide, right + rightSide, left + leftSide, ColorAt(at), ColorAt(next), Math.Clamp(shown - whole, 0, 1), Math.Clamp(((next * pictures) + Offset) - whole, 0, 1), Additive);
            at = next;
        }
    }

    private Vector3 At(int point) => IsLocal ? Transform.ToWorld(Points[point]) : Points[point];

    /// <summary>Across the line and across the look at it.</summary>
    private Vector3 SideAt(int point, Vector3 eye)
    {
        var way = At(Math.Min(point + 1, Points.Count - 1)) - At(Math.Max(point - 1, 0));
        var side = Vector3.Cross(eye - At(point), way);
        return side.LengthSquared() < 1e-9f ? Vector3.UnitY : Vector3.Normalize(side);
    }

    private float WidthAt(float share) => (Width + (((EndWidth < 0 ? Width : EndWidth) - Width) * share)) / 2;

    private Color ColorAt(float share)
    {
        var at = Math.Clamp(share, 0, 1) * (Colors.Length - 1);
        var first = Math.Min((int)at, Colors.Length - 1);
        return Color.Lerp(Colors[first], Colors[Math.Min(first + 1, Colors.Length - 1)], at - first);
    }
}
