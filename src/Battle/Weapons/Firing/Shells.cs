using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>A kind of shell: its number and its template.</summary>
public class ShellResource : Resource
{
}

/// <summary>Makes the shells that weapons ask for.</summary>
public class Shells : ResourcesContainer
{
    private static readonly PerWorld<Shells> Known = new();

    public ShellResource[] shells = [];

    /// <summary>The one of the present scene, which is made when the first weapon wants it.</summary>
    public static Shells? Instance => Known.Value is { IsDestroyed: false } known ? known
        : Known.Value = World.Current.Find<Shells>() ?? World.Current.Templates.Find("Battle/Shells")?.Create<Shells>();

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    protected override IResource[] GetResources() => shells;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.ShellRequest) return;
        Create(parameters.Int(), parameters.Get<int>(1), parameters.Get<Vector3>(), parameters.Get<Quaternion>(), parameters.Get<Transform>(), parameters.Get<Vector3>(1), parameters.Get<Vector3[]>(), parameters.Get<Settings>() ?? new Settings(), parameters.Get<int>(2));
    }

    public ShellBehavior? Create(int id, int performerId, Vector3 position, Quaternion rotation, Transform? target, Vector3 point, Vector3[]? trajectory, Settings settings, int team)
    {
        var item = Instantiate(id, position, rotation);
        var behavior = item?.GetComponent<ShellBehavior>();
        var shell = behavior?.Rig is { } body ? Create(behavior.Type, body, target, point, trajectory, settings) : null;
        if (shell == null)
        {
            ColoredDebug.Log($"Shell [{id}] does not exist!", this, ["red"]);
            item?.Destroy();
            return null;
        }

        ColoredDebug.Log($"Shell [{id}] exists!", this, ["green"]);
        behavior!.Init(settings, shell);
        behavior.Team = team;
        behavior.PerformerId = performerId;
        return behavior;
    }

    /// <summary>How a type flies; null for one that does not.</summary>
    public static Shell? Create(ShellType type, Body rigidbody, Transform? target, Vector3 point, Vector3[]? trajectory, Settings settings)
    {
        Shell? shell = type switch
        {
            ShellType.PhysicsGrenade => new PhysicsGrenade(),
            ShellType.Grenade => new Grenade(),
            ShellType.Missile => new Missile(),
            _ => null,
        };
        shell?.Init(rigidbody, target, point, trajectory, settings);
        return shell;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.Master);
    }
}
