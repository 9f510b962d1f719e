using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Walks, runs and sprints somebody who is seen from behind. He always looks where the camera aims, and his axes are those of
/// his own body; only a sprint turns him to where he goes.
/// </summary>
public class SimpleController : SenderComponent, IUnitController
{
    private const float Forward = 0.1f;
    private const float BackwardsShare = 0.8f;

    /// <summary>Who crouches is no faster than this share of a run.</summary>
    private const float CrouchedShare = 0.5f;

    private const int FramesBetweenThoughts = 5;

    private Vector3 axis;
    private SettingsContainer? settingsContainer;
    private Body? rigidbody;
    private ISender? mainCamera;
    private IAnimatorHandler? animationHandler;
    private Quaternion aimedRotation = Quaternion.Identity;
    private Quaternion requiredRotation = Quaternion.Identity;
    private float speed;
    private SpeedState currentState;
    private SpeedState lastState = SpeedState.Run;
    private bool sprinted;
    private bool isCrouched;
    private bool isMine;
    private bool isStarted;
    private IAI? ai;
    private int frame;

    public override string Description
    {
        get => $"[SimpleController] {Object.Name}";
        set => Object.Name = value;
    }

    public float Speed
    {
        get => speed;
        set => speed = value;
    }

    public IAI? AI
    {
        get => ai;
        set
        {
            (ai as ISender)?.RemoveSubscriber(this);
            ai = value;
            if (isStarted) Obey();
        }
    }

    public bool AIEnabled { get; set; } = true;

    public int Team { get; set; }

    public string Name => Object.Name;

    public IWeaponSwitcher? WeaponSwitcher => GetComponent<IWeaponSwitcher>();

    public ISettingsContainer SettingsContainer => settingsContainer ??= Object.GetOrAdd<SettingsContainer>();

    /// <summary>The player's own unit is the game's present one; another listens to what comes from elsewhere.</summary>
    public bool IsMine
    {
        get => isMine;
        set
        {
            isMine = value;
            if (Object.ActiveInHierarchy) Belong();
        }
    }

    public SpeedState CurrentState
    {
        get => currentState;
        set
        {
            if (currentState == value) return;
            currentState = value;
            Event(Message.SpeedChanged, value, speed);
            speed = GetSpeed();
        }
    }

    /// <summary>What the unit's row says for the present state.</summary>
    public float GetSpeed()
    {
        var row = SettingsContainer.GetSetting(SettingName.Speed);
        return currentState switch
        {
            SpeedState.Walk => row.min,
            SpeedState.Run => row.current,
            SpeedState.Sprint => row.max,
            _ => 0,
        };
    }

    public void SetAxis(float x, float z) => (axis.X, axis.Z) = (x, z);

    public void SetDirection(Vector3 way)
    {
        var own = Vector3.Transform(way, Quaternion.Inverse(Transform.Rotation));
        SetAxis(own.X, own.Z);
    }

