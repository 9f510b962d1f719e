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

    private readonly SteadyParameters<Vector3, float> _movement = new();

    private float _currentSpeed;
    private Body? _rigidbody;
    private Routine? _jumpRoutine;
    private AnimationState _state;
    private Routine? _shootRoutine;
    private bool _jump;
    private Vector3 _axis;
    private bool _crouch;
    private bool _isFiring;

    public override string Description
    {
        get => $"[AnimatorHangler] {Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>Who stands in the lobby has none yet: he gets it when he leaves for a battle.</summary>
    private Body? Rigidbody => _rigidbody ??= GetComponent<Body>();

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
                if (parameters.TryGetAxis(Axis.Vertical, out var ahead)) _axis.Z = ahead;
                if (parameters.TryGetAxis(Axis.Horizontal, out var aside)) _axis.X = aside;
                break;
            case Message.WeaponUsed:
                StopRoutine(_shootRoutine);
                _shootRoutine = StartRoutine(Shoot());
                break;
            case Message.Hit:
                Request(AnimationType.Hit);
                break;
            case Message.Destroy:
                _isFiring = false;
                Request(AnimationType.Death);
                break;
            case Message.Respawn when _crouch:
                Press(ButtonKey.Sit, ButtonMode.Down);
                break;
            case Message.AnimationRequest:
                Event(message, parameters);
                break;
            case Message.SpeedChanged:
                _currentSpeed = (float)parameters.Get<SpeedState>();
                break;
        }
    }

    protected override void OnStart()
    {
        if (jumpMask == 0) jumpMask = World.Layers.Mask("Default", "Terrain");
    }

    protected override void OnPhysics()
    {
        // Who sprints turns to where he goes, unless he fires.
        var way = _currentSpeed == (float)SpeedState.Sprint && !_isFiring ? Vector3.UnitZ * _axis.Length() : _axis;
        Event(Message.Movement, _movement.With(way, Math.Clamp(_axis.Length(), 0, 1) * _currentSpeed));
        // Who is moved by nobody, like the dead, would fall faster with each step, and through the ground.
        if (!_jump && Rigidbody?.Velocity.Y > -FastestFall && GroundDistance() is not <= Touching) Rigidbody.AddForce(-Vector3.UnitY * jumpForce * 1.2f, jumpMode);
    }

    protected override void OnDisable()
    {
        // Whoever gets into a vehicle in mid-jump stands when he gets out.
        if (_jumpRoutine != null) Request(AnimationType.Jump, -1);
        (_jump, _jumpRoutine, _shootRoutine) = (false, null, null);
    }

    private void Press(ButtonKey key, ButtonMode mode)
    {
        switch (key, mode)
        {
            case (ButtonKey.Jump, ButtonMode.Down) when _jumpRoutine == null:
                _jumpRoutine = StartRoutine(Jump());
                break;
            case (ButtonKey.Sit, ButtonMode.Down):
                _crouch = !_crouch;
                Request(AnimationType.Crouch, _crouch);
                break;
            case (ButtonKey.Tab, ButtonMode.Down):
                _state = _state == AnimationState.Normal ? AnimationState.Guard : AnimationState.Normal;
                Request(AnimationType.State, (int)_state);
                break;
            case (ButtonKey.Fire1, _):
                _isFiring = mode != ButtonMode.Up;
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
        _jump = true;
        var start = Transform.Position.Y;
        var (last, rises) = (start, true);
        for (var risen = 0f; rises && risen < LongestRise && Transform.Position.Y - start < jumpHeight; risen += Physics.StepSeconds)
        {
            Rigidbody?.AddForce(Vector3.UnitY * jumpForce, jumpMode);
            yield return PhysicsStep.Wait;
            // Under a ceiling the push would never end.
            rises = Transform.Position.Y > last;
            last = Transform.Position.Y;
        }

        Request(AnimationType.Jump, 1);
        _jump = false;
        while (GroundDistance() is not <= Standing) yield return PhysicsStep.Wait;
        Request(AnimationType.Jump, 2);
        yield return new WaitSeconds(0.05f);
        Request(AnimationType.Jump, -1);
        _jumpRoutine = null;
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
