using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Says what the object behind a collider is, and holds its parts. A unit is known by its touch sphere, a prop by its own
/// collider. Games derive from it to add parts of their own.
/// </summary>
public class ColliderInfo : VelmoreBase, IColliderInfo
{
    public bool isCrash;
    public bool isCar;

    private bool _isRegistered;

    public bool IsCrash => isCrash;

    /// <summary>Something breakable that counts as a car.</summary>
    public bool IsCar => isCar;

    public ICrashable? Crashable { get; private set; }

    /// <summary>The collider by which the object is known. Another one takes effect with the next <see cref="Init"/>.</summary>
    public Collider? Collider
    {
        get;
        set
        {
            if (field == value) return;
            UnRegister();
            field = value;
        }
    }

    public virtual SceneObject? Model => null;

    public SettingsContainer? SettingsContainer { get; set; }

    public PController? PController { get; set; }

    public AI? AI { get; set; }

    /// <summary>The group that the unit leads.</summary>
    public IPlayer? Player { get; set; }

    ISettingsContainer? IColliderInfo.SettingsContainer => SettingsContainer;

    IAI? IColliderInfo.AI => AI;

    // Games without touches have a service of another kind there, which is no fault.
    private static IColliderInfoContainer? Container => ExtensionsBase.Instance(StaticType.CollidersContainer) as IColliderInfoContainer;

    /// <summary>Looks for the parts and registers the object; again after it was rebuilt.</summary>
    public virtual void Init()
    {
        if (isCrash)
        {
            Crashable = GetComponent<ICrashable>();
            Collider = GetComponent<Collider>();
        }

        Player ??= GetComponent<IPlayer>();
        if (Object.GetComponentInChildren<ITouchSphere>()?.Collider is { } touch) Collider = touch;
        SettingsContainer = GetComponent<SettingsContainer>();
        PController = GetComponent<PController>();
        AI = GetComponent<IUnitController>()?.AI as AI;
        if (Collider == null) return;
        Container?.Register(this);
        _isRegistered = true;
    }

    protected override void OnStart() => Init();

    protected override void OnDestroy() => UnRegister();

    private void UnRegister()
    {
        if (_isRegistered) Container?.UnRegister(this);
        _isRegistered = false;
    }
}
