using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Gives its camera another place while the window is higher than wide.</summary>
public class UprightEye : Component
{
    /// <summary>The place then, in its parent.</summary>
    public Vector3 upright;

    private Vector3 _usual;

    protected override void OnCreate() => _usual = Transform.LocalPosition;

    protected override void OnFrame() => Transform.LocalPosition = World.Renderer.Size.X < World.Renderer.Size.Y ? upright : _usual;
}
