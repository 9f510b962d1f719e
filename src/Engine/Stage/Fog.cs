namespace Varnok.Engine;

/// <summary>Lets what is far away fade into the colour of the sky above the horizon.</summary>
public sealed class Fog : Component
{
    public Color Color { get; set; } = new(0.78f, 0.9f, 0.98f);

    /// <summary>Where it begins, seen from the camera, and where nothing else is left.</summary>
    public float Start { get; set; } = 60;
    public float End { get; set; } = 300;

    protected internal override void OnEnable() => World.Stage.Fog = this;

    protected internal override void OnDisable()
    {
        if (World.Stage.Fog == this) World.Stage.Fog = null;
    }
}
