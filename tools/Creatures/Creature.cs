using System.Globalization;
using System.Text.RegularExpressions;
using Varnok.Creatures.Parts;
using Varnok.Ships.Drawing;

namespace Varnok.Creatures;

/// <summary>Draws something that a creature has, at the place that its body gives it.</summary>
public delegate void Part(Canvas canvas, Body body);

/// <summary>A creature: what lies behind its body, the body with its paint, the face, and what it wears.</summary>
public sealed partial record Creature(Body Body, string Color)
{
    public Part[] Behind { get; init; } = [];
    public Part[] Skin { get; init; } = [];
    public Face Face { get; init; } = new();
    public Part[] Front { get; init; } = [];

    public string Draw()
    {
        var canvas = new Canvas();
        foreach (var part in Behind) part(canvas, Body);
        canvas.Body(Body.Outline, Color, 5, () =>
        {
            foreach (var part in Skin) part(canvas, Body);
        });
        Face.Draw(canvas, Body);
        foreach (var part in Front) part(canvas, Body);
        return Lean(canvas.Picture());
    }

    /// <summary>Nobody sees half a unit on a soft curve, nor how the file is set.</summary>
    private static string Lean(string picture)
    {
        picture = Curve().Replace(picture, static curve => Number().Replace(curve.Value, static number => $"{Math.Round(double.Parse(number.Value, CultureInfo.InvariantCulture))}"));
        return picture.Replace("\n  ", "\n").Replace("\n  ", "\n").Replace("\"0%\"", "\"0\"").Replace("\"45%\"", "\".45\"").Replace("\"100%\"", "\"1\"");
    }

    [GeneratedRegex("[CMLQ][^A-Za-z\"]+")]
    private static partial Regex Curve();

    [GeneratedRegex(@"-?\d+\.\d")]
    private static partial Regex Number();
}
