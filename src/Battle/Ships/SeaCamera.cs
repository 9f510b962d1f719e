using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Follows a ship without turning with it, so that the keys always mean the same side of the world.</summary>
public class SeaCamera : CameraBehaviour
{
    private const float Softness = 2.5f;

    /// <summary>Seconds that the view looks ahead of the ship.</summary>
    private const float Lead = 0.55f;

    public Vector3 offset = new(0, 12, -20);

    private Transform? _target;
    private Body? _body;

    public override void SetTarget(Transform? target)
    {
        _target = target;
        _body = target?.Object.GetComponent<Body>();
        if (target != null) transform?.Position = target.Position + offset;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Choose) SetTarget(parameters.Get<Transform>());
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetTarget(GameManager?.CurrentTransform);
    }

    protected override void OnFrame()
    {
        if (_target is not { Object.IsDestroyed: false } || transform == null) return;
        var wanted = _target.Position + offset + ((_body?.Velocity ?? Vector3.Zero) * Lead);
        transform.Position = Vector3.Lerp(transform.Position, wanted, 1 - MathF.Exp(-Softness * World.Time.Delta));
    }
}
