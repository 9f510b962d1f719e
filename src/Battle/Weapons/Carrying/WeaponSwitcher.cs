using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>A unit's weapons. One is in the hand, the others are hidden; the wheel changes them.</summary>
public class WeaponSwitcher : VelmoreBase, IWeaponSwitcher, ISubscriber
{
    private const float SmallestTurn = 0.05f;

    /// <summary>The keys of the first weapons held.</summary>
    private static readonly ButtonKey[] Places = [ButtonKey.WeaponSlot0, ButtonKey.WeaponSlot1, ButtonKey.WeaponSlot2];

    /// <summary>The weapons held, in the order in which they were taken.</summary>
    public List<SceneObject> weapons = [];

    private int _currentWeapon = -1;
    private Transform? _weaponPoint;
    private IUnitController? _unitController;
    private IInventory? _inventory;

    public IWeaponBehaviour? CurrentWeapon { get; set; }
    public List<SceneObject> Weapons => weapons;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    /// <summary>What holds the weapons.</summary>
    public Transform? WeaponPoint => _weaponPoint ??= Transform.FindRecursively("WeaponContainer");

    public IUnitController? UnitController => _unitController ??= GetComponent<IUnitController>();
    public IInventory? Inventory => _inventory ??= GetComponent<IInventory>();

    public bool IsMine
    {
        get
        {
            if (UnitController is { } controller) return controller.IsMine;
            Log.Error($"Unit Controller is NULL! {Object.Name}", this);
            return false;
        }
    }

    /// <summary>The dead neither take a weapon nor change theirs: the new one would hear the keys again.</summary>
    private bool IsOut => GetComponent<IHitPointsSystem>() is { HitPoints: { max: > 0, Minimum: true } };

    /// <summary>Another weapon that can still fire while the one in the hand has no shots left at all.</summary>
    public SceneObject? Spare => InHand is { } held && IsEmpty(held) ? weapons.Find(static weapon => weapon.Exists() && !IsEmpty(weapon)) : null;

    public SceneObject? InHand => _currentWeapon >= 0 && _currentWeapon < weapons.Count && weapons[_currentWeapon].Exists() ? weapons[_currentWeapon] : null;

    public bool GetWeapon(SceneObject weapon, bool dropCurrent)
    {
        if (IsOut) return false;
        var old = InHand == weapon ? null : InHand;
        if (!weapons.Contains(weapon))
        {
            var item = Inventory == null ? null : weapon.GetComponent<IInventoryItem>();
            if (item != null && !Inventory!.TrySetItem(item, dropCurrent)) return false;
            if (item != null) ForgetDropped();
            else if (dropCurrent && old != null) Drop(old);
            weapons.Add(weapon);
        }

        weapon.Transform.SetParentEmpty(WeaponPoint);
        // The player's own hands are seen by a camera of their own.
        if (WeaponPoint is { } hand) weapon.SetLayer(hand.Object.Layer);
        weapon.GetComponent<IPickUpItem>()?.PickUp();
        SetCurrent(weapon);
        return true;
    }

    /// <summary>The weapon of the same kind that is held already.</summary>
    public WeaponBehavior? Like(SceneObject weapon) =>
        weapons.Find(held => held.Exists() && held != weapon && held.Name == weapon.Name)?.GetComponent<WeaponBehavior>();

    /// <summary>Takes a weapon that is held into the hand and puts the others away. Its magazine stays as it was left.</summary>
    public void SetCurrent(SceneObject weapon)
    {
        foreach (var other in weapons)
        {
            if (other != weapon && other.Exists()) PutAway(other);
        }

        _currentWeapon = weapons.IndexOf(weapon);
        weapon.SetActive(true);
        var data = ExtensionsBase.Instance<IWeaponStorage>(StaticType.WeaponStorage)?.GetSettings(weapon.Name);
        if (data?.AnimatorController is { } controller) GetComponent<Animator>()?.Controller = controller;
        SetUp(weapon, data);

        var behavior = weapon.GetComponent<WeaponBehavior>()!;
        CurrentWeapon = behavior;
        if (GetComponent<IAnimatorHandler>() is { } handler) behavior.AddSubscriber(handler);
        behavior.WeaponData = data;
        var player = GetComponent<INetPlayer>();
        behavior.PerformerId = player?.Sync?.ViewID ?? -1;
        behavior.Team = player?.TeamID ?? 0;
        if (weapon.GetComponent<IInventoryItem>() is { } item) Inventory?.Select(item);
        Announce();
    }

    public void SetCurrent(int index)
    {
        if (weapons.Count == 0 || index == _currentWeapon) return;
        SetCurrent(weapons[index]);
    }

