using Varnok.Engine;

namespace Varnok;

/// <summary>Narrows a view when a zoom is asked for, and opens it again.</summary>
public class CameraZoom : VelmoreBase, ICameraEffecter, ISubscriber
{
    private const float Speed = 12;

    public Camera? camera;

    /// <summary>The field of view in degrees, from the nearest to the usual one.</summary>
    public Clamper zoomFOV = new(20, 60, 60);

    public bool InZoom { get; private set; }

    public Clamper ZoomFOV => zoomFOV;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Zoom) InZoom = parameters.Get<bool>();
        else if (message == Message.Destroy) InZoom = false;
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnFrame()
    {
        var goal = InZoom ? zoomFOV.min : zoomFOV.max;
        zoomFOV.current += (goal - zoomFOV.current) * Math.Clamp(Speed * World.Time.Delta, 0, 1);
        camera?.FieldOfView = zoomFOV.current;
    }
}
