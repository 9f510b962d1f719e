using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Drives a unit: by the player's input while the unit is his, by its brain while it has one. It turns the wanted axes into
/// movement and hands on where the unit aims. When to move is up to those who derive from it.
/// </summary>
public class PController : SenderComponent, IUnitController
{
    private const float TurnSpeed = 5;
    private const int FramesBetweenThoughts = 5;

    public ControlType controlType;
    public Body? rigidbody;

    /// <summary>Something usable, such as a turret, that gives this unit to whoever uses it.</summary>
    public ISender? interactive;

    /// <summary>Looks in each frame for the unit in front.</summary>
    public bool findNear;

    /// <summary>Where the unit is in this frame.</summary>
    public Vector3 position;

    protected Vector3 movement;
    protected Vector3 axis;
    protected Vector3 velocity;
    protected bool isMine;
    protected Clamper speed = Clamper.Zero;
    protected IAI? ai;
    private SettingsContainer? _settingsContainer;
    private AnimatorSystemBase? _animatorSystem;
    private IColliderInfo? _colliderInfo;
    private INetPlayer? _netPlayer;
    private ISender? _sender;
    private IUnitController? _target;
    private int _frame;

    public float Speed
    {
        get => speed.current;
        set => speed.current = value;
    }

    public IAI? AI
    {
        get => ai;
        set => ai = value;
    }

    public virtual bool IsMine
    {
        get => isMine;
        set => isMine = value;
    }

    /// <summary>The unit stops when the axes are let go; otherwise it keeps its last way.</summary>
    public bool CanStop { get; set; } = true;

    public string Name => NetPlayer?.NickName ?? Object.Name;

    public int Team
    {
        get => NetPlayer?.TeamID ?? 0;
        set => NetPlayer?.TeamID = value;
    }

    public IWeaponSwitcher? WeaponSwitcher
    {
        get => field ??= Object.GetComponentInChildren<IWeaponSwitcher>();
        set;
    }

    public SettingsContainer SettingsContainer => _settingsContainer ??= Object.GetOrAdd<SettingsContainer>();

    ISettingsContainer IUnitController.SettingsContainer => SettingsContainer;

    public Body Rigidbody => rigidbody ??= Object.GetOrAdd<Body>();

    public IColliderInfo? ColliderInfo => _colliderInfo ??= GetComponent<IColliderInfo>();

    public INetPlayer? NetPlayer => _netPlayer ??= GetComponent<INetPlayer>();

    public AnimatorSystemBase AnimatorSystem
    {
        get
        {
            if (_animatorSystem.Exists()) return _animatorSystem;
            _animatorSystem = Model.GetOrAdd<AnimatorSystemBase>();
            _animatorSystem.PController = this;
            return _animatorSystem;
        }
    }

    /// <summary>The object that is seen of the unit.</summary>
    public virtual SceneObject Model => Object;

    /// <summary>The way of this frame, in units a second.</summary>
    public Vector3 Movement => movement;

