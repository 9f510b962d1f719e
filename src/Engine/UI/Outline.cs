namespace Varnok.Engine;

/// <summary>A line around the picture or text on the same object.</summary>
public sealed class Outline : Component
{
    public Color Color { get; set; } = Theme.Ink;
    public float Width { get; set; } = 3;

    protected internal override void OnEnable()
    {
        if (GetComponent<Graphic>() is { } graphic) graphic.Outline = this;
    }

    protected internal override void OnDisable()
    {
        if (GetComponent<Graphic>() is { } graphic && graphic.Outline == this) graphic.Outline = null;
    }
}