    /// <summary>Up takes the weapon before, down the next one, round and round.</summary>
    public void ChangeWeapon(float wheel)
    {
        if (!(MathF.Abs(wheel) > SmallestTurn)) return;
        weapons.RemoveAll(static weapon => !weapon.Exists());
        var next = _currentWeapon - MathF.Sign(wheel);
        Choose(next < 0 ? weapons.Count - 1 : next >= weapons.Count ? 0 : next);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        // The key that leaves a battle is still told to the units that it ends.
        if (IsDestroyed) return;
        if (message == Message.Axis && parameters.TryGetAxis(Axis.Mouse_Scroll, out var wheel) && wheel != 0 && IsMine && !IsOut) ChangeWeapon(wheel);
        if (message == Message.Button && parameters.Get<ButtonMode>() == ButtonMode.Down && IsMine && !IsOut)
        {
            if (parameters.Get<ButtonKey>() == ButtonKey.Fire1 && Spare is { } loaded) Choose(weapons.IndexOf(loaded));
            else Take(Array.IndexOf(Places, parameters.Get<ButtonKey>()));
        }

        if (message == Message.Respawn) Refill();
    }

    protected override void OnStart()
    {
        Listen(StaticType.Input);
        GetComponent<HitPointsSystem>()?.AddSubscriber(this);
        if (CurrentWeapon == null) TakeOwn();
        // The first weapon may have been handed out before the unit became the player's.
        else Announce();
    }

    /// <summary>What has no magazine needs no shots.</summary>
    public static bool IsEmpty(SceneObject weapon) =>
        weapon.GetComponent<WeaponBehavior>()?.SettingsContainer is { } numbers && numbers.GetSetting(SettingName.Cage) is { max: > 0, current: < 1 } && numbers.GetSetting(SettingName.Ammunition).current < 1;

    private void Take(int place)
    {
        weapons.RemoveAll(static weapon => !weapon.Exists());
        if (place >= 0 && place < weapons.Count) Choose(place);
    }

    private void Choose(int place)
    {
        if (place == _currentWeapon || weapons.Count == 0) return;
        SetCurrent(place);
        weapons[place].GetComponent<ISoundSettings>()?.Play(EffectTarget.Wield);
    }

    /// <summary>What content has put into the hand belongs to the unit; it begins with the first.</summary>
    private void TakeOwn()
    {
        if (weapons.Count == 0 && WeaponPoint is { } hand) weapons.AddRange(hand.Object.Children);
        foreach (var weapon in weapons) weapon.SetActive(false);
        if (weapons.Count > 0) SetCurrent(weapons[0]);
    }

    /// <summary>Makes a weapon of the model, once in its life.</summary>
    private static void SetUp(SceneObject weapon, IWeaponData? data)
    {
        var initializer = weapon.GetComponent<WeaponInitializer>();
        if (initializer is { IsDone: true }) return;
        initializer ??= weapon.AddComponent<WeaponInitializer>(added =>
        {
            if (weapon.GetComponent<WeaponBehavior>() is { } own) (added.type, added.hit) = (own.type, own.hit);
        });
        if (data?.Settings is { } settings) initializer.settings = settings.Clone();
        initializer.Init();
    }

    /// <summary>The player's own weapon hears his keys, and the display shows it.</summary>
    private void Announce()
    {
        if (UnitController is not { IsMine: true } || CurrentWeapon is not WeaponBehavior behavior) return;
        ExtensionsBase.AddSubscriber(StaticType.Input, behavior);
        ExtensionsBase.AddSubscriber(StaticType.UI, behavior);
        ExtensionsBase.Reaction(StaticType.UI, Message.WeaponChase, behavior);
        behavior.SendMagazine();
    }

    private static void PutAway(SceneObject weapon)
    {
        if (weapon.GetComponent<WeaponBehavior>() is { } behavior) ExtensionsBase.RemoveSubscriber(StaticType.Input, behavior);
        weapon.SetActive(false);
    }

    private void Drop(SceneObject weapon)
    {
        weapon.SetParent(null);
        if (weapon.GetComponent<IInventoryItem>() is { } item) item.Drop();
        else weapon.GetComponent<IPickUpItem>()?.Drop();
        ForgetDropped();
    }

    /// <summary>What has left the hand and the pockets is nobody's.</summary>
    private void ForgetDropped()
    {
        foreach (var weapon in weapons.ToArray())
        {
            if (weapon.Exists() && weapon.Parent == WeaponPoint?.Object) continue;
            weapons.Remove(weapon);
            if (!weapon.Exists()) continue;
            weapon.SetActive(true);
            weapon.SetLayer(0);
            weapon.GetComponent<WeaponBehavior>()?.Release();
        }
    }

    /// <summary>Whoever comes back to life has full pockets.</summary>
    private void Refill()
    {
        foreach (var weapon in weapons) weapon.GetComponent<WeaponBehavior>()?.Refill();
    }
}
