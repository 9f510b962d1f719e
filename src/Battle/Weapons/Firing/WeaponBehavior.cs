using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>
/// A weapon in the world: turns keys into shots, makes them heard, kicks the player's view, and shows the magazine.
/// </summary>
public class WeaponBehavior : SenderComponent, IWeaponBehaviour, ITeam
{
    public WeaponType type = WeaponType.Ray;
    public ButtonKey keyShoot = ButtonKey.Fire1;

    /// <summary>The state of the key that fires. In the others the weapon prepares.</summary>
    public ButtonMode mode = ButtonMode.Press;

    public HitType hit = HitType.Bullet;
    public Transform[] points = [];

    /// <summary>What its shots reach: everybody alive and the scenery, unless set.</summary>
    public LayerMask mask = LayerMask.All;

    public int shellId = -1;

    /// <summary>The equipment slot that it stands for; its numbers and its look are those of what the player has there.</summary>
    public WeaponSlot slot;

    /// <summary>Where that look is shown.</summary>
    public WeaponPoint? modelPoint;

    /// <summary>Aiming closely may let the weapon fire by itself.</summary>
    public bool autoShotEnabled = true;

    /// <summary>How long somebody must stay in the crosshair.</summary>
    public Clamper autoShotTime = new(0, 1, 1);

    private readonly SteadyParameters<ButtonKey, ButtonMode> _button = new();
    private ISettingsContainer? _container;
    private ISoundSettings? _soundSettings;
    private WeaponLogic? _weapon;
    private bool _isBuilt;
    private int _performerId = -1;
    private int _team;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public bool AutoShot { get; set; }
    public IWeaponData? WeaponData { get; set; }
    public Transform[] Points => points;

    public ISettingsContainer SettingsContainer => _container ??= GetComponent<ISettingsContainer>() ?? Object.AddComponent<SettingsContainer>();

    /// <summary>Null only for a weapon that can't be built.</summary>
    public WeaponLogic? Weapon
    {
        get
        {
            if (!_isBuilt) Build();
            return _weapon;
        }
    }

    public int PerformerId
    {
        get => _weapon?.PerformerId ?? _performerId;
        set
        {
            _performerId = value;
            Weapon?.PerformerId = value;
            Log.Info($"{Object.Name} set performer id {value}", this);
        }
    }

    public int Team
    {
        get => _team;
        set
        {
            _team = value;
            _weapon?.Team = value;
        }
    }

    /// <summary>The player of this device holds it in his hand: it moves his view and fills his display.</summary>
    private bool IsOwnInHand =>
        IsActive && (Object.GetComponentInParent<INetPlayer>() is { } player ? player.IsMine : GetComponent<IPickUpItem>() == null);

    /// <summary>Sets the weapon up as the model is built: it fires from every place named "use_point".</summary>
    public void Init(WeaponType type, HitType hit)
    {
        (this.type, this.hit) = (type, hit);
        Build();
    }

    public bool Use()
    {
        if (Weapon is not { CanUse: true } ready) return false;
        if (ready.IsReady) ready.Use();
        else ready.Cancel();
        return ready.IsReady;
    }

    public void Prepare()
    {
        if (Weapon is not { CanUse: true } ready) return;
        ready.Prepare();
        Event(Message.WeaponPrepared);
    }

    /// <summary>Shots in the magazine, those in reserve, and how many the magazine holds: none if there is no magazine.</summary>
    public void SendMagazine()
    {
        if (!IsOwnInHand) return;
        var magazine = SettingsContainer.GetSetting(SettingName.Cage);
        ExtensionsBase.Reaction(StaticType.UI, Message.ParameterChanged, SettingName.Cage, magazine.current, SettingsContainer.GetSetting(SettingName.Ammunition).current, magazine.max);
    }

    public void Refresh()
    {
        Log.Info($"{Object.Name} Refresh!", this);
        SettingsContainer.GetSetting(SettingName.Cage).Refresh();
        Weapon?.Cooldown = false;
        Weapon?.Event(Message.UpdateAmmo, SettingsContainer.GetSettings());
    }

    /// <summary>A full magazine and a full reserve.</summary>
    public void Refill()
    {
        SettingsContainer.GetSetting(SettingName.Ammunition).Refresh();
        Refresh();
        SendMagazine();
    }

    /// <summary>Nobody holds it any more: it hears no keys and fires at nobody.</summary>
    public void Release()
    {
        AutoShot = false;
        StopListening(StaticType.Input);
        StopListening(StaticType.UI);
    }

    public void AddSubscriberToWeapon(ISubscriber subscriber) => Weapon?.AddSubscriber(subscriber);

    public void SetParent(Transform? parent, bool worldPositionStays) => Object.SetParent(parent?.Object, worldPositionStays);

