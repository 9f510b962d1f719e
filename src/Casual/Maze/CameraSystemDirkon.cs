using System.Numerics;
using Varnok.Engine;

namespace Varnok.DIRKON;

/// <summary>Carries the camera, which lies below it and moves back until the whole maze is in the window.</summary>
public class CameraSystemDirkon : VelmoreBase
{
    /// <summary>Shares of the window, across and upwards, that the maze may fill: the rest belongs to the interface.</summary>
    public Vector2 room = new(0.94f, 0.6f);

    /// <summary>How much higher than the middle the maze lies, as a share of the window: the larger buttons are below it.</summary>
    public float lift = 0.05f;

    /// <summary>How far a ball that meets a wall shakes the picture.</summary>
    public float shake = 0.09f;

    private const float ShakeTime = 0.16f;

    private Camera? _camera;
    private Vector2 _extent;
    private Vector2 _window;
    private Vector3 _push;
    private float _pushed = ShakeTime;

    public void SetPosition(Vector3 position) => Transform.Position = position;

    /// <summary>Shows a maze of so many cells, and the walls around it.</summary>
    public void Fit(Vector2 extent)
    {
        _extent = extent + new Vector2(2);
        _window = default;
    }

    /// <summary>Something heavy has met a wall.</summary>
    public void Push(Vector3 way) => (_push, _pushed) = (way, 0);

    protected override void OnStart() => _camera = Object.GetComponentInChildren<Camera>();

    protected override void OnFrame()
    {
        if (_camera == null || _extent == default) return;
        if (_pushed >= ShakeTime && _window == World.Renderer.Size) return;
        _window = World.Renderer.Size;
        _pushed += World.Time.Delta;
        var left = Math.Max(0, 1 - (_pushed / ShakeTime));
        var distance = Distance(_camera);
        var up = Vector3.Transform(Vector3.UnitY, _camera.Transform.Rotation) * (2 * lift * distance * MathF.Tan(_camera.FieldOfView / 2 * Angles.ToRadians));
        _camera.Transform.Position = Transform.Position - up - (_camera.Transform.Forward * distance) + (_push * (shake * left * MathF.Sin(_pushed * 60)));
    }

    /// <summary>From so far away the camera sees all four corners inside its room.</summary>
    private float Distance(Camera camera)
    {
        var high = MathF.Tan(camera.FieldOfView / 2 * Angles.ToRadians);
        var wide = high * _window.X / _window.Y * room.X;
        high *= room.Y;
        var turn = Quaternion.Inverse(camera.Transform.Rotation);
        var distance = 0f;
        foreach (var (x, z) in new[] { (-1, -1), (-1, 1), (1, -1), (1, 1) })
        {
            var corner = Vector3.Transform(new Vector3(x * _extent.X / 2, 1, z * _extent.Y / 2), turn);
            distance = Math.Max(distance, Math.Max(MathF.Abs(corner.X) / wide, MathF.Abs(corner.Y) / high) - corner.Z);
        }

        return distance;
    }
}
