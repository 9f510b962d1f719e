using System.Text;
using Varnok.Ships.Drawing;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Places;

/// <summary>
/// Draws the world of an epoch in layers: far ones first, pale and without an outline, near ones solid, lit from the upper left.
/// The middle stays calm: there the creatures live.
/// </summary>
public sealed class Scenery(int width, int height, int seed = 1)
{
    private readonly StringBuilder _shapes = new();
    private readonly StringBuilder _defs = new();
    private readonly Random _random = new(seed);
    private int _ids;
    private bool _isFar;

    /// <summary>The light of the epoch, from above to below.</summary>
    public Scenery Sky(params string[] colors)
    {
        var stops = string.Concat(colors.Select((color, i) => $"<stop offset=\"{(double)i / (colors.Length - 1):0.##}\" stop-color=\"{color}\"/>"));
        return Add($"<path d=\"M0 0h{width}v{height}H0Z\" fill=\"{Define($"<linearGradient id=\"*\" x1=\"0\" y1=\"0\" x2=\"0\" y2=\"1\">{stops}</linearGradient>")}\"/>");
    }

    public Scenery Glow(double x, double y, double r, string color, double strength = 0.8) =>
        Add($"<circle cx=\"{N(x)}\" cy=\"{N(y)}\" r=\"{N(r)}\" fill=\"{Define($"<radialGradient id=\"*\"><stop offset=\"0\" stop-color=\"{color}\" stop-opacity=\"{strength}\"/><stop offset=\"1\" stop-color=\"{color}\" stop-opacity=\"0\"/></radialGradient>")}\"/>");

    /// <summary>Light that falls in beams.</summary>
    public Scenery Beams(string color, double opacity, int count = 5)
    {
        var path = "";
        for (var i = 0; i < count; i++)
        {
            var x = width * (0.08 + (0.8 * i / count) + (_random.NextDouble() * 0.06));
            var beam = width * (0.03 + (_random.NextDouble() * 0.05));
            path += $"M{x:0} 0h{beam:0}l{-width * 0.22:0} {height}h{-beam * 2.2:0}Z";
        }

        return Fill(path, color, opacity);
    }

    /// <summary>
    /// Soft hills whose crests lie about a height, with light on them. With an outline they are near.
    /// </summary>
    public Scenery Hills(string color, double top, double wave, int count, double outline = 0)
    {
        var step = (double)width / count;
        var turn = _random.NextDouble() * Math.Tau;
        var crest = new StringBuilder($"M-40 {height + 40}L-40 {N(Crest(-1))}");
        for (var i = -1; i <= count; i++)
            crest.Append($"C{N((i + 0.4) * step)} {N(Crest(i))} {N((i + 0.6) * step)} {N(Crest(i + 1))} {N((i + 1) * step)} {N(Crest(i + 1))}");
        var path = crest.Append($"V{height + 40}Z").ToString();
        Clip(path, () =>
        {
            Fill(path, color);
            Add($"<path d=\"{path}\" fill=\"none\" stroke=\"{Paint.Light(color, 0.2)}\" stroke-width=\"18\"/>");
        });
        return outline > 0 ? Line(path, Paint.Shade(color, 0.55), outline) : this;

        double Crest(int i) => top + (wave * Math.Sin((i * 2.4) + turn)) + (wave * 0.4 * Math.Sin(i * 4.1));
    }

    /// <summary>Something solid in two tones; the details are painted on it and cannot leave it.</summary>
    public Scenery Body(string path, string color, double outline = 6, Action? details = null, double shade = 0.24)
    {
        var light = Define($"<linearGradient id=\"*\" x1=\".1\" y1=\"0\" x2=\".75\" y2=\"1\"><stop offset=\"0\" stop-color=\"{Paint.Light(color, 0.3)}\"/><stop offset=\".5\" stop-color=\"{color}\"/><stop offset=\"1\" stop-color=\"{Paint.Shade(color, shade)}\"/></linearGradient>");
        Add($"<path d=\"{path}\" fill=\"{light}\"/>");
        if (details != null) Clip(path, details);
        return outline > 0 && !_isFar ? Line(path, Paint.Ink, outline) : this;
    }

    /// <summary>A branch or a stem: a line with an outline, and light on its left side.</summary>
    public Scenery Stem(string path, string color, double thickness, double outline = 6)
    {
        if (!_isFar) Line(path, Paint.Ink, thickness + (2 * outline));
        Line(path, color, thickness);
        return Add($"<path d=\"{path}\" transform=\"translate({N(-thickness * 0.2)} {N(-thickness * 0.12)})\" fill=\"none\" stroke=\"{Paint.Light(color, 0.45)}\" stroke-width=\"{N(thickness * 0.2)}\"/>");
    }

    /// <summary>Draws about a place, larger or smaller, and turned round when <paramref name="scale"/> is below 0.</summary>
    public Scenery At(double x, double y, double scale, Action<Scenery> draw)
    {
        Add($"<g transform=\"translate({N(x)} {N(y)}) scale({scale:0.##} {Math.Abs(scale):0.##})\">");
        draw(this);
        return Add("</g>");
    }

    /// <summary>The same for what is far away: it has no outline, and the air lies over it.</summary>
    public Scenery Far(double x, double y, double scale, Action<Scenery> draw)
    {
        _isFar = true;
        At(x, y, scale, draw);
        _isFar = false;
        return this;
    }

    /// <summary>Small lights: bubbles, sparks, flakes, stars.</summary>
    public Scenery Motes(string color, int count, double from, double to, double r, double opacity = 0.8)
    {
        var path = "";
        for (var i = 0; i < count; i++)
        {
            var size = r * (0.4 + (_random.NextDouble() * 0.6));
            path += Circle(_random.NextDouble() * width, (from + (_random.NextDouble() * (to - from))) * height, size);
        }

        return Fill(path, color, opacity);
    }

    public Scenery Fill(string path, string color, double opacity = 1) => Add($"<path d=\"{path}\" fill=\"{color}\"{Opacity(opacity)}/>");

    public Scenery Line(string path, string color, double thickness, double opacity = 1) =>
        Add($"<path d=\"{path}\" fill=\"none\" stroke=\"{color}\" stroke-width=\"{N(thickness)}\"{Opacity(opacity)}/>");

    public string Picture() =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 {width} {height}\" stroke-linejoin=\"round\" stroke-linecap=\"round\"><defs>{_defs}</defs>\n{_shapes}</svg>\n";

    /// <summary>A part of the world, seen through a round frame.</summary>
    public string Medal(int size, double x, double y, double zoom, double rim)
    {
        var (middle, r) = (size / 2, (size / 2) - rim);
        return $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 {size} {size}\" stroke-linejoin=\"round\" stroke-linecap=\"round\"><defs>{_defs}<clipPath id=\"c\"><circle cx=\"{middle}\" cy=\"{middle}\" r=\"{r}\"/></clipPath></defs>\n"
            + $"<g clip-path=\"url(#c)\"><g transform=\"translate({N(middle - (x * zoom))} {N(middle - (y * zoom))}) scale({zoom:0.###})\">\n{_shapes}</g></g>\n"
            + $"<circle cx=\"{middle}\" cy=\"{middle}\" r=\"{r}\" fill=\"none\" stroke=\"{Paint.Ink}\" stroke-width=\"{rim * 1.9:0.#}\"/>"
            + $"<circle cx=\"{middle}\" cy=\"{middle}\" r=\"{r}\" fill=\"none\" stroke=\"#FFF6E0\" stroke-width=\"{rim:0.#}\"/></svg>\n";
    }

    private void Clip(string path, Action draw)
    {
        var id = $"k{_ids++}";
        _defs.Append($"<clipPath id=\"{id}\"><path d=\"{path}\"/></clipPath>");
        Add($"<g clip-path=\"url(#{id})\">");
        draw();
        Add("</g>");
    }

    private string Define(string gradient)
    {
        var id = $"g{_ids++}";
        _defs.Append(gradient.Replace("*", id));
        return $"url(#{id})";
    }

    private Scenery Add(string element)
    {
        _shapes.Append(element).Append('\n');
        return this;
    }

    private static string Opacity(double value) => value < 1 ? $" opacity=\"{value:0.##}\"" : "";
}
