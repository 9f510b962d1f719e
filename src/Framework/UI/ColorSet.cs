/*
 * Keeps a type string and two colours in public fields, mirrored by read-only properties.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>The colours of a theme.</summary>
public sealed class ColorSet
{
    public string type = "";
    public Color gradient;
    public Color back;

    public string Type => type;
    public Color Gradient => gradient;
    public Color Back => back;
}
