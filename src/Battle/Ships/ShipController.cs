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

    private Vector3 axis;
    private bool isMine;
    private bool isStarted;
    private SettingsContainer? settingsContainer;
    private Body? rigidbody;
    private IAI? ai;
    private int frame;
    private float stuck;

    public override string Description
    {
        get => $"[ShipController] {Object.Name}";
        set => Object.Name = value;
    }

    public bool IsMine
    {
        get => isMine;
        set
        {
            isMine = value;
            if (isMine) GameManager?.SetCurrent(this);
            if (isStarted) Listen();
        }
    }

    public IAI? AI
    {
        get => ai;
        set
        {
            (ai as ISender)?.RemoveSubscriber(this);
            ai = value;
            (ai as ISender)?.AddSubscriber(this);
        }
    }

    public int Team { get; set; }

    public float Speed { get; set; }

    public string Name => Object.Name;

    public IWeaponSwitcher? WeaponSwitcher => null;

    public ISettingsContainer SettingsContainer => settingsContainer ??= Object.GetOrAdd<SettingsContainer>();

    public void SetAxis(float x, float z) => axis = new Vector3(x, 0, z);

    public void AddSubscriberToWeapons(ISubscriber subscriber) { }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Axis) return;
        if (parameters.TryGetAxis(Axis.Horizontal, out var east)) axis.X = east;
        if (parameters.TryGetAxis(Axis.Vertical, out var north)) axis.Z = north;
    }

    protected override void OnStart()
    {
        isStarted = true;
        rigidbody = GetComponent<Body>();
        Listen();
    }

    protected override void OnFrame()
    {
        if (ai != null && ++frame % FramesBetweenThoughts == 0) ai.OnTick();
    }

    protected override void OnPhysics()
    {
        if (rigidbody == null) return;
        var drift = Vector3.Dot(rigidbody.Velocity, Vector3.Transform(Vector3.UnitX, Transform.Rotation));
        if (drift != 0) rigidbody.Velocity -= Vector3.Transform(Vector3.UnitX, Transform.Rotation) * (drift * Keel * World.Time.Delta);
        if (axis == Vector3.Zero)
        {
            stuck = 0;
            return;
        }

        var speed = rigidbody.Velocity.Length();
        stuck = speed > LeastWay ? 0 : stuck + World.Time.Delta;
        if (speed > LeastWay || stuck > Aground) rigidbody.MoveRotation(Quaternion.Slerp(Transform.Rotation, Angles.LookAlong(axis), World.Time.Delta * Setting(SettingName.Turn)));
        // At full speed it would circle for ever round something beside it.
        var ahead = MathF.Max(SlowAhead, Vector3.Dot(Transform.Forward, Vector3.Normalize(axis)));
        if (speed < Setting(SettingName.Speed) * ahead) rigidbody.AddForce(Transform.Forward * Setting(SettingName.Accelerate));
    }

    protected override void OnDestroy()
    {
        ExtensionsBase.RemoveSubscriber(StaticType.Input, this);
        GameManager?.RemoveController(this);
        AI = null;
    }

    private float Setting(SettingName name) => SettingsContainer.GetSetting(name).current;

    private void Listen()
    {
        if (isMine) ExtensionsBase.AddSubscriber(StaticType.Input, this);
        else ExtensionsBase.RemoveSubscriber(StaticType.Input, this);
    }
}
