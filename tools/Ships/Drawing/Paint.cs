/*
 * Names the colours of the ships and derives lighter and darker ones from them. Light and Shade
 * only choose the target; Mix splits both colours into channels, blends these and writes #RRGGBB
 * again, so a result can be mixed further or go straight into the picture.
 */
using System.Globalization;

namespace Varnok.Ships.Drawing;

/// <summary>The colours of the fleet, and what light and shade make of them.</summary>
public static class Paint
{
    /// <summary>
    /// Also the target of Shade, so a change here tints shaded colours as well as outlines.
    /// </summary>
    public const string Ink = "#1E3A56";
    public const string White = "#FFFFFF";
    public const string Cloth = "#FFF6E0";
    public const string Cream = "#F3E0B8";
    public const string Straw = "#E9C77B";
    public const string Wood = "#D49A5A";
    public const string Oak = "#B87A3F";
    public const string Walnut = "#85532A";
    public const string Gold = "#FFC83D";
    public const string Orange = "#FF9F38";
    public const string Coral = "#FF7A59";
    public const string Red = "#E8503F";
    public const string Wine = "#A8324A";
    public const string Pink = "#FF9CC2";
    public const string Violet = "#8E4CCB";
    public const string Navy = "#2C4F8C";
    public const string Blue = "#3FA7E8";
    public const string Sky = "#9CDDF7";
    public const string Teal = "#23B5A6";
    public const string Green = "#62C94F";
    public const string Forest = "#2F8A57";
    public const string Grey = "#A9B4BE";
    public const string Steel = "#7E8B97";
    public const string Coal = "#46566B";
    public const string Glass = "#BDEBFA";
    public const string Lamp = "#FFE68A";

    public static string Light(string color, double share = 0.35) => Mix(color, White, share);

    public static string Shade(string color, double share = 0.25) => Mix(color, Ink, share);

    private static string Mix(string from, string to, double share)
    {
        int a = Parse(from), b = Parse(to);
        // Share runs from 0, the first colour, to 1, the second; beyond that a channel could leave
        // 0 to 255 and spoil the two digits. Light(Ink) gives red 30 * 0.65 + 255 * 0.35 = 108.75,
        // so 109 or 6D.
        int Channel(int shift) => (int)Math.Round(((a >> shift) & 255) * (1 - share) + ((b >> shift) & 255) * share);
        return $"#{Channel(16):X2}{Channel(8):X2}{Channel(0):X2}";
    }

    /// <summary>
    /// Skips the # and expects six digits after it: "#FFF" would count as #000FFF.
    /// </summary>
    private static int Parse(string color) => int.Parse(color.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
