using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// What a frame showed of something, kept to be drawn again when the thing itself is gone: finished quads, which need
/// nobody to make them.
/// </summary>
internal sealed class Afterimage
{
    public readonly record struct Run(int Page, int Count, DrawClip? Clip);

    public required DrawVertex[] Vertices { get; init; }
    public required Run[] Runs { get; init; }
    public required Vector2 Size { get; init; }
    public required int Generation { get; init; }
}

public sealed partial class DrawList
{
    private int _generation;

    /// <summary>Number of the frame that the list holds.</summary>
    public int Frame { get; private set; }

    /// <summary>Keeps the quads from one number up to another.</summary>
    internal Afterimage Keep(int first, int end)
    {
        var runs = new List<Afterimage.Run>();
        foreach (var command in Commands)
        {
            var count = Math.Min(end, command.First + command.Count) - Math.Max(first, command.First);
            if (count > 0) runs.Add(new Afterimage.Run(command.Page, count, command.Clip < 0 ? null : _clips[command.Clip]));
        }

        return new Afterimage { Vertices = _vertices[(first * 4)..(end * 4)], Runs = [.. runs], Size = Size, Generation = _generation };
    }

    /// <summary>
    /// Draws what was kept, fainter and changed in size around a point. Nothing comes of it when the window has another
    /// size by now or the pictures lie elsewhere.
    /// </summary>
    internal void Draw(Afterimage kept, Vector2 center, float scale, float alpha)
    {
        if (kept.Size != Size || kept.Generation != Images.Generation) return;
        var change = Matrix3x2.CreateScale(scale, center);
        Matrix3x2.Invert(change, out var back);
        var clip = _clip;
        var at = 0;
        foreach (var run in kept.Runs)
        {
            _clip = -1;
            if (run.Clip is { } cut)
            {
                _clip = _clips.Count;
                var bounds = new Rect(Vector2.Transform(cut.Bounds.Min, change), cut.Bounds.Size * scale);
                _clips.Add(cut with { ToLocal = back * cut.ToLocal, PixelsPerUnit = cut.PixelsPerUnit * scale, Bounds = bounds });
            }

            for (var i = 0; i < run.Count; i++)
            {
                foreach (ref var corner in Reserve(run.Page))
                {
                    var vertex = kept.Vertices[at++];
                    corner = vertex with { Position = Vector2.Transform(vertex.Position, change), Color = Fade(vertex.Color, alpha) };
                }
            }
        }

        _clip = clip;
    }

    /// <summary>A premultiplied colour gets fainter in all its parts.</summary>
    private static uint Fade(uint color, float alpha)
    {
        var share = (uint)(Math.Clamp(alpha, 0, 1) * 256);
        return ((((color & 0xFF00FF) * share) >> 8) & 0xFF00FF) | ((((color >> 8) & 0xFF00FF) * share) & 0xFF00FF00);
    }
}