    /// <summary>The camera of the present view, which may be another than a moment ago.</summary>
    protected static new IMainCamera? MainCamera => ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera);

    public virtual void Init(bool tank) { }

    public virtual void SetPlayer(INetPlayer player) { }

    public void SetAxis(float x, float z) => (axis.X, axis.Z) = (x, z);

    /// <summary>Gives the unit to the player of this device, or takes it from him.</summary>
    public void SetControlled(bool value)
    {
        if (!value)
        {
            ResetSender();
            return;
        }

        SetSender(ExtensionsBase.Instance<ISender>(StaticType.Input));
        GameManager?.SetCurrent(this);
    }

    /// <summary>Listens to the input, with the weapon in hand, or with all that are mounted on the unit.</summary>
    public virtual void SetSender(ISender? sender)
    {
        if (sender == null)
        {
            Log.Error($"{Object.Name} sender is null!", this);
            return;
        }

        _sender = sender;
        sender.AddSubscriber(this);
        foreach (var weapon in ListeningWeapons())
        {
            sender.AddSubscriber(weapon);
            ExtensionsBase.AddSubscriber(StaticType.UI, weapon);
        }

        ColoredDebug.Log($"[{Object.Name}] set sender: [{sender.Description}]", this, ["yellow", "orange"]);
    }

    public void ResetSender()
    {
        if (_sender == null) return;
        axis = Vector3.Zero;
        _sender.RemoveSubscriber(this);
        foreach (var weapon in Weapons().OfType<ISubscriber>())
        {
            _sender.RemoveSubscriber(weapon);
            ExtensionsBase.RemoveSubscriber(StaticType.UI, weapon);
        }

        _sender = null;
    }

    public void AddSubscriberToWeapons(ISubscriber subscriber)
    {
        foreach (var weapon in Object.GetComponentsInChildren<IWeaponBehaviour>()) weapon.AddSubscriberToWeapon(subscriber);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Axis:
                if (parameters.Get<Dictionary<int, float>>() is { } axes) Steer(axes.GetValueOrDefault((int)Axis.Horizontal), axes.GetValueOrDefault((int)Axis.Vertical));
                break;
            case Message.Aiming:
                // Exactly zero means that the camera looks at nothing.
                var point = parameters.Get<Vector3>();
                if (point != Vector3.Zero) Transform.TurnAlong(point - Transform.Position, World.Time.Delta * TurnSpeed);
                Event(message, parameters);
                break;
            case Message.Destroy:
                SetControlled(false);
                break;
            case Message.Use:
                SetControlled(parameters.Get<PController>() != null);
                break;
            case Message.Respawn when IsMine:
                SetControlled(true);
                break;
        }
    }

    protected override void OnCreate()
    {
        interactive?.AddSubscriber(this);
        ai?.OnCreate();
    }

    protected override void OnStart()
    {
        speed = SettingsContainer.GetSetting(SettingName.Speed);
        ai?.OnStart();
        if (rigidbody != null && IsMine) SetControlled(true);
    }

    protected override void OnFrame()
    {
        position = Transform.Position;
        if (ai != null && ++_frame % FramesBetweenThoughts == 0) ai.OnTick();
        if (findNear && GameManager is { } manager) Target(manager.GetAngleTech(this));
    }

    protected override void OnDestroy()
    {
        GameManager?.RemoveController(this);
        ResetSender();
        ai?.OnDestroy();
        ai = null;
    }

    /// <summary>The player goes where his camera looks, always at full speed; a brain says both itself.</summary>
    protected virtual void CalculateMovement()
    {
        movement = Vector3.Zero;
        if (axis is { X: 0, Z: 0 }) return;
        movement = isMine ? Turning.Yawed(Vector3.Normalize(axis), MainCamera?.Transform) : axis;
        movement = new Vector3(movement.X, 0, movement.Z) * speed.current;
    }

    protected virtual void Move(float deltaTime)
    {
        CalculateMovement();
        Rigidbody.AddForce(movement * deltaTime, ForceKind.VelocityChange);
        CalculateVelocity();
    }

    protected virtual void CalculateVelocity() => velocity = movement;

    protected virtual void Rotate(float deltaTime) { }

    protected virtual void Gravity(float deltaTime) { }

    private void Steer(float x, float z)
    {
        if (CanStop || x != 0 || z != 0) SetAxis(x, z);
    }

    private void Target(IUnitController? found)
    {
        if (found == _target) return;
        _target = found;
        Event(Message.Targetting, found?.Transform);
    }

    private List<IWeaponBehaviour> Weapons() => Object.GetComponentsInChildren<IWeaponBehaviour>(includeInactive: true);

    /// <summary>Of weapons that are changed, only the one in hand hears the keys; its switcher sees to the others.</summary>
    private IEnumerable<ISubscriber> ListeningWeapons() =>
        WeaponSwitcher is not { } switcher ? Weapons().OfType<ISubscriber>() : switcher.CurrentWeapon is ISubscriber inHand ? [inHand] : [];
}
