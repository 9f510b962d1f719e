/*
 * Receives a unit's messages, or direct calls to Move and Aim, and forwards them to the one
 * IAnimatorLogic chosen by logicType. Order matters: OnCreate builds the logic and finds handler
 * and body, then OnStart subscribes to the handler and binds the logic to animator, root, turning
 * speed and controller. Movement, aiming, death and respawn have messages of their own; finer
 * requests come wrapped in AnimationRequest and are unpacked by Answer.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Shows what a unit does: takes requests as messages and as calls, and hands them to the logic that knows the parameters of
/// the character's controller.
/// </summary>
public class AnimatorSystemBase : VelmoreBase, ISubscriber
{
    public Animator? animator;
    public ClipPlayer? animation;
    public Transform? root;
    public Transform? aimingPoint;
    public float angularSpd = 2;
    public AnimatorLogicType logicType = AnimatorLogicType.RifleLocomotion;

    private StageBody? _renderer;
    private IAnimatorHandler? _animatorHandler;
    private IAnimatorLogic? _animatorLogic;
    private Vector3 _point;
    /// <summary>
    /// Set in OnStart. Before that a changed LogicType only builds the logic, and OnStart binds it.
    /// </summary>
    private bool _isStarted;

    public PController? PController { get; set; }

    public Animator? Animator => animator ??= Object.GetComponentInChildren<Animator>();

    public Transform Root => root ??= Transform;

    public Transform AimingPoint => aimingPoint ??= Root;

    /// <summary>A new type takes effect at once, also while the character is shown already.</summary>
    public AnimatorLogicType LogicType
    {
        get => logicType;
        set
        {
            logicType = value;
            Init();
            if (_isStarted) Bind();
        }
    }

    /// <summary>The last point at which the character was to aim.</summary>
    public Vector3 Point => _point;

    /// <summary>
    /// Builds the logic but does not bind it: the new one gets its animator when Bind runs. A type
    /// without a case keeps the logic there was, which is null if none was built.
    /// </summary>
    public void Init()
    {
        _animatorHandler = GetComponent<IAnimatorHandler>();
        root ??= Transform;
        _animatorLogic = logicType switch
        {
            AnimatorLogicType.RifleLocomotion => new AnimatorLocomotion(),
            AnimatorLogicType.SquadSoldiers => new AnimatorSquadSoldiers(),
            AnimatorLogicType.SingleSpeed => new AnimatorSingleSpeed(),
            AnimatorLogicType.Animation => new AnimatorAnimation(),
            _ => _animatorLogic,
        };
    }

    /// <summary>
    /// The controller reaches the present logic and is not stored in PController, so a logic built
    /// later does not get it from here.
    /// </summary>
    public void InitSimple(PController pController) => _animatorLogic?.Init(pController);

    public void Move(Vector3 direction, float speed) => _animatorLogic?.Move(direction, speed);

    /// <summary>Nobody sees how somebody off the screen aims.</summary>
    public void Aim(Vector3 point)
    {
        // Kept even when the logic is skipped, so Point stays up to date off the screen.
        _point = point;
        // The pattern also holds for null, so a character without a StageBody is aimed as if it
        // were seen.
        if (_renderer is not { IsSeen: false }) _animatorLogic?.Aim(point);
    }

    /// <summary>Clips call it with each step, for whoever wants to make it heard.</summary>
    public void PlayFootStepAudio() { }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.WeaponUsed:
                _animatorLogic?.SetWeapon(1);
                break;
            case Message.Destroy:
                Death();
                break;
            case Message.Movement:
                Move(parameters.Get<Vector3>(), parameters.Get<float>());
                break;
            case Message.Aiming:
                Aim(parameters.Get<Vector3>());
                break;
            case Message.Respawn:
                Respawn();
                break;
            case Message.AnimationRequest:
                Answer(parameters);
                break;
        }
    }

    protected override void OnCreate()
    {
        Init();
        // Inactive children are searched too, so a body that is hidden at creation is found.
        _renderer = Object.GetComponentInChildren<StageBody>(includeInactive: true);
    }

    protected override void OnStart()
    {
        _isStarted = true;
        // Relies on the handler that Init looked up in OnCreate. Without one, messages and calls
        // from elsewhere still work.
        _animatorHandler?.AddSubscriber(this);
        Bind();
        if (animation != null) VelmoreBase.AnimationController?.AddAnimation(animation);
    }

    protected override void OnDestroy()
    {
        // This has to be the player that OnStart added, so the field must not be replaced in
        // between.
        if (animation != null) VelmoreBase.AnimationController?.RemoveAnimation(animation);
    }

    /// <summary>
    /// The logics fetch their share of this list by type, such as Get&lt;float&gt;() for
    /// angularSpd, so a second float here could be taken in its place.
    /// </summary>
    private void Bind() => _animatorLogic?.Init(this, [Animator, Root, angularSpd, PController, animation]);

    /// <summary>
    /// Kind and value share one array and are told apart by type: a Crouch request from
    /// AnimatorHandler carries an AnimationType and a bool. A kind without a case is ignored.
    /// </summary>
    private void Answer(object?[] parameters)
    {
        switch (parameters.Get<AnimationType>())
        {
            case AnimationType.Aiming:
                Aim(parameters.Get<Vector3>());
                break;
            case AnimationType.Reload:
                _animatorLogic?.Reload(parameters.Get<bool>());
                break;
            case AnimationType.Crouch:
                _animatorLogic?.Crouch(parameters.Get<bool>());
                break;
            case AnimationType.Grenade:
                _animatorLogic?.Grenade(parameters.Int());
                break;
            case AnimationType.Death:
                Death();
                break;
            case AnimationType.Hit:
                _animatorLogic?.Hit();
                break;
            case AnimationType.Jump:
                _animatorLogic?.Jump(parameters.Int());
                break;
            case AnimationType.Respawn:
                Respawn();
                break;
            case AnimationType.State:
                _animatorLogic?.State(parameters.Int());
                break;
            case AnimationType.Shoot:
                _animatorLogic?.Shoot(parameters.Int());
                break;
            case AnimationType.Climb:
                _animatorLogic?.Climb(parameters.Get<bool>(), parameters.Get<float>());
                break;
        }
    }

    /// <summary>
    /// Reached by Message.Destroy as well as by a Death request.
    /// </summary>
    private void Death()
    {
        Log.Info($"{Object.Name} Death", this);
        _animatorLogic?.Death();
    }

    private void Respawn()
    {
        Log.Info($"{Object.Name} Respawn", this);
        _animatorLogic?.Respawn();
    }
}
