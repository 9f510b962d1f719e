using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Turns what a unit of this device does (keys, axes, shots, hits) into requests to its animator, and makes it jump and
/// come down again.
/// </summary>
public class AnimatorHandler : SenderComponent, IAnimatorHandler
{
    private const float RayStart = 1;
    private const float RayLength = 5;

    /// <summary>Who is no farther from the ground than this, measured from the ray's start, stands on it.</summary>
    private const float Standing = 1.2f;

    /// <summary>Whose feet are nearer to the ground is not pressed down any more.</summary>
    private const float Touching = 1.03f;

    private const float FastestFall = 4;

    /// <summary>Nobody rises longer than this, whatever is above him.</summary>
    private const float LongestRise = 1;

    public LayerMask jumpMask;
    public float jumpForce = 250;
    public ForceKind jumpMode = ForceKind.Impulse;
    public float jumpHeight = 1.5f;

    private float currentSpeed;
    private Body? rigidbody;
    private Routine? jumpRoutine;
    private AnimationState state;
    private Routine? shootRoutine;
    private bool jump;
    private Vector3 axis;
    private bool crouch;

    public override string Description
    {
        get => $"[AnimatorHangler] {Object.Name}";
        set => Object.Name = value;
    }

    public virtual void SetSender(ISender sender) => sender.AddSubscriber(this);

    public virtual void SetPlayer(INetPlayer player) { }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            // Who sits in a vehicle is hidden, and the keys are the vehicle's.
            case Message.Button when Object.ActiveInHierarchy:
                Press(parameters.Get<ButtonKey>(), parameters.Get<ButtonMode>());
                break;
            case Message.Axis:
                if (parameters.TryGetAxis(Axis.Vertical, out var ahead)) axis.Z = ahead;
                if (parameters.TryGetAxis(Axis.Horizontal, out var aside)) axis.X = aside;
                break;
            case Message.WeaponUsed:
                StopRoutine(shootRoutine);
                shootRoutine = StartRoutine(Shoot());
                break;
            case Message.Hit:
                Request(AnimationType.Hit);
                break;
            case Message.Destroy:
                Request(AnimationType.Death);
                break;
            case Message.Respawn when crouch:
                Press(ButtonKey.Sit, ButtonMode.Down);
                break;
            case Message.AnimationRequest:
                Event(message, parameters);
                break;
            case Message.SpeedChanged:
                currentSpeed = (float)parameters.Get<SpeedState>();
                break;
        }
    }

    protected override void OnStart()
    {
        rigidbody = GetComponent<Body>();
        if (jumpMask == 0) jumpMask = World.Layers.Mask("Default", "Terrain");
    }

    protected override void OnPhysics()
    {
        // Who sprints turns to where he goes.
        var way = currentSpeed == (float)SpeedState.Sprint ? Vector3.UnitZ * axis.Length() : axis;
        Event(Message.Movement, way, Math.Clamp(axis.Length(), 0, 1) * currentSpeed);
        // Who is moved by nobody, like the dead, would fall faster with each step, and through the ground.
        if (!jump && rigidbody?.Velocity.Y > -FastestFall && GroundDistance() is not <= Touching) rigidbody.AddForce(-Vector3.UnitY * jumpForce * 1.2f, jumpMode);
    }

    protected override void OnDisable() => (jump, jumpRoutine, shootRoutine) = (false, null, null);

    private void Press(ButtonKey key, ButtonMode mode)
    {
        switch (key, mode)
        {
            case (ButtonKey.Jump, ButtonMode.Down) when jumpRoutine == null:
                jumpRoutine = StartRoutine(Jump());
                break;
            case (ButtonKey.Sit, ButtonMode.Down):
                crouch = !crouch;
                Request(AnimationType.Crouch, crouch);
                break;
            case (ButtonKey.Tab, ButtonMode.Down):
                state = state == AnimationState.Normal ? AnimationState.Guard : AnimationState.Normal;
                Request(AnimationType.State, (int)state);
                break;
            case (ButtonKey.Grenade, ButtonMode.Down):
                Request(AnimationType.Grenade, 1);
                break;
            case (ButtonKey.Grenade, ButtonMode.Up):
                Request(AnimationType.Grenade, 0);
                break;
        }
    }

    private IEnumerator Jump()
    {
        Request(AnimationType.Jump, 0);
        yield return null;
        jump = true;
        var start = Transform.Position.Y;
        var (last, rises) = (start, true);
        for (var risen = 0f; rises && risen < LongestRise && Transform.Position.Y - start < jumpHeight; risen += Physics.StepSeconds)
        {
            rigidbody?.AddForce(Vector3.UnitY * jumpForce, jumpMode);
            yield return PhysicsStep.Wait;
            // Under a ceiling the push would never end.
            rises = Transform.Position.Y > last;
            last = Transform.Position.Y;
        }

        Request(AnimationType.Jump, 1);
        jump = false;
        while (GroundDistance() is not <= Standing) yield return PhysicsStep.Wait;
        Request(AnimationType.Jump, 2);
        yield return new WaitSeconds(0.05f);
        Request(AnimationType.Jump, -1);
        jumpRoutine = null;
    }

    private IEnumerator Shoot()
    {
        Request(AnimationType.Shoot, 0);
        yield return EndOfFrame.Wait;
        Request(AnimationType.Shoot, 1);
        yield return EndOfFrame.Wait;
        Request(AnimationType.Shoot, 0);
    }

    /// <summary>From a unit above the feet to the ground; null where there is none near.</summary>
    private float? GroundDistance() =>
        World.Physics.Ray(Transform.Position + (Vector3.UnitY * RayStart), -Vector3.UnitY, out var hit, RayLength, jumpMask, triggers: false) ? hit.Distance : null;

    private void Request(AnimationType type, object? value = null)
    {
        if (value == null) Event(Message.AnimationRequest, type);
        else Event(Message.AnimationRequest, type, value);
    }
}
