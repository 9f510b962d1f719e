/*
 * Keeps the latest values of two input axes and turns the part a share of the way towards them in
 * each frame. With both at zero it stays where it points.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Turns the part to where two axes of the input point.</summary>
public class AimingSystemManual : AimingSystemBase
{
    public Axis xAxis = Axis.Horizontal;
    public Axis yAxis = Axis.Vertical;

    private Vector3 _axisInput;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Axis) return;
        // An axis missing from the message keeps its last value; 1 on xAxis gives X = -1.
        if (parameters.TryGetAxis(xAxis, out var x)) _axisInput.X = -x;
        if (parameters.TryGetAxis(yAxis, out var y)) _axisInput.Z = -y;
    }

    protected override void OnStart() => Listen(StaticType.Input);

    protected override void OnFrame()
    {
        if (obj != null && _axisInput != Vector3.Zero) obj.Rotation = Quaternion.Slerp(obj.Rotation, Angles.LookAlong(_axisInput), Share);
    }
}
