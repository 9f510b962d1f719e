using System.Numerics;

namespace Varnok.Engine;

/// <summary>Pictures that are more than one quad: with a fixed border, cut to a triangle or to a part of a round.</summary>
public sealed partial class DrawList
{
    /// <summary>Draws a picture in nine parts: its border keeps its width, the middle is stretched.</summary>
    public void Sliced(Sprite sprite, in Matrix4x4 place, Rect rect, Color tint, float borderScale = 1, bool additive = false)
    {
        if (!sprite.HasBorder)
        {
            Quad(sprite, place, rect, tint, additive);
            return;
        }

        if (!TryRegion(sprite, place, sprite.Size * borderScale, out var region)) return;
        var border = sprite.Border * borderScale;
        var at = place;
        if (place.M12 == 0 && place.M21 == 0 && place.M11 > 0 && place.M22 > 0)
        {
            // Panels that stand upright begin and end on whole pixels, so that their outlines are sharp.
            var min = Round((rect.Min * new Vector2(place.M11, place.M22)) + new Vector2(place.M41, place.M42));
            var max = Round((rect.Max * new Vector2(place.M11, place.M22)) + new Vector2(place.M41, place.M42));
            rect = new Rect(min, max - min);
            border *= new Vector4(place.M11, place.M22, place.M11, place.M22);
            at = Matrix4x4.Identity;
        }

        // A rectangle that is smaller than the borders shrinks them evenly.
        var narrow = MathF.Min(1, rect.Width / MathF.Max(border.X + border.Z, 0.001f));
        var low = MathF.Min(1, rect.Height / MathF.Max(border.Y + border.W, 0.001f));
        var span = region.Max - region.Min;
        Span<float> x = [rect.Min.X, rect.Min.X + (border.X * narrow), rect.Max.X - (border.Z * narrow), rect.Max.X];
        Span<float> y = [rect.Min.Y, rect.Min.Y + (border.Y * low), rect.Max.Y - (border.W * low), rect.Max.Y];
        Span<float> u = [region.Min.X, region.Min.X + (span.X * sprite.Border.X / sprite.Size.X), region.Max.X - (span.X * sprite.Border.Z / sprite.Size.X), region.Max.X];
        Span<float> v = [region.Min.Y, region.Min.Y + (span.Y * sprite.Border.Y / sprite.Size.Y), region.Max.Y - (span.Y * sprite.Border.W / sprite.Size.Y), region.Max.Y];
        var color = Pack(tint, additive);
        for (var row = 0; row < 3; row++)
        {
            if (y[row + 1] - y[row] < 0.001f) continue;
            for (var column = 0; column < 3; column++)
            {
                if (x[column + 1] - x[column] < 0.001f) continue;
                Add(region.Page, at, new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1]), new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1]), color);
            }
        }
    }

    /// <summary>Draws a triangle of a picture; the corners are parts (0 to 1, y up) of the rectangle and of the picture.</summary>
    public void Triangle(Sprite? sprite, in Matrix4x4 place, Rect rect, Vector2 a, Vector2 b, Vector2 c, Color tint, bool additive = false)
    {
        if (!TryRegion(sprite, place, rect.Size, out var region)) return;
        var color = Pack(tint, additive);
        var at = Reserve(region.Page);
        at[0] = Corner(place, rect, region, a, color);
        at[1] = Corner(place, rect, region, b, color);
        at[2] = Corner(place, rect, region, c, color);
        at[3] = at[2];
    }

    /// <summary>
    /// Draws the part of a picture that a hand sweeps around the middle: a share of the full turn, from an angle in
    /// degrees (0 is right, 90 is up).
    /// </summary>
    public void Fan(Sprite? sprite, in Matrix4x4 place, Rect rect, float share, float from, bool clockwise, Color tint, bool additive = false)
    {
        share = Math.Clamp(share, 0, 1);
        if (share <= 0) return;
        if (share >= 1)
        {
            Quad(sprite, place, rect, tint, additive);
            return;
        }

        var turn = clockwise ? -1f : 1f;
        var left = share * 360f;
        var angle = from;
        var last = OnEdge(angle);
        while (left > 0.0001f)
        {
            // Up to the next corner of the square, so that the fan's rim is the picture's edge.
            var beyond = (((angle * turn) - 45f) % 90f + 90f) % 90f;
            var step = MathF.Min(left, 90f - beyond);
            angle += step * turn;
            left -= step;
            var next = OnEdge(angle);
            Triangle(sprite, place, rect, new Vector2(0.5f), last, next, tint, additive);
            last = next;
        }
    }

    private static Vector2 OnEdge(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        var reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new Vector2(0.5f + (cos * reach), 0.5f + (sin * reach));
    }
}
