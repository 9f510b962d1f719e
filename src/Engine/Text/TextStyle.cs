using System.Numerics;

namespace Varnok.Engine;

public enum TextAlign
{
    Left,
    Center,
    Right,
}

/// <summary>How a text looks. Sizes are in reference pixels.</summary>
public readonly record struct TextStyle(float Size)
{
    public TextStyle() : this(32) { }

    /// <summary>A weight of the interface font: "Regular", "Medium", "SemiBold", "Bold", "Light" or "Thin".</summary>
    public string Font { get; init; } = "Regular";
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public Color Color { get; init; } = Color.White;
    public TextAlign Align { get; init; }

    /// <summary>Breaks lines that are wider than the given width.</summary>
    public bool Wrap { get; init; } = true;

    /// <summary>Factor on the distance of the lines.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Width of the line around the letters; 0 for none.</summary>
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>Where the shadow lies, seen from the text; zero for none.</summary>
    public Vector2 Shadow { get; init; }
    public Color ShadowColor { get; init; } = new(0, 0, 0, 0.4f);

    /// <summary>Reads tags for colour, size, bold and italic; off for text that a player writes.</summary>
    public bool Tags { get; init; } = true;
}
