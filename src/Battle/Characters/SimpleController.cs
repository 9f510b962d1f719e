/*
 * Turns button, axis and aim messages into the velocity and rotation of a Body. Reaction stores
 * what arrives as the axes, the aimed rotation and the speed state, and OnPhysics reads these to
 * move the body. The player's own unit hears the input and the main camera, another hears its
 * ISync component, and a brain that is a sender is heard as well. IsMine and AI may be set before
 * OnStart, which then makes the subscriptions that had to wait. Destroy and Respawn switch the
 * component off and on.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Walks, runs and sprints somebody who is seen from behind. He always looks where the camera aims, and his axes are those of
/// his own body; only a sprint turns him to where he goes, unless he fires.
/// </summary>
public class SimpleController : SenderComponent, IUnitController
{
    private const float Forward = 0.1f;
    private const float BackwardsShare = 0.8f;

    /// <summary>Who crouches is no faster than this share of a run.</summary>
    private const float CrouchedShare = 0.5f;

    private const int FramesBetweenThoughts = 5;

    private Vector3 _axis;
    private SettingsContainer? _settingsContainer;
    private Body? _rigidbody;
    private ISender? _mainCamera;
    private IAnimatorHandler? _animationHandler;
    /// <summary>
    /// Kept apart from _requiredRotation because a sprint turns the body away from the aim, which
    /// is needed again when the sprint ends.
    /// </summary>
    private Quaternion _aimedRotation = Quaternion.Identity;
    private Quaternion _requiredRotation = Quaternion.Identity;
    private float _speed;
    private SpeedState _currentState;
    private SpeedState _lastState = SpeedState.Run;
    /// <summary>
    /// True while the sprint key is held, which need not mean sprinting: whoever holds it without
    /// going ahead stays in his former state.
    /// </summary>
    private bool _sprinted;
    private bool _isFiring;
    private bool _isCrouched;
    private bool _isMine;
    private bool _isStarted;
    private IAI? _ai;
    private int _frame;

    public float Speed
    {
        get => _speed;
        set => _speed = value;
    }

    public IAI? AI
    {
        get => _ai;
        set
        {
            (_ai as ISender)?.RemoveSubscriber(this);
            _ai = value;
            // Before OnStart the brain is only stored. OnStart calls Obey itself, when the body
            // and the listeners are ready.
            if (_isStarted) Obey();
        }
    }

    public bool AIEnabled { get; set; } = true;

    public int Team { get; set; }

    public string Name => Object.Name;

    public IWeaponSwitcher? WeaponSwitcher => GetComponent<IWeaponSwitcher>();

    public ISettingsContainer SettingsContainer => _settingsContainer ??= Object.GetOrAdd<SettingsContainer>();

    /// <summary>The player's own unit is the game's present one; another listens to what comes from elsewhere.</summary>
    public bool IsMine
    {
        get => _isMine;
        set
        {
            _isMine = value;
            // An inactive object only remembers the flag; OnStart calls Belong in any case.
            if (Object.ActiveInHierarchy) Belong();
        }
    }

    public SpeedState CurrentState
    {
        get => _currentState;
        set
        {
            if (_currentState == value) return;
            _currentState = value;
            Event(Message.SpeedChanged, value, _speed);
            _speed = GetSpeed();
        }
    }

    /// <summary>What the unit's row says for the present state.</summary>
    public float GetSpeed()
    {
        var row = SettingsContainer.GetSetting(SettingName.Speed);
        return _currentState switch
        {
            SpeedState.Walk => row.min,
            SpeedState.Run => row.current,
            SpeedState.Sprint => row.max,
            _ => 0,
        };
    }

    public void SetAxis(float x, float z) => (_axis.X, _axis.Z) = (x, z);

    public void SetDirection(Vector3 way)
    {
        // Takes a way in the world into the unit's own axes. If its front points along world X,
        // the way (1, 0, 0) becomes X 0 and Z 1, which is straight ahead.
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
            // Die clears Enabled, so the dead ignore keys and axes. Respawn above has no such
            // condition, or nobody could rise again.
            case Message.Button when Enabled:
                Event(message, parameters);
                Press(parameters.Get<ButtonKey>(), parameters.Get<ButtonMode>());
                break;
            case Message.Axis when Enabled:
                Event(message, parameters);
                // A message may carry one axis alone; the other then keeps its value. The vertical
                // one goes through Advance because a sprint depends on it.
                if (parameters.TryGetAxis(Axis.Horizontal, out var aside)) _axis.X = aside;
                if (parameters.TryGetAxis(Axis.Vertical, out var ahead)) Advance(ahead);
                break;
            case Message.AnimationRequest when parameters.Get<AnimationType>() == AnimationType.Crouch:
                _isCrouched = parameters.Get<bool>();
                break;
            case Message.Aiming:
                // Without its height the direction keeps the body upright. An aim straight up or
                // down leaves almost nothing to look along, so the last rotation stays.
                var direction = parameters.Get<Ray>().Direction with { Y = 0 };
                if (direction.LengthSquared() > 1e-6f) _aimedRotation = _requiredRotation = Angles.LookAlong(direction);
                break;
        }
    }

    protected override void OnStart()
    {
        _isStarted = true;
        _aimedRotation = _requiredRotation = Transform.Rotation;
        _rigidbody = GetComponent<Body>();
        _settingsContainer = GetComponent<SettingsContainer>();
        _animationHandler = GetComponent<IAnimatorHandler>();
        if (_animationHandler != null)
        {
            _animationHandler.SetSender(this);
            AddSubscriber(_animationHandler);
            _animationHandler.AddSubscriber(this);
        }

        Belong();
        CurrentState = SpeedState.Run;
        // Comes after the state is set to Run, since the walk key toggles: pressed by a brain as
        // it starts, it makes Run into Walk.
        Obey();
    }

    protected override void OnFrame()
    {
        if (_ai != null && AIEnabled && ++_frame % FramesBetweenThoughts == 0) _ai.OnTick();
    }

    protected override void OnPhysics()
    {
        // The main camera may have changed since the last step; if not, Watch returns at once.
        if (_isMine) Watch(ExtensionsBase.Instance<ISender>(StaticType.MainCamera));
        if (_rigidbody == null) return;
        // A bonus may have changed it.
        _speed = GetSpeed();
        var way = Vector3.Zero;
        if (_axis is not { X: 0, Z: 0 })
        {
            // Only the direction of the axes counts, not their size: (1, 0, 1) becomes about
            // (0.71, 0, 0.71), so going aslant is no faster.
            way = Vector3.Normalize(_axis);
            if (_currentState == SpeedState.Sprint && !_isFiring)
            {
                // The body turns to the way it goes, measured from the aim, and then runs straight
                // ahead. Axes of (1, 0, 1) turn it 45 degrees from the aim.
                _requiredRotation = _aimedRotation * Angles.LookAlong(way);
                way = Vector3.UnitZ;
            }
            else
            {
                _requiredRotation = _aimedRotation;
            }

            way = Vector3.Transform(way, Transform.Rotation);
        }

        // With a run of 6, whoever crouches goes at most 3, while a walk of 2 stays 2. Going
        // backwards then takes a further fifth off: 3 becomes 2.4.
        var pace = _isCrouched ? MathF.Min(_speed, SettingsContainer.GetSetting(SettingName.Speed).current * CrouchedShare) : _speed;
        _rigidbody.Velocity = way * (_axis.Z < 0 ? pace * BackwardsShare : pace);
        _rigidbody.MoveRotation(_requiredRotation);
    }

    protected override void OnDestroy()
    {
        GameManager?.RemoveController(this);
        _ai?.OnDestroy();
        _ai = null;
    }

    /// <summary>The brain tells its pace once, as a key that switches it.</summary>
    private void Obey()
    {
        (_ai as ISender)?.AddSubscriber(this);
        _ai?.OnStart();
    }

    private void Press(ButtonKey key, ButtonMode mode)
    {
        switch (key, mode)
        {
            case (ButtonKey.Walk, ButtonMode.Down) when _currentState != SpeedState.Sprint:
                CurrentState = _currentState == SpeedState.Walk ? SpeedState.Run : SpeedState.Walk;
                break;
            case (ButtonKey.Sprint, ButtonMode.Down):
                _sprinted = true;
                // Remembered even if no sprint begins yet, because Advance may begin one later
                // while the key is still held.
                _lastState = _currentState;
                if (_axis.Z > Forward) CurrentState = SpeedState.Sprint;
                break;
            case (ButtonKey.Sprint, ButtonMode.Up) when _sprinted:
                _sprinted = false;
                CurrentState = _lastState;
                break;
            case (ButtonKey.Fire1, _):
                _isFiring = mode != ButtonMode.Up;
                break;
        }
    }

    private void Advance(float ahead)
    {
        _axis.Z = ahead;
        // Letting go of the axis ends the sprint but not _sprinted, so pushing ahead again with
        // the key still down resumes it.
        if (ahead < Forward && _currentState == SpeedState.Sprint) CurrentState = _lastState;
        else if (ahead >= Forward && _sprinted) CurrentState = SpeedState.Sprint;
    }

    /// <summary>The dead neither go on nor shoot.</summary>
    private void Die()
    {
        _axis = Vector3.Zero;
        _isFiring = false;
        // The real release would be ignored while Enabled is false, and a key still counted as
        // held would start a sprint after the respawn.
        if (_sprinted) Press(ButtonKey.Sprint, ButtonMode.Up);
        _rigidbody?.Velocity = Vector3.Zero;
        ListenWithWeapon(false);
        Enabled = false;
    }

    private void Rise()
    {
        Enabled = true;
        if (_rigidbody != null) (_rigidbody.Velocity, _rigidbody.AngularVelocity) = (Vector3.Zero, Vector3.Zero);
        if (_isMine) ListenWithWeapon(true);
    }

    private void ListenWithWeapon(bool value)
    {
        if (WeaponSwitcher?.CurrentWeapon is not ISubscriber weapon) return;
        if (value) ExtensionsBase.AddSubscriber(StaticType.Input, weapon);
        else ExtensionsBase.RemoveSubscriber(StaticType.Input, weapon);
    }

    private void Belong()
    {
        if (!_isMine) GetComponent<ISync>()?.AddSubscriber(this);
        else if (GameManager is { } manager && manager.Current != this) manager.SetCurrent(this);
        // Input and camera wait for OnStart, which sets _isStarted and calls this again.
        if (!_isStarted) return;
        if (_isMine) Listen(StaticType.Input);
        else StopListening(StaticType.Input);
        Watch(_isMine ? ExtensionsBase.Instance<ISender>(StaticType.MainCamera) : null);
    }

    /// <summary>Follows the aim of the camera that is the main one now.</summary>
    private void Watch(ISender? camera)
    {
        // The old camera is left before the new one is joined, so no two cameras aim the unit.
        // Null leaves it without any.
        if (camera == _mainCamera) return;
        _mainCamera?.RemoveSubscriber(this);
        _mainCamera = camera;
        _mainCamera?.AddSubscriber(this);
    }
}