    public void AddSubscriberToWeapons(ISubscriber subscriber) { }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Destroy:
                Die();
                break;
            case Message.Respawn:
                Rise();
                break;
            case Message.Button when Enabled:
                Event(message, parameters);
                Press(parameters.Get<ButtonKey>(), parameters.Get<ButtonMode>());
                break;
            case Message.Axis when Enabled:
                Event(message, parameters);
                if (parameters.TryGetAxis(Axis.Horizontal, out var aside)) axis.X = aside;
                if (parameters.TryGetAxis(Axis.Vertical, out var ahead)) Advance(ahead);
                break;
            case Message.AnimationRequest when parameters.Get<AnimationType>() == AnimationType.Crouch:
                isCrouched = parameters.Get<bool>();
                break;
            case Message.Aiming:
                var direction = parameters.Get<Ray>().Direction with { Y = 0 };
                if (direction.LengthSquared() > 1e-6f) aimedRotation = requiredRotation = Angles.LookAlong(direction);
                break;
        }
    }

    protected override void OnStart()
    {
        isStarted = true;
        aimedRotation = requiredRotation = Transform.Rotation;
        rigidbody = GetComponent<Body>();
        settingsContainer = GetComponent<SettingsContainer>();
        animationHandler = GetComponent<IAnimatorHandler>();
        if (animationHandler != null)
        {
            animationHandler.SetSender(this);
            AddSubscriber(animationHandler);
            animationHandler.AddSubscriber(this);
        }

        Belong();
        CurrentState = SpeedState.Run;
        Obey();
    }

    protected override void OnFrame()
    {
        if (ai != null && AIEnabled && ++frame % FramesBetweenThoughts == 0) ai.OnTick();
    }

    protected override void OnPhysics()
    {
        if (isMine) Watch(ExtensionsBase.Instance<ISender>(StaticType.MainCamera));
        if (rigidbody == null) return;
        var way = Vector3.Zero;
        if (axis is not { X: 0, Z: 0 })
        {
            way = Vector3.Normalize(axis);
            if (currentState == SpeedState.Sprint)
            {
                requiredRotation = aimedRotation * Angles.LookAlong(way);
                way = Vector3.UnitZ;
            }
            else
            {
                requiredRotation = aimedRotation;
            }

            way = Vector3.Transform(way, Transform.Rotation);
        }

        var pace = isCrouched ? MathF.Min(speed, SettingsContainer.GetSetting(SettingName.Speed).current * CrouchedShare) : speed;
        rigidbody.Velocity = way * (axis.Z < 0 ? pace * BackwardsShare : pace);
        rigidbody.MoveRotation(requiredRotation);
    }

    protected override void OnDestroy()
    {
        ExtensionsBase.RemoveSubscriber(StaticType.Input, this);
        animationHandler?.RemoveSubscriber(this);
        GameManager?.RemoveController(this);
        Watch(null);
        (ai as ISender)?.RemoveSubscriber(this);
        ai?.OnDestroy();
        ai = null;
    }

    /// <summary>The brain tells its pace once, as a key that switches it.</summary>
    private void Obey()
    {
        (ai as ISender)?.AddSubscriber(this);
        ai?.OnStart();
    }

    private void Press(ButtonKey key, ButtonMode mode)
    {
        switch (key, mode)
        {
            case (ButtonKey.Walk, ButtonMode.Down) when currentState != SpeedState.Sprint:
                CurrentState = currentState == SpeedState.Walk ? SpeedState.Run : SpeedState.Walk;
                break;
            case (ButtonKey.Sprint, ButtonMode.Down):
                sprinted = true;
                lastState = currentState;
                if (axis.Z > Forward) CurrentState = SpeedState.Sprint;
                break;
            case (ButtonKey.Sprint, ButtonMode.Up) when sprinted:
                sprinted = false;
                CurrentState = lastState;
                break;
        }
    }

    private void Advance(float ahead)
    {
        axis.Z = ahead;
        if (ahead < Forward && currentState == SpeedState.Sprint) CurrentState = lastState;
        else if (ahead >= Forward && sprinted) CurrentState = SpeedState.Sprint;
    }

    /// <summary>The dead neither go on nor shoot.</summary>
    private void Die()
    {
        axis = Vector3.Zero;
        if (sprinted) Press(ButtonKey.Sprint, ButtonMode.Up);
        rigidbody?.Velocity = Vector3.Zero;
        ListenWithWeapon(false);
        Enabled = false;
    }

    private void Rise()
    {
        Enabled = true;
        if (rigidbody != null) (rigidbody.Velocity, rigidbody.AngularVelocity) = (Vector3.Zero, Vector3.Zero);
        if (isMine) ListenWithWeapon(true);
    }

    private void ListenWithWeapon(bool value)
    {
        if (WeaponSwitcher?.CurrentWeapon is not ISubscriber weapon) return;
        if (value) ExtensionsBase.AddSubscriber(StaticType.Input, weapon);
        else ExtensionsBase.RemoveSubscriber(StaticType.Input, weapon);
    }

    private void Belong()
    {
        if (!isMine) GetComponent<ISync>()?.AddSubscriber(this);
        else if (GameManager is { } manager && manager.Current != this) manager.SetCurrent(this);
        if (!isStarted) return;
        if (isMine) ExtensionsBase.AddSubscriber(StaticType.Input, this);
        else ExtensionsBase.RemoveSubscriber(StaticType.Input, this);
        Watch(isMine ? ExtensionsBase.Instance<ISender>(StaticType.MainCamera) : null);
    }

    /// <summary>Follows the aim of the camera that is the main one now.</summary>
    private void Watch(ISender? camera)
    {
        if (camera == mainCamera) return;
        mainCamera?.RemoveSubscriber(this);
        mainCamera = camera;
        mainCamera?.AddSubscriber(this);
    }
}
