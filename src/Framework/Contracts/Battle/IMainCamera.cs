using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The camera that shows the world.</summary>
public interface IMainCamera
{
    /// <summary>A view that can be zoomed, where there is one.</summary>
    ICameraEffecter? Effecter { get; }

    Camera Camera { get; }
    Transform Transform { get; }

    /// <summary>The point at which the view aims; exactly zero when it hits nothing.</summary>
    Vector3 PointFromCamera { get; }

    /// <summary>What the camera follows.</summary>
    void SetTarget(Transform? target);
}

/// <summary>A view that can be zoomed.</summary>
public interface ICameraEffecter
{
    bool InZoom { get; }
    Clamper ZoomFOV { get; }
}
