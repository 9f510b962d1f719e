using System.Text;
using Varnok.Ships.Drawing;

namespace Varnok.Creatures.Places;

/// <summary>
/// Draws the world of an epoch in layers, far ones first and paler. The middle stays calm: there the creatures live.
/// </summary>
public sealed class Scenery(int width, int height, int seed)
{
    private readonly StringBuilder _shapes = new();
    private readonly StringBuilder _defs = new();
    private readonly Random _random = new(seed);
    private int _gradients;

    /// <summary>The light of the epoch, from above to below.</summary>
    public Scenery Sky(params string[] colors)
    {
        var stops = string.Concat(colors.Select((color, i) => $"<stop offset=\"{(double)i / (colors.Length - 1):0.##}\" stop-color=\"{color}\"/>"));
        _defs.Append($"<linearGradient id=\"g{_gradients}\" x1=\"0\" y1=\"0\" x2=\"0\" y2=\"1\">{stops}</linearGradient>");
        return Add($"<path d=\"M0 0h{width}v{height}H0Z\" fill=\"url(#g{_gradients++})\"/>");
    }

    public Scenery Glow(double x, double y, double r, string color, double strength = 0.8)
    {
        _defs.Append($"<radialGradient id=\"g{_gradients}\"><stop offset=\"0\" stop-color=\"{color}\" stop-opacity=\"{strength}\"/><stop offset=\"1\" stop-color=\"{color}\" stop-opacity=\"0\"/></radialGradient>");
        return Add($"<circle cx=\"{X(x)}\" cy=\"{Y(y)}\" r=\"{r:0}\" fill=\"url(#g{_gradients++})\"/>");
    }

    public Scenery Disc(double x, double y, double r, string color, double opacity = 1) => Add($"<circle cx=\"{X(x)}\" cy=\"{Y(y)}\" r=\"{r:0}\" fill=\"{color}\"{Opacity(opacity)}/>");

    /// <summary>The ring of a planet, tilted.</summary>
    public Scenery Ring(double x, double y, double r, string color) =>
        Add($"<ellipse transform=\"translate({X(x)} {Y(y)}) rotate(-18)\" rx=\"{r:0}\" ry=\"{r * 0.2:0}\" fill=\"none\" stroke=\"{color}\" stroke-width=\"{r * 0.07:0.#}\"/>");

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

    /// <summary>Soft hills up to a height.</summary>
    public Scenery Hills(string color, double top, double wave, int count, double opacity = 1)
    {
        var step = (double)width / count;
        var path = $"M0 {height}V{Y(top)}";
        for (var i = 0; i < count; i++) path += $"q{step / 2:0} {Jitter(-wave):0} {step:0} {(i % 2 == 0 ? 1 : -1) * wave * 0.3 * height / 1080:0}";
        return Fill(path + $"V{height}Z", color, opacity);
    }

    /// <summary>Rocks, peaks or ice with straight edges.</summary>
    public Scenery Peaks(string color, double top, double size, int count, double opacity = 1, bool hang = false)
    {
        var step = (double)width / count;
        var path = hang ? "M0 0" : $"M0 {height}";
        for (var i = 0; i <= count; i++)
        {
            var reach = Jitter(size) * (i % 2 == 0 ? 0.35 : 1);
            path += $"L{(i * step) + ((_random.NextDouble() - 0.5) * step * 0.5):0} {(hang ? (top * height) + reach : (top * height) - reach):0}";
        }

        return Fill(path + (hang ? $"L{width} 0Z" : $"L{width} {height}Z"), color, opacity);
    }

    /// <summary>Things that stand on the ground at both sides: the part is drawn about 0 0, upwards.</summary>
    public Scenery Grove(Func<Random, string> thing, string color, double ground, int count, double opacity = 1, bool everywhere = false)
    {
        for (var i = 0; i < count; i++)
        {
            var share = (i + 0.3 + (_random.NextDouble() * 0.4)) / count;
            if (!everywhere) share = share < 0.5 ? share * 0.56 : 1 - ((1 - share) * 0.56);
            Add($"<path transform=\"translate({share * width:0} {Y(ground)}) scale({0.8 + (_random.NextDouble() * 0.5):0.##})\" d=\"{thing(_random)}\" fill=\"{color}\"{Opacity(opacity)}/>");
        }

        return this;
    }

    /// <summary>Small lights: bubbles, sparks, flakes, stars.</summary>
    public Scenery Motes(string color, int count, double from, double to, double r, double opacity = 0.8)
    {
        var path = "";
        for (var i = 0; i < count; i++)
        {
            var size = r * (0.4 + (_random.NextDouble() * 0.6));
            path += $"M{_random.NextDouble() * width:0} {((from + (_random.NextDouble() * (to - from))) * height):0}a{size:0.#} {size:0.#} 0 1 1 .1 0Z";
        }

        return Fill(path, color, opacity);
    }

    public Scenery Fill(string path, string color, double opacity = 1) => Add($"<path d=\"{path}\" fill=\"{color}\"{Opacity(opacity)}/>");

    public string Picture() => $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 {width} {height}\"><defs>{_defs}</defs>\n{_shapes}</svg>\n";

    /// <summary>The same world in a round frame.</summary>
    public string Medal(double rim) =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 {width} {width}\"><defs>{_defs}<clipPath id=\"c\"><circle cx=\"{width / 2}\" cy=\"{width / 2}\" r=\"{(width / 2) - rim}\"/></clipPath></defs>\n"
        + $"<g clip-path=\"url(#c)\">\n{_shapes}</g>\n<circle cx=\"{width / 2}\" cy=\"{width / 2}\" r=\"{(width / 2) - rim}\" fill=\"none\" stroke=\"{Paint.Ink}\" stroke-width=\"{rim * 1.9:0.#}\"/>"
        + $"<circle cx=\"{width / 2}\" cy=\"{width / 2}\" r=\"{(width / 2) - rim}\" fill=\"none\" stroke=\"#FFF6E0\" stroke-width=\"{rim:0.#}\"/></svg>\n";

    private Scenery Add(string element)
    {
        _shapes.Append(element).Append('\n');
        return this;
    }

    private double Jitter(double size) => size * height / 1080 * (0.7 + (_random.NextDouble() * 0.6));

    private string X(double share) => $"{share * width:0}";

    private string Y(double share) => $"{share * height:0}";

    private static string Opacity(double value) => value < 1 ? $" opacity=\"{value:0.##}\"" : "";
}
