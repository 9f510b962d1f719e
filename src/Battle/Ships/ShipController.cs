using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Sails a ship. Its axes name a side of the world, and the ship turns there while it makes way; a keel keeps it from
/// drifting aside.
/// </summary>
public class ShipController : SenderComponent, IUnitController
{
    private const int FramesBetweenThoughts = 5;

    /// <summary>A slower ship does not answer the helm.</summary>
    private const float LeastWay = 2;

    /// <summary>How much of its drift the keel takes in a second.</summary>
    private const float Keel = 2;

    /// <summary>The share of its speed that a ship keeps up while it comes about.</summary>
    private const float SlowAhead = 0.35f;

    /// <summary>Whoever makes no way for so many seconds is aground, and comes about on the spot.</summary>
    private const float Aground = 0.5f;

    private Vector3 _axis;
    private bool _isMine;
    private bool _isStarted;
    private SettingsContainer? _settingsContainer;
    private Body? _rigidbody;
    private IAI? _ai;
    private int _frame;
    private float _stuck;

    public bool IsMine
    {
        get => _isMine;
        set
        {
            _isMine = value;
            if (_isMine) GameManager?.SetCurrent(this);
            if (_isStarted) Obey();
        }
    }

    public IAI? AI
    {
        get => _ai;
        set
        {
            (_ai as ISender)?.RemoveSubscriber(this);
            _ai = value;
            (_ai as ISender)?.AddSubscriber(this);
        }
    }

    public int Team { get; set; }

    public float Speed { get; set; }

    public string Name => Object.Name;

    public IWeaponSwitcher? WeaponSwitcher => null;

    public ISettingsContainer SettingsContainer => _settingsContainer ??= Object.GetOrAdd<SettingsContainer>();

    public void SetAxis(float x, float z) => _axis = new Vector3(x, 0, z);

    public void AddSubscriberToWeapons(ISubscriber subscriber) { }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Axis) return;
        if (parameters.TryGetAxis(Axis.Horizontal, out var east)) _axis.X = east;
        if (parameters.TryGetAxis(Axis.Vertical, out var north)) _axis.Z = north;
    }

    protected override void OnStart()
    {
        _isStarted = true;
        _rigidbody = GetComponent<Body>();
        Obey();
    }

    protected override void OnFrame()
    {
        if (_ai != null && ++_frame % FramesBetweenThoughts == 0) _ai.OnTick();
    }

    protected override void OnPhysics()
    {
        if (_rigidbody == null) return;
        var drift = Vector3.Dot(_rigidbody.Velocity, Vector3.Transform(Vector3.UnitX, Transform.Rotation));
        if (drift != 0) _rigidbody.Velocity -= Vector3.Transform(Vector3.UnitX, Transform.Rotation) * (drift * Keel * World.Time.Delta);
        if (_axis == Vector3.Zero)
        {
            _stuck = 0;
            return;
        }

        var speed = _rigidbody.Velocity.Length();
        _stuck = speed > LeastWay ? 0 : _stuck + World.Time.Delta;
        if (speed > LeastWay || _stuck > Aground) _rigidbody.MoveRotation(Quaternion.Slerp(Transform.Rotation, Angles.LookAlong(_axis), World.Time.Delta * Setting(SettingName.Turn)));
        // At full speed it would circle for ever round something beside it.
        var ahead = MathF.Max(SlowAhead, Vector3.Dot(Transform.Forward, Vector3.Normalize(_axis)));
        if (speed < Setting(SettingName.Speed) * ahead) _rigidbody.AddForce(Transform.Forward * Setting(SettingName.Accelerate));
    }

    protected override void OnDestroy()
    {
        GameManager?.RemoveController(this);
        AI = null;
    }

    private float Setting(SettingName name) => SettingsContainer.GetSetting(name).current;

    private void Obey()
    {
        if (_isMine) Listen(StaticType.Input);
        else StopListening(StaticType.Input);
    }
}
