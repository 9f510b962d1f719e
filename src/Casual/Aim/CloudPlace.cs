using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Where a cloud stops. In an upright window the sky is narrow and high, and the place another one.</summary>
public class CloudPlace : Component
{
    public Vector3 upright;

    private Vector3 _wide;

    protected override void OnCreate() => _wide = Transform.LocalPosition;

    protected override void OnFrame() => Transform.LocalPosition = SnowCamera.IsUpright(World) ? upright : _wide;
}
