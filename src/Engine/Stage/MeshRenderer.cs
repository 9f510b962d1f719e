namespace Varnok.Engine;

public enum MeshShape
{
    Box,
    Sphere,
    Cylinder,
}

/// <summary>Shows a simple body, one unit across, where its object stands.</summary>
public sealed class MeshRenderer : Component
{
    public MeshShape Shape { get; set; }
    public Color Color { get; set; } = Color.White;

    protected internal override void OnEnable() => World.Stage.Add(this);

    protected internal override void OnDisable() => World.Stage.Remove(this);
}
