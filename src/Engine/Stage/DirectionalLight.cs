namespace Varnok.Engine;

/// <summary>The sun: shines everywhere along its object's forward direction.</summary>
public sealed class DirectionalLight : Component
{
    public Color Color { get; set; } = new(0.75f, 0.72f, 0.66f);

    /// <summary>Light that reaches also what the sun does not.</summary>
    public Color Ambient { get; set; } = new(0.36f, 0.38f, 0.44f);

    protected internal override void OnEnable() => World.Stage.Light = this;

    protected internal override void OnDisable()
    {
        if (World.Stage.Light == this) World.Stage.Light = null;
    }
}
