/*
 * Turns the text of a transform attribute into one matrix, taking a name and its bracketed numbers
 * at a time from the left. A name that is unknown or has the wrong count of numbers is an error,
 * while text without any bracket gives the identity.
 */
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>Reads a transform attribute: "translate(3 4) rotate(30) scale(2)".</summary>
internal static class SvgTransform
{
    public static SKMatrix Parse(string text)
    {
        var result = SKMatrix.Identity;
        var rest = text;
        while (rest.IndexOf('(') is var open and > 0)
        {
            var close = rest.IndexOf(')', open);
            if (close < 0) throw new FormatException($"the transform '{text}' is not closed");
            var part = SvgPicture.Numbers(rest[(open + 1)..close]);
            // The newer step acts on a point first: "translate(3 4) scale(2)" takes (1, 1) to (2,
            // 2) and then to (5, 6). "matrix" lists its numbers by column and SKMatrix takes them
            // by row, hence the order 0, 2, 4, 1, 3, 5.
            result = SKMatrix.Concat(result, rest[..open].Trim(' ', ',') switch
            {
                "translate" when part.Length is 1 or 2 => SKMatrix.CreateTranslation(part[0], part.Length > 1 ? part[1] : 0),
                "scale" when part.Length is 1 or 2 => SKMatrix.CreateScale(part[0], part.Length > 1 ? part[1] : part[0]),
                "rotate" when part.Length == 1 => SKMatrix.CreateRotationDegrees(part[0]),
                "rotate" when part.Length == 3 => SKMatrix.CreateRotationDegrees(part[0], part[1], part[2]),
                "skewX" when part.Length == 1 => SKMatrix.CreateSkew(MathF.Tan(part[0] * Angles.ToRadians), 0),
                "skewY" when part.Length == 1 => SKMatrix.CreateSkew(0, MathF.Tan(part[0] * Angles.ToRadians)),
                "matrix" when part.Length == 6 => new SKMatrix(part[0], part[2], part[4], part[1], part[3], part[5], 0, 0, 1),
                _ => throw new FormatException($"the transform '{text}' cannot be read"),
            });
            rest = rest[(close + 1)..];
        }

        return result;
    }
}
