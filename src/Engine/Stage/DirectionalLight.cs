namespace Varnok.Engine;

/// <summary>The sun: shines everywhere along its object's forward direction.</summary>
public sealed class DirectionalLight : Component
{
    /// <summary>What the sun makes of a colour.</summary>
    public Color Color { get; set; } = new(1.03f, 0.99f, 0.92f);

    /// <summary>What is left of a colour that the sun does not reach: a little less, and bluish.</summary>
    public Color Shade { get; set; } = new(0.67f, 0.67f, 0.79f);

    public bool CastsShadows { get; set; } = true;

    protected internal override void OnEnable() => World.Stage.Light = this;

    protected internal override void OnDisable()
    {
        if (World.Stage.Light == this) World.Stage.Light = null;
    }
}
