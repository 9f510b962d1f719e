using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A piece of cut paper that stands on its feet: it squashes, leans and turns round there.</summary>
public class Figure : VelmoreBase
{
    /// <summary>Of the whole picture, in units of the world.</summary>
    public float height = 1.35f;

    /// <summary>How much of the picture lies below the feet.</summary>
    public float below = 0.04f;

    public Sprite? picture;

    private const float Stiffness = 260;
    private const float Damping = 16;

    private PictureRenderer? _renderer;
    private SceneObject? _pivot;
    private float _squash = 1;
    private float _speed;

    /// <summary>Looks to the left.</summary>
    public bool IsMirrored { get; set; }

    /// <summary>Height at which it comes to rest, as a share of its own: a crouch.</summary>
    public float Rest { get; set; } = 1;

    /// <summary>Degrees to the left.</summary>
    public float Lean { get; set; }

    /// <summary>How far the feet are pressed into the ground.</summary>
    public float Sink { get; set; }

    public float Size { get; set; } = 1;

    public Color Color
    {
        get => _renderer?.Color ?? Color.White;
        set => _renderer?.Color = value;
    }

    public void Show(Sprite? sprite)
    {
        picture = sprite;
        if (_renderer == null || sprite == null) return;
        _renderer.Sprite = sprite;
        _renderer.Size = height * Math.Max(1, sprite.Size.X / sprite.Size.Y);
        _renderer.Transform.LocalPosition = new Vector3(0, height * (0.5f - below), 0);
    }

    /// <summary>Bounces: below 0 it is pressed together first, above 0 it stretches.</summary>
    public void Squash(float speed) => _speed += speed;

    protected override void OnCreate()
    {
        _pivot = new SceneObject("paper", Object);
        _renderer = new SceneObject("picture", _pivot).AddComponent<PictureRenderer>(static picture => picture.Facing = Facing.Object);
        Show(picture);
    }

    protected override void OnFrame()
    {
        var time = Math.Min(World.Time.Delta, 1 / 30f);
        _speed += (((Rest - _squash) * Stiffness) - (_speed * Damping)) * time;
        _squash = Math.Clamp(_squash + (_speed * time), 0.4f, 1.6f);
        // What is pressed together grows wider.
        var wide = 1 + ((1 - _squash) * 0.6f);
        _pivot!.Transform.LocalScale = new Vector3(IsMirrored ? -wide : wide, _squash, 1) * new Vector3(Size, Size, 1);
        _pivot.Transform.LocalPosition = new Vector3(0, -Sink, 0);
        _pivot.Transform.LocalEuler = new Vector3(0, 0, Lean);
    }
}
