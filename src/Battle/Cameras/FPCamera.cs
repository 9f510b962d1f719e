using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Looks about from where it stands, and holds the mouse pointer meanwhile.</summary>
public class FPCamera : CameraBehaviour
{
    private const float SteepestLook = 85;

    /// <summary>Degrees a second for each unit of the look axes, to the sides and up.</summary>
    public Vector2 sensitive = new(10, 5);

    private Vector3 _localEuler;
    private Vector2 _axis;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Axis) return;
        // The map tells movements for a sixtieth of a second, the other form those of the frame.
        var frames = parameters.Get<Dictionary<int, float>>() != null ? 1 : World.Time.Delta * 60;
        if (frames <= 0) return;
        if (parameters.TryGetAxis(Axis.Mouse_X, out var right)) _axis.X = right / frames;
        if (parameters.TryGetAxis(Axis.Mouse_Y, out var up)) _axis.Y = up / frames;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (transform == null) return;
        World.Window.Cursor = CursorMode.Locked;
        var (pitch, yaw) = (transform.LocalEuler.X, transform.LocalEuler.Y);
        _localEuler = new Vector3(pitch > 180 ? pitch - 360 : pitch, yaw, 0);
    }

    protected override void OnFrame()
    {
        if (transform == null) return;
        var way = sensitive * _axis * World.Time.Delta;
        _localEuler = new Vector3(Math.Clamp(_localEuler.X - way.Y, -SteepestLook, SteepestLook), _localEuler.Y + way.X, 0);
        transform.LocalEuler = _localEuler;
    }
}
