using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Shows the whole field in every window, and shakes.</summary>
public class SnowCamera : Component
{
    /// <summary>What must be in the picture, around the object's place.</summary>
    public Vector2 field = new(18, 10);

    /// <summary>The same for windows that are higher than wide.</summary>
    public Vector2 uprightField;

    /// <summary>The middle of <see cref="uprightField"/>.</summary>
    public Vector3 uprightMiddle;

    /// <summary>By so much an upright view is lower between levels, when buttons stand before the snow.</summary>
    public float uprightRest;

    /// <summary>Lies behind the field, however far away the camera is.</summary>
    public Fog? fog;

    /// <summary>In so many seconds the view rises to the clouds when a level begins, and sinks when it ends.</summary>
    private const float RiseTime = 0.8f;

    private const float FogBehind = 20;
    private const float FogDepth = 50;

    private Camera? _camera;
    private Vector3 _middle;
    private float _shake;
    private float _risen;

    /// <summary>The upper right corner of what is seen of the field.</summary>
    public Vector2 Corner { get; private set; }

    /// <summary>How much of the field is seen from its lower to its upper edge.</summary>
    public float Height { get; private set; }

    public static bool IsUpright(World world) => world.Renderer.Size is var window && window.X < window.Y;

    public void Shake(float strength) => _shake = Math.Max(_shake, strength);

    public bool Sees(Vector3 place) => _camera?.ToViewport(place) is not { X: < 0 or > 1 } and not { Y: < 0 or > 1 };

    protected override void OnCreate()
    {
        _camera = GetComponent<Camera>();
        _middle = Transform.Position;
    }

    protected override void OnFrame()
    {
        if (_camera == null) return;
        _shake = Math.Max(0, _shake - (World.Time.Delta * 2));
        var window = World.Renderer.Size;
        var isPlaying = ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager) is { IsRunning: true };
        _risen = Math.Clamp(_risen + (World.Time.Delta / (isPlaying ? RiseTime : -RiseTime)), 0, 1);
        var rest = uprightRest * (1 - (_risen * _risen * (3 - (2 * _risen))));
        var (shown, middle) = IsUpright(World) ? (uprightField, uprightMiddle - new Vector3(0, rest, 0)) : (field, _middle);
        var high = Math.Max(shown.Y, shown.X * window.Y / window.X);
        (Height, Corner) = (high, new Vector2(middle.X + (high * window.X / window.Y / 2), middle.Y + (high / 2)));
        var distance = high / 2 / MathF.Tan(_camera.FieldOfView / 2 * Angles.ToRadians);
        fog?.Start = distance + FogBehind;
        fog?.End = distance + FogBehind + FogDepth;
        var time = (float)World.Time.Now;
        var shake = _shake * _shake * new Vector3(MathF.Sin(time * 71), MathF.Sin(time * 57), 0);
        Transform.Position = middle - (Transform.Forward * distance) + shake;
    }
}
