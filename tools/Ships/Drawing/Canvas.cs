using System.Globalization;
using System.Text;

namespace Varnok.Ships.Drawing;

/// <summary>
/// Collects the shapes of one ship, back to front, and writes them as a picture or as a silhouette.
/// What has an outline is solid and shows in the silhouette; details are paint on it.
/// </summary>
public sealed class Canvas
{
    public const int Size = 200;

    // Pennants and bowsprits may reach a little over the edge of the drawing.
    private const string View = "-6 -12 212 212";

    private const string Hidden = "#1D5C96";
    private const string Rim = "#A9E6F7";

    private readonly StringBuilder _shapes = new();
    private readonly List<string> _gradients = [];
    private readonly List<(string Path, double Width, bool Filled)> _solids = [];
    private int _clips;
    private int _depth = 1;

    /// <summary>A solid body, lit from the upper left; <paramref name="details"/> paints on it and cannot leave it.</summary>
    public void Body(string path, string color, double outline = 5, Action? details = null)
    {
        _solids.Add((path, outline, true));
        string ink = $"stroke=\"{Paint.Ink}\" stroke-width=\"{Outline.N(outline)}\"";
        if (details == null)
        {
            Add($"<path d=\"{path}\" fill=\"{Lit(color)}\" {ink}/>");
            return;
        }
        Add($"<path d=\"{path}\" fill=\"{Lit(color)}\"/>");
        string id = $"c{++_clips}";
        Add($"<clipPath id=\"{id}\"><path d=\"{path}\"/></clipPath>");
        Add($"<g clip-path=\"url(#{id})\">");
        _depth++;
        details();
        _depth--;
        Add("</g>");
        Add($"<path d=\"{path}\" fill=\"none\" {ink}/>");
    }

    /// <summary>A solid pole or rope of the given width, outlined on both sides.</summary>
    public void Pole(string path, string color, double width, double outline = 3)
    {
        _solids.Add((path, width + 2 * outline, false));
        Line(path, Paint.Ink, width + 2 * outline);
        Line(path, color, width);
    }

    /// <summary>Paint without an outline.</summary>
    public void Fill(string path, string color, double opacity = 1) =>
        Add($"<path d=\"{path}\" fill=\"{color}\"{Opacity(opacity)}/>");

    /// <summary>A painted line.</summary>
    public void Line(string path, string color, double width, double opacity = 1) =>
        Add($"<path d=\"{path}\" fill=\"none\" stroke=\"{color}\" stroke-width=\"{Outline.N(width)}\"{Opacity(opacity)}/>");

    /// <summary>Water and the like: part of the silhouette, with a fill from top to bottom and no dark outline.</summary>
    public void Flow(string path, string top, string bottom)
    {
        _solids.Add((path, 0, true));
        Add($"<path d=\"{path}\" fill=\"{Gradient("x1=\"0\" y1=\"0\" x2=\"0\" y2=\"1\"", (0, top), (1, bottom))}\"/>");
    }

    public string Picture() => Document(_gradients, _shapes.ToString());

    /// <summary>The ship that is still to be found: one colour, a light rim and a question.</summary>
    public string Silhouette()
    {
        var text = new StringBuilder();
        foreach ((string color, double rim) in new[] { (Rim, 9.0), (Hidden, 0.0) })
        {
            text.Append($"  <g fill=\"{color}\" stroke=\"{color}\">\n");
            foreach ((string path, double width, bool filled) in _solids)
            {
                text.Append($"    <path d=\"{path}\" stroke-width=\"{Outline.N(width + rim)}\"{(filled ? "" : " fill=\"none\"")}/>\n");
            }
            text.Append("  </g>\n");
        }
        const string Question = "M80 92C80 64 122 64 122 92C122 110 101 108 101 128M101 149v.1";
        text.Append($"  <path d=\"{Question}\" fill=\"none\" stroke=\"{Hidden}\" stroke-width=\"26\"/>\n");
        text.Append($"  <path d=\"{Question}\" fill=\"none\" stroke=\"{Paint.Cloth}\" stroke-width=\"13\"/>\n");
        return Document([], text.ToString());
    }

    private static string Document(List<string> gradients, string content)
    {
        string defs = gradients.Count == 0 ? "" : $"  <defs>\n    {string.Join("\n    ", gradients)}\n  </defs>\n";
        return $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"{View}\" stroke-linejoin=\"round\" stroke-linecap=\"round\">\n"
            + defs + content + "</svg>\n";
    }

    private static string Opacity(double value) => value < 1 ? $" opacity=\"{value.ToString("0.##", CultureInfo.InvariantCulture)}\"" : "";

    private string Lit(string color) => Gradient("x1=\".1\" y1=\"0\" x2=\".7\" y2=\"1\"",
        (0, Paint.Light(color, 0.32)), (0.45, color), (1, Paint.Shade(color, 0.2)));

    private string Gradient(string direction, params ReadOnlySpan<(double Offset, string Color)> stops)
    {
        var text = new StringBuilder($"{direction}>");
        foreach ((double offset, string color) in stops)
        {
            text.Append($"<stop offset=\"{Outline.N(offset * 100)}%\" stop-color=\"{color}\"/>");
        }
        text.Append("</linearGradient>");
        int index = _gradients.FindIndex(g => g.EndsWith(text.ToString(), StringComparison.Ordinal));
        if (index < 0)
        {
            index = _gradients.Count;
            _gradients.Add($"<linearGradient id=\"g{index}\" {text}");
        }
        return $"url(#g{index})";
    }

    private void Add(string element) => _shapes.Append(' ', 2 * _depth).Append(element).Append('\n');
}
