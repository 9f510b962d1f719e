namespace Varnok;

/// <summary>How a view from above shows the world.</summary>
public enum CameraMode
{
    Perspective = 0,
    Ortographic90 = 1,
    Ortographic45 = 2,
}
