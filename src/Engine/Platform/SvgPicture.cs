/*
 * Reads an SVG file into a tree of nodes and draws it on a canvas at a chosen scale. Draw walks
 * the tree: groups and uses recurse, while shapes become a path that is filled and then stroked.
 * Both go through Within, which sets transform, clip and opacity, restores the canvas afterwards
 * and counts the depth of nesting. Gradients, clip paths and used elements are found by id in a
 * table filled while loading. What cannot be read or drawn ends in a FormatException, often only
 * while drawing, so a picture that loads is not yet known to be good.
 */
using System.Globalization;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>
/// Draws a picture's file: groups, paths, basic shapes, gradients and clip paths. Anything else in a file is an error,
/// so that no picture is quietly shown in part.
/// </summary>
internal sealed class SvgPicture
{
    /// <summary>No picture is built so deep: one of its parts contains itself.</summary>
    private const int Deepest = 100;

    private readonly Dictionary<string, SvgNode> _byId = [];
    private readonly SvgNode _root;
    private readonly SKRect _box;
    /// <summary>
    /// How many calls of Within are open now. It is state of the picture, so one picture cannot be
    /// drawn from two threads at once.
    /// </summary>
    private int _depth;

    public SvgPicture(string file) : this(File.OpenText(file)) { }

    /// <summary>Reads a picture to its end and closes the reader.</summary>
    public SvgPicture(TextReader text)
    {
        using (text) _root = SvgNode.Load(text, _byId);
        // A missing view box gives no numbers and so fails the same check as a wrong one.
        var box = Numbers(_root["viewBox"]);
        if (box.Length != 4) throw new FormatException("it needs a view box with four numbers");
        _box = SKRect.Create(box[0], box[1], box[2], box[3]);
    }

    /// <summary>Draws the view box so that a unit takes that many pixels.</summary>
    public void Draw(SKCanvas canvas, float scale)
    {
        canvas.Save();
        // The move is written last but acts first: with a view box starting at (10, 20) and a
        // scale of 2, the point (12, 23) lands at (4, 6).
        canvas.Scale(scale);
        canvas.Translate(-_box.Left, -_box.Top);
        foreach (var child in _root.Children) Draw(canvas, child);
        canvas.Restore();
    }