    public void SetActive(bool value) => Object.SetActive(value);

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Button when IsActive:
                ButtonProcess(parameters.Get<ButtonKey>(), parameters.Get<ButtonMode>());
                break;
            case Message.Targetting:
                Weapon?.SetTarget(parameters.Get<Transform>());
                break;
            case Message.UpdateAmmo or Message.ImpactApplied:
                SendMagazine();
                break;
            case Message.Zoom when autoShotEnabled:
                AutoShot = parameters.Get<bool>();
                break;
            case Message.AnimationRequest:
                Event(message, parameters);
                break;
            case Message.SoundRequest:
                _soundSettings?.Play(parameters.Get<EffectTarget>(), Transform.Position);
                break;
        }
    }

    protected override void OnCreate()
    {
        _soundSettings = GetComponent<ISoundSettings>();
        if (slot == WeaponSlot.None || ExtensionsBase.Instance<IProfile>(StaticType.Profile) is not { } profile) return;
        if (ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.GetWeaponByID(profile.GetWeaponIdInSlot(slot)) is not { } entity) return;
        SettingsContainer.SetSettings((entity as IBattleEntity)?.Settings);
        if (entity is IPrefabEntity look) modelPoint?.InstantiateModel(look);
    }

    /// <summary>Whoever takes a weapon into the hand waits for its rhythm once.</summary>
    protected override void OnEnable()
    {
        if (_isBuilt) _weapon?.UpdateTimer();
    }

    protected override void OnStart()
    {
        Weapon?.Subscribe();
        if (Object.GetComponentInChildren<IAnimatorSubscriber>() is { } hands) AddSubscriber(hands);
        if (Object.GetComponentInChildren<IEffectSettings>() is ISubscriber effects) AddSubscriber(effects);
        SendMagazine();
    }

    protected override void OnPhysics()
    {
        if (!AutoShot || Weapon is not { CanUse: true } ready || MainCameraAim.View is not { } view) return;
        if (Object.GetComponentInParent<IHitPointsSystem>() is { HitPoints.Minimum: true }) return;
        var start = points[0].Position;
        if (ready.Cast(start, view.AimFrom(start), out var found) && IsOpponent(found.Object))
        {
            autoShotTime.current -= World.Time.Delta;
            if (autoShotTime.current <= 0)
            {
                Log.Info($"{Object.Name} SHOOT TO:{found.Object.Name}", this);
                ButtonProcess(keyShoot, mode);
                return;
            }
        }
        else
        {
            autoShotTime.Refresh();
        }

        ExtensionsBase.Reaction(StaticType.UI, Message.AutoShotTimer, autoShotTime);
    }

    /// <summary>Friends stand on the same layers.</summary>
    private bool IsOpponent(SceneObject found) =>
        World.Layers.Name(found.Layer) is "RemotePlayer" or "Unit_Enemy" && found.GetComponentInParent<INetPlayer>()?.TeamID != _team;

    protected override void OnDisable()
    {
        StopListening(StaticType.Input);
        Event(Message.Button, keyShoot, ButtonMode.Up);
        _weapon?.Cancel();
    }

    private void Build()
    {
        // Whoever hears the weapon must not keep it, and the unit that held it, in memory.
        if (!_isBuilt) WhenDestroyed(() => _weapon?.DismissSubscribers());
        _isBuilt = true;
        if (Transform.FindRecursivelyArray("use_point") is { Count: > 0 } found) points = [.. found];
        if (mask == LayerMask.All) mask = WeaponMask.Of(World.Layers);
        // One that lay in the world is set up anew when somebody takes it.
        var listeners = _weapon?.DismissSubscribers() ?? [];
        _weapon = WeaponLogic.Create(_performerId, type, points, SettingsContainer.GetSettings(), mask, hit, shellId);
        if (_weapon == null || points.Length == 0) Log.Error($"{Object.Name} can never fire: type {type}, {points.Length} places named use_point", this);
        if (_weapon == null) return;
        _weapon.Team = _team;
        _weapon.UpdateTimer();
        _weapon.Subscribe();
        _weapon.AddSubscriber(this);
        foreach (var listener in listeners) _weapon.AddSubscriber(listener);
        if (SettingsContainer.GetSetting(SettingName.Cage) is { max: > 0, current: < 1 }) _weapon.Reload();
    }

    private void ButtonProcess(ButtonKey key, ButtonMode state)
    {
        if (key == keyShoot)
        {
            // Lights and beams are there while the key is held and the weapon can fire.
            Event(Message.Button, _button.With(key, Weapon is { Cooldown: false } ? state : ButtonMode.Up));
            if (state != mode) Prepare();
            else if (Use()) Shot(Weapon!.Point);
        }

        if (key == ButtonKey.Reload && state == ButtonMode.Down) Weapon?.Reload();
    }

    private void Shot(Transform muzzle)
    {
        _soundSettings?.Play(EffectTarget.Shot, muzzle.Position);
        Event(Message.EffectRequest, EffectTarget.Shot, muzzle);
        Event(Message.WeaponUsed);
        if (IsOwnInHand) ExtensionsBase.Reaction(StaticType.MainCamera, Message.Recoil, Math.Clamp(250 / SettingsContainer.GetSetting(SettingName.RPM).current, 0.75f, 3));
        SendMagazine();
    }
}
