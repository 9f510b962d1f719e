namespace Varnok.Engine;

public enum MeshShape
{
    Box,
    Sphere,
    Cylinder,
}

/// <summary>Shows a simple body, one unit across, where its object stands.</summary>
public sealed class MeshRenderer : StageBody
{
    public MeshShape Shape { get; set; }

    internal override Model Shown => World.Models.Get(Shape);
}