    private void Draw(SKCanvas canvas, SvgNode node)
    {
        switch (node.Name)
        {
            // These draw nothing where they stand; gradients and clip paths take effect only
            // through a link.
            case "defs" or "linearGradient" or "radialGradient" or "clipPath" or "title" or "desc" or "metadata":
                return;
            case "g" or "use" or "svg":
                // A group's children may overlap, so its opacity goes to Within for a layer around
                // them all, not to each child.
                Within(canvas, node, node.Number("opacity", 1), () =>
                {
                    if (node.Name != "use")
                    {
                        foreach (var child in node.Children) Draw(canvas, child);
                        return;
                    }

                    // The shift comes after the element's own transform, so x and y are measured
                    // in the transformed space.
                    canvas.Translate(node.Number("x"), node.Number("y"));
                    if (node["href"] is not { } link || !_byId.TryGetValue(link.TrimStart('#'), out var used)) throw new FormatException("a use element leads nowhere");
                    // An element that uses one of its own ancestors comes back here again and
                    // again, until Within stops it at the depth limit.
                    Draw(canvas, used);
                });
                return;
        }

        // An element of an unknown kind is refused in here, before anything of it is drawn.
        using var path = ShapeOf(node);
        var fill = node.Inherited("fill") ?? "black";
        var stroke = node.Inherited("stroke") ?? "none";
        var opacity = node.Number("opacity", 1);
        // One paint can be fainter by itself; two that overlap need a layer of their own.
        var both = fill != "none" && stroke != "none";
        // With fill and stroke at opacity 0.5, the layer gets 0.5 and the paints 1. With only one
        // of them, its paint gets 0.5 and no layer is made.
        Within(canvas, node, both ? opacity : 1, () =>
        {
            var own = both ? 1 : opacity;
            if (fill != "none")
            {
                // The fill comes first, since half the width of the stroke lies over it.
                using var paint = PaintOf(fill, own * SvgNode.Parse(node.Inherited("fill-opacity"), 1), path);
                canvas.DrawPath(path, paint);
            }

            if (stroke == "none") return;
            using var line = PaintOf(stroke, own * SvgNode.Parse(node.Inherited("stroke-opacity"), 1), path);
            line.Style = SKPaintStyle.Stroke;
            line.StrokeWidth = SvgNode.Parse(node.Inherited("stroke-width"), 1);
            line.StrokeMiter = SvgNode.Parse(node.Inherited("stroke-miterlimit"), 4);
            line.StrokeJoin = node.Inherited("stroke-linejoin") switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter };
            line.StrokeCap = node.Inherited("stroke-linecap") switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt };
            var dashes = node.Inherited("stroke-dasharray") is { } dash and not "none" ? Numbers(dash) : [];
            // Skia takes only an even count of dashes and gaps, so an odd list is repeated: 5 3 2
            // becomes 5 3 2 5 3 2.
            if (dashes.Length % 2 == 1) dashes = [.. dashes, .. dashes];
            using var effect = dashes.Length > 0 ? SKPathEffect.CreateDash(dashes, SvgNode.Parse(node.Inherited("stroke-dashoffset"), 0)) : null;
            line.PathEffect = effect;
            canvas.DrawPath(path, line);
        });
    }

    /// <summary>Draws under an element's transform, clip and opacity.</summary>
    private void Within(SKCanvas canvas, SvgNode node, float opacity, Action draw)
    {
        if (_depth >= Deepest) throw new FormatException("its parts are nested without end");
        _depth++;
        // The count from before the save lets one call below undo the transform, the clip and the
        // layer, whether or not there was a layer.
        var saved = canvas.Save();
        // The transform goes first, so that the clip is read in the element's own coordinates and
        // moves with it.
        if (node["transform"] is { } transform) canvas.Concat(SvgTransform.Parse(transform));
        if (node["clip-path"] is { } clip)
        {
            using var path = ClipOf(clip);
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
        }

        if (opacity < 1)
        {
            // Only the alpha of this paint matters: the layer is laid down with it on restore. An
            // opacity of 0.5 gives 128.
            using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)Math.Clamp((opacity * 255) + 0.5f, 0, 255)) };
            canvas.SaveLayer(paint);
        }

        draw();
        canvas.RestoreToCount(saved);
        _depth--;
    }

    /// <summary>
    /// Joins the children of a clip path into one path that the caller must dispose. Only what
    /// ShapeOf knows may stand in it, so a group inside is an error.
    /// </summary>
    private SKPath ClipOf(string link)
    {
        var node = Linked(link, "clipPath");
        using var builder = new SKPathBuilder();
        foreach (var child in node.Children)
        {
            using var shape = ShapeOf(child);
            // The canvas is not involved here, so a child's transform has to be worked into its
            // points.
            if (child["transform"] is { } transform) builder.AddPath(shape, SvgTransform.Parse(transform));
            else builder.AddPath(shape);
            if (child["clip-rule"] == "evenodd") builder.FillType = SKPathFillType.EvenOdd;
        }

        return builder.Detach();
    }

    /// <summary>
    /// Turns an element into a path in its own coordinates, without its transform. The caller owns
    /// the path.
    /// </summary>
    private static SKPath ShapeOf(SvgNode node)
    {
        if (node.Name == "path")
        {
            var parsed = SKPath.ParseSvgPathData(node["d"] ?? "") ?? throw new FormatException($"a path cannot be read: {node["d"]}");
            if (node.Inherited("fill-rule") == "evenodd") parsed.FillType = SKPathFillType.EvenOdd;
            return parsed;
        }

        using var builder = new SKPathBuilder();
        switch (node.Name)
        {
            case "rect":
                var rect = SKRect.Create(node.Number("x"), node.Number("y"), node.Number("width"), node.Number("height"));
                // A radius that is not given takes the value of the other. Each is then held to
                // half its side: a width of 10 with rx 8 gives 5. If either is zero, the corners
                // are sharp.
                var rx = node.Number("rx", node.Number("ry"));
                var ry = node.Number("ry", rx);
                if (rx > 0 && ry > 0) builder.AddRoundRect(rect, MathF.Min(rx, rect.Width / 2), MathF.Min(ry, rect.Height / 2));
                else builder.AddRect(rect);
                break;
            case "circle":
                builder.AddCircle(node.Number("cx"), node.Number("cy"), node.Number("r"));
                break;
            case "ellipse":
                builder.AddOval(new SKRect(node.Number("cx") - node.Number("rx"), node.Number("cy") - node.Number("ry"), node.Number("cx") + node.Number("rx"), node.Number("cy") + node.Number("ry")));
                break;
            case "line":
                builder.MoveTo(node.Number("x1"), node.Number("y1"));
                builder.LineTo(node.Number("x2"), node.Number("y2"));
                break;
            case "polyline" or "polygon":
                var numbers = Numbers(node["points"]);
                // Numbers are taken in pairs, and one left over at the end is dropped: seven
                // numbers make three points.
                var points = new SKPoint[numbers.Length / 2];
                for (var i = 0; i < points.Length; i++) points[i] = new SKPoint(numbers[2 * i], numbers[(2 * i) + 1]);
                builder.AddPoly(points, node.Name == "polygon");
                break;
            default:
                throw new FormatException($"it has a '{node.Name}', which is not drawn");
        }

        if (node.Inherited("fill-rule") == "evenodd") builder.FillType = SKPathFillType.EvenOdd;
        return builder.Detach();
    }

    /// <summary>
    /// Makes a paint that the caller must dispose. The shape is needed only for its bounds, which a
    /// gradient may be measured against.
    /// </summary>
    private SKPaint PaintOf(string color, float opacity, SKPath shape)
    {
        var paint = new SKPaint { IsAntialias = true };
        if (color.StartsWith("url("))
        {
            using var shader = GradientOf(color, shape.Bounds);
            // The paint holds its own reference to the shader, so this one can be let go.
            paint.Shader = shader;
            // The gradient brings the colours; of the paint's colour only the alpha counts.
            paint.Color = SKColors.White.WithAlpha(ToByte(opacity));
        }
        else
        {
            var plain = ColorOf(color);
            // The colour's own alpha and the opacity multiply: alpha 128 at opacity 0.5 gives 64.
            paint.Color = plain.WithAlpha(ToByte(opacity * plain.Alpha / 255f));
        }

        return paint;
    }

    private SKShader GradientOf(string link, SKRect bounds)
    {
        var gradient = Linked(link, null);
        // The gradient itself, then the one it links to, and so on, so that the nearest one to
        // state something wins.
        var chain = new List<SvgNode> { gradient };
        while (chain[^1]["href"] is { } next)
        {
            chain.Add(Linked(next, null));
            // Each entry was found by its id, so a chain longer than the number of ids must hold
            // one of them twice.
            if (chain.Count > _byId.Count) throw new FormatException($"{link} leads back to itself");
        }

        var colors = new List<SKColor>();
        var offsets = new List<float>();
        // The stops come whole from the first gradient in the chain that has children; they are
        // not mixed.
        foreach (var stop in chain.Find(static node => node.Children.Count > 0)?.Children ?? [])
        {
            colors.Add(ColorOf(stop["stop-color"] ?? "black").WithAlpha(ToByte(stop.Number("stop-opacity", 1))));
            offsets.Add(stop.Number("offset"));
        }

        var matrix = Text("gradientTransform") is { } transform ? SvgTransform.Parse(transform) : SKMatrix.Identity;
        // Unless told otherwise, a gradient is measured in parts of the shape's bounds. With a
        // left edge of 10 and a width of 40, 0.5 becomes 30. The gradient's own transform acts
        // before this.
        if (Text("gradientUnits") != "userSpaceOnUse")
            matrix = SKMatrix.Concat(new SKMatrix(bounds.Width, 0, bounds.Left, 0, bounds.Height, bounds.Top, 0, 0, 1), matrix);
        var tile = Text("spreadMethod") switch { "reflect" => SKShaderTileMode.Mirror, "repeat" => SKShaderTileMode.Repeat, _ => SKShaderTileMode.Clamp };
        if (gradient.Name == "linearGradient")
        {
            var start = new SKPoint(Number("x1"), Number("y1"));
            var end = new SKPoint(Number("x2", 1), Number("y2"));
            return SKShader.CreateLinearGradient(start, end, [.. colors], [.. offsets], tile, matrix);
        }

        if (gradient.Name != "radialGradient") throw new FormatException($"{link} is no gradient");
        var center = new SKPoint(Number("cx", 0.5f), Number("cy", 0.5f));
        var focus = new SKPoint(Number("fx", center.X), Number("fy", center.Y));
        var radius = Number("r", 0.5f);
        // With its focus off the centre, the gradient runs from a point at the focus out to the
        // full circle.
        return focus == center
            ? SKShader.CreateRadialGradient(center, radius, [.. colors], [.. offsets], tile, matrix)
            : SKShader.CreateTwoPointConicalGradient(focus, 0, center, radius, [.. colors], [.. offsets], tile, matrix);

        // What a gradient does not say, the one that it is made from does.
        string? Text(string attribute) => chain.Find(node => node[attribute] != null)?[attribute];

        float Number(string attribute, float otherwise = 0) => SvgNode.Parse(Text(attribute), otherwise);
    }

    private SvgNode Linked(string link, string? kind)
    {
        // Takes both forms of a link: "url(#a)" and "#a" give "a", with or without quotes.
        var id = link.Replace("url(", "").Trim(')', '#', '"', '\'', ' ');
        return _byId.TryGetValue(id, out var node) && (kind == null || node.Name == kind) ? node : throw new FormatException($"{link} leads nowhere");
    }

    private static SKColor ColorOf(string text) =>
        text switch
        {
            "white" => SKColors.White,
            "black" => SKColors.Black,
            _ => Color.TryParseHex(text, out var color) ? new SKColor(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A)) : throw new FormatException($"'{text}' is no colour"),
        };

    /// <summary>
    /// The half rounds to the nearest value: 0.5 becomes 128. Clamping first keeps the result from
    /// running past a byte.
    /// </summary>
    private static byte ToByte(float part) => (byte)((Math.Clamp(part, 0, 1) * 255) + 0.5f);

    /// <summary>
    /// Numbers must be parted by spaces, commas or line breaks; "10-5" fails to parse. No text
    /// gives an empty array, so callers check the length.
    /// </summary>
    internal static float[] Numbers(string? text) => text == null
        ? []
        : Array.ConvertAll(text.Split([' ', ',', '\n', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries), part => float.Parse(part, CultureInfo.InvariantCulture));
}
