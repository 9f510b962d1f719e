/*
 * Splits the walk in two: OnFrame reads the mouse and the jump button and places the camera,
 * OnPhysics moves the controller. They share the look, whose X is the heading that the keys steer
 * by, and the rise, which carries a jump from the frame to the physics step.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Lets somebody try the playground on foot: walks by the keys, jumps, and turns the camera with the mouse.</summary>
public sealed class Stroller : Component
{
    private const float Pace = 4;
    private const float Leap = 5;

    private CharacterController _feet = null!;
    private float _rise;
    /// <summary>
    /// X is the turn to the side, Y the tilt of the camera, both in degrees.
    /// </summary>
    private Vector2 _look = new(0, 16);

    public Transform? Camera { get; set; }
    public Animator? Look { get; set; }
    public bool LocksCursor { get; set; } = true;

    protected override void OnStart()
    {
        _feet = GetComponent<CharacterController>()!;
        if (LocksCursor) World.Window.Cursor = CursorMode.Locked;
    }

    protected override void OnFrame()
    {
        var input = World.Input;
        if (input.ButtonPressed("Cancel")) World.Window.Cursor = CursorMode.Free;
        if (input.ButtonPressed("Fire2") && LocksCursor) World.Window.Cursor = CursorMode.Locked;
        _look += new Vector2(input.Axis("Mouse_X"), -input.Axis("Mouse_Y")) * 3;
        _look.Y = Math.Clamp(_look.Y, -10, 70);
        if (input.ButtonPressed("Jump") && _feet.IsGrounded) _rise = Leap;
        // A camera is optional: walking and jumping work without it, so the jump is read before
        // this line.
        if (Camera == null) return;
        Camera.LocalEuler = new Vector3(_look.Y, _look.X, 0);
        // Forward follows from the angles set just above, so the order matters. The camera stands
        // 6 behind a point 1.6 above the walker's place.
        Camera.Position = Transform.Position + new Vector3(0, 1.6f, 0) - (Camera.Forward * 6);
    }

    protected override void OnPhysics()
    {
        var input = World.Input;
        var way = new Vector3(input.Axis("Horizontal"), 0, input.Axis("Vertical"));
        // Two keys at once would give a length of 1.41 and a faster walk; shorter ways, as from a
        // stick pushed halfway, stay as they are.
        if (way.Length() > 1) way = Vector3.Normalize(way);
        way = Vector3.Transform(way, Angles.FromEuler(new Vector3(0, _look.X, 0))) * (input.ButtonHeld("Sprint") ? Pace * 1.6f : Pace);
        _feet.SimpleMove(way);
        if (_rise > 0) _feet.Move(new Vector3(0, _rise * World.Time.Delta, 0));
        // The upward push lasts until the controller reports no more upward speed.
        if (_rise > 0 && _feet.Velocity.Y <= 0) _rise = 0;
        Look?.SetFloat("Speed_f", way.Length());
        // Each physics step covers a fifth of the remaining turn. Standing still keeps the last
        // direction, as a way of no length has none.
        if (way.LengthSquared() > 0.1f) Look!.Transform.LocalRotation = Quaternion.Slerp(Look.Transform.LocalRotation, Angles.LookAlong(way), 0.2f);
    }
}
