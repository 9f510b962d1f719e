/*
 * Builds the small battle in which the weapon tests take place, without a display. Lane opens the
 * world, creates the services, puts a recording Ear into the UI slot and lays a floor; its methods
 * then add boxes, units and weapons, and run the host so that what they return is ready for use.
 * Fighter is the player on a unit and carries its hit points and team. Ear keeps the messages it
 * receives for later checks and can also send some, as an input would. A test must dispose the
 * Lane, which ends the host.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.Tests.Weapons;

/// <summary>A floor with the services of a battle, where units and weapons can be put down.</summary>
internal sealed class Lane : IDisposable
{
    private static readonly string[] Services = ["Coroutines", "CollidersContainer", "HitPointsContainer", "CrashableContainer", "ExplosionSystem", "WeaponStorage"];

    public Lane()
    {
        World.Open(GameInfo.Find("battle"));
        // The world has to be open before this loop, since the templates come from it.
        foreach (var service in Services) World.Templates.Create($"SystemInstantiator/{service}");
        // What the battle tells the display ends up in this Ear, so a test can read it with Last
        // and Count. It has to be put into the slot by hand because its SaveInstance does nothing.
        UI = new Ear("UI") { Key = StaticType.UI };
        StaticContainer.Set(StaticType.UI, UI);
        // The box is one unit high and its centre lies at -0.5, so the ground is at y = 0 and
        // reaches 100 units from the middle to each side.
        Box("floor", new Vector3(0, -0.5f, 0), new Vector3(200, 1, 200));
        Host.Step();
    }

    /// <summary>
    /// The initializer runs before the body of the constructor, which already needs World.
    /// </summary>
    public HeadlessHost Host { get; } = new();
    public World World => Host.World;
    public Ear UI { get; }

    public static SceneObject Box(string name, Vector3 place, Vector3 size, SceneObject? parent = null)
    {
        var box = new SceneObject(name, parent);
        box.Transform.LocalPosition = place;
        box.AddComponent<BoxCollider>().Size = size;
        return box;
    }

    /// <summary>A unit with a chest that is one unit wide, a head and hit points.</summary>
    public Fighter Unit(string name, Vector3 place, int team = 1, bool isMine = false, float hitPoints = 100)
    {
        var unit = new SceneObject(name);
        unit.Transform.Position = place;
        // The chest reaches from y = 0 to 1.4 and half a unit to each side. The head below is a
        // ball around 1.7 with a radius of 0.25, so it begins at 1.45. The gap lets a test reach
        // one without the other; changed sizes would upset the heights used in ShellTests.
        Box("Front", new Vector3(0, 0.7f, 0), new Vector3(1, 1.4f, 1), unit);
        var head = new SceneObject("Head", unit);
        head.Transform.LocalPosition = new Vector3(0, 1.7f, 0);
        head.AddComponent<SphereCollider>().Radius = 0.25f;
        // The hit points must be in the container before Init is called on the HitPointsSystem, so
        // that the unit starts with them.
        unit.AddComponent<SettingsContainer>().SetSetting(SettingName.HP, new Clamper(hitPoints));
        var fighter = unit.AddComponent<Fighter>(f => (f.TeamID, f.IsMine) = (team, isMine));
        fighter.HitPoints = unit.AddComponent<HitPointsSystem>();
        fighter.HitPoints.Init();
        Host.Step();
        return fighter;
    }

    /// <summary>A weapon whose muzzle looks along z. With a holder it is in his hand.</summary>
    public WeaponBehavior Weapon(WeaponType type, Vector3 muzzle, Fighter? holder = null, Action<WeaponBehavior>? setUp = null, params (SettingName Name, float Value)[] numbers)
    {
        // Without a holder there is no parent, and the muzzle is a place in the world. With one it
        // is relative to him: (0, 1, 1) is one unit up and one in front of his feet.
        var weapon = new SceneObject("weapon", holder?.Object);
        weapon.Transform.LocalPosition = muzzle;
        _ = new SceneObject("use_point", weapon);
        var settings = new Settings();
        // Damage and LifeTime get their value as the lower number too, so damage 5 becomes (5, 5,
        // 5) and does not vary. The others start at 0: speed 30 becomes (0, 30, 30).
        foreach (var (name, value) in numbers) settings.Set(name, new Clamper(name is SettingName.Damage or SettingName.LifeTime ? value : 0, value, value));
        var behavior = weapon.AddComponent<WeaponBehavior>(setUp);
        // The behavior has to exist already, because the initializer is handed its hit.
        weapon.AddComponent<WeaponInitializer>(i => (i.type, i.hit, i.settings) = (type, behavior.hit, settings)).Init();
        if (holder != null) (behavior.PerformerId, behavior.Team) = (holder.ViewID, holder.TeamID);
        // These 1.1 seconds pass before the caller gets the weapon, so times measured in a test
        // start after them.
        Host.Run(1.1);
        return behavior;
    }

    public void Dispose() => Host.Dispose();
}

/// <summary>Somebody who takes part.</summary>
internal sealed class Fighter : Component, INetPlayer, ISync
{
    /// <summary>
    /// Shared by all fighters, so two units do not get the same ViewID, and the numbers go on from
    /// one test to the next. Tests must compare with ViewID and not with fixed numbers.
    /// </summary>
    private static int _next;

    public HitPointsSystem HitPoints { get; set; } = null!;
    /// <summary>
    /// Needs HitPoints, which Unit sets right after it adds the component. Reading it earlier
    /// throws.
    /// </summary>
    public float Health => HitPoints.HitPoints.current;
    public bool IsMine { get; set; }
    public bool IsLocal => true;
    public int ViewID { get; } = ++_next;
    public int PlayerID => ViewID;
    public int TeamID { get; set; }
    public int Team => TeamID;
    public int WeaponId => -1;
    public string NickName => Object.Name;
    public Vector3 LookPoint => default;
    public ISync Sync => this;
    public string Description { get; set; } = "";
    public List<ISubscriber> Subscribers { get; } = [];

    public void SetStats(int parameter, float delta) { }

    /// <summary>
    /// Subscribers and messages are dropped here. Whoever wants to hear of a unit's death
    /// subscribes to its HitPoints instead.
    /// </summary>
    public void AddSubscriber(ISubscriber? subscriber) { }

    public void RemoveSubscriber(ISubscriber subscriber) { }

    public void Event(Message message, params object?[] parameters) { }
}

/// <summary>Remembers what it hears.</summary>
internal sealed class Ear(string name) : ISubscriber, ISender, IStatic
{
    public StaticType Key { get; init; }
    public string Description { get; set; } = name;
    /// <summary>
    /// Grows in the order of arrival and is not cleared, so Count covers the whole life of the Ear.
    /// </summary>
    public List<(Message Message, object?[] Parameters)> Heard { get; } = [];
    public bool IsEmpty => false;
    public StaticType StaticType => Key;
    public List<ISubscriber> Subscribers { get; } = [];

    public int Count(Message message) => Heard.Count(line => line.Message == message);

    /// <summary>
    /// Throws if no such message has come, which fails the test at that place.
    /// </summary>
    public object?[] Last(Message message) => Heard.Last(line => line.Message == message).Parameters;

    public void Reaction(Message message, object?[] parameters) => Heard.Add((message, parameters));

    public void SaveInstance() { }

    public void DeleteInstance() { }

    /// <summary>
    /// This side is for an Ear that speaks: TurretTests puts one into the input slot and sends axis
    /// messages through Event to whoever has subscribed.
    /// </summary>
    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Remove(subscriber);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);
}
