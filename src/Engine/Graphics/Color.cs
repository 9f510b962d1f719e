/*
 * Holds a colour as four floats, with arithmetic for tinting and blending, a reader for hex text
 * and a packed form for vertices. Parts are not clamped until Packed turns them into bytes, so a
 * blend with t above 1 may leave the range from 0 to 1.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Varnok.Engine;

/// <summary>A colour with parts from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + ((b.R - a.R) * t), a.G + ((b.G - a.G) * t), a.B + ((b.B - a.B) * t), a.A + ((b.A - a.A) * t));

    /// <summary>Premultiplied bytes in the order r, g, b, a from the lowest: what vertices carry.</summary>
    public uint Packed => Byte(R * A) | (Byte(G * A) << 8) | (Byte(B * A) << 16) | (Byte(A) << 24);

    /// <summary>
    /// Clamping keeps a part from spilling into its neighbour's bits; adding 0.5 before the cut
    /// rounds to the nearest, so 0.5 gives 128.
    /// </summary>
    private static uint Byte(float part) => (uint)((Math.Clamp(part, 0f, 1f) * 255f) + 0.5f);

    /// <summary>Reads "#RGB", "#RRGGBB" or "#RRGGBBAA".</summary>
    public static bool TryParseHex(ReadOnlySpan<char> text, out Color color)
    {
        // A failed read leaves White, not a half-read colour.
        color = White;
        if (text.Length is not (4 or 7 or 9) || text[0] != '#') return false;
        Span<float> parts = [1, 1, 1, 1];
        var digits = text.Length == 4 ? 1 : 2;
        for (var i = 0; i < (text.Length - 1) / digits; i++)
        {
            if (!byte.TryParse(text.Slice(1 + (i * digits), digits), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var part)) return false;
            // A single digit stands for itself twice: 8 becomes 136, which is 0x88, and F becomes
            // 255.
            parts[i] = (digits == 1 ? part * 17 : part) / 255f;
        }

        color = new Color(parts[0], parts[1], parts[2], parts[3]);
        return true;
    }
}
