using System.Numerics;

namespace Varnok.Engine;

public enum Facing
{
    /// <summary>Always turned to the camera.</summary>
    Camera,

    /// <summary>Turned to the camera about the upward axis only.</summary>
    Upright,

    /// <summary>As its object is turned: seen along the object's front, x is right and y is up.</summary>
    Object,
}

/// <summary>A picture in the world: a sign, a mark on the ground, an icon over a head. The object's scale holds for it.</summary>
public sealed class PictureRenderer : Component, IStagePicture
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Length of the picture's longer side.</summary>
    public float Size { get; set; } = 1;

    public Facing Facing { get; set; }

    /// <summary>Adds light instead of covering.</summary>
    public bool Additive { get; set; }

    Vector3 IStagePicture.Middle => Transform.Position;

    void IStagePicture.Draw(StageQuads quads)
    {
        if (Sprite == null || Color.A <= 0) return;
        var (right, up) = AxesOf(Facing, Transform, quads);
        var half = Sprite.Size * (Size / MathF.Max(Sprite.Size.X, Sprite.Size.Y) / 2);
        quads.Quad(Sprite, Transform.Position, right * half.X, up * half.Y, Color, Additive);
    }

    protected internal override void OnEnable() => World.Stage.Add(this);

    protected internal override void OnDisable() => World.Stage.Remove(this);

    /// <summary>Where right and up lead for a picture, as long as the object's scale makes them.</summary>
    internal static (Vector3 Right, Vector3 Up) AxesOf(Facing facing, Transform place, StageQuads quads)
    {
        if (facing == Facing.Object) return (Vector3.TransformNormal(Vector3.UnitX, place.World), Vector3.TransformNormal(Vector3.UnitY, place.World));
        var scale = place.WorldScale;
        if (facing == Facing.Camera) return (quads.Right * scale.X, quads.Up * scale.Y);
        return (Vector3.Normalize(quads.Right with { Y = 0 }) * scale.X, Vector3.UnitY * scale.Y);
    }
}
