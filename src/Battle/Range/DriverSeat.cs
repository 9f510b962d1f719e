using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Lets the player's character get into a vehicle beside it, and out again.</summary>
public class DriverSeat : VelmoreBase, ISubscriber
{
    private const float Standing = 1;

    /// <summary>What the engine's sounds are told beside the speed while somebody sits there.</summary>
    private const float Idle = 1;

    /// <summary>How high and how wide a person's middle is, for which there must be room at a door.</summary>
    private const float Waist = 1;
    private const float Girth = 0.4f;

    /// <summary>Shown while one can get in.</summary>
    public SceneObject? prompt;

    /// <summary>Shown to the driver while he stands.</summary>
    public SceneObject? leave;

    public float reach = 4;

    /// <summary>What one sees from there; without it one keeps the own view.</summary>
    public SceneObject? eye;

    /// <summary>Where one gets out, as seen from the vehicle. Where something stands there, it is the other side, or behind it.</summary>
    public Vector3 door = new(-2.4f, 0.3f, 0);

    private readonly List<Collider> _inTheWay = [];
    private SimpleController? _driver;
    private AimingSystemManual? _aim;
    private SoundSettingsContinuous? _engine;
    private float _heading;

    public bool IsTaken => _driver != null;

    /// <summary>What turns the view from behind, while that is the present one.</summary>
    private static Transform? View => (ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) as ThirdPersonCamera)?.yJoint;

    private PController Vehicle => GetComponent<PController>() ?? throw new InvalidOperationException($"{Object.Path} is no vehicle");

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Button || parameters.Get<ButtonMode>() != ButtonMode.Down || parameters.Get<ButtonKey>() != ButtonKey.Use) return;
        if (_driver != null) GetOut(_driver);
        else if (Near() is { } walker) GetIn(walker);
    }

    protected override void OnStart()
    {
        Listen(StaticType.Input);
        GetComponent<UnitInitializer>()?.Init();
        _engine = Object.GetComponentInChildren<SoundSettingsContinuous>();
        _aim = Object.GetComponentInChildren<AimingSystemManual>();
        _aim?.Enabled = false;
    }

    protected override void OnFrame()
    {
        prompt?.SetActive(_driver == null && Near() != null);
        var speed = Vehicle.Rigidbody.Velocity.Length();
        var stands = speed < Standing;
        _engine?.Play(_driver == null ? 0 : Idle + speed, SoundContinuousType.None);
        leave?.SetActive(_driver != null && stands);
        // Nobody pushes it away on foot.
        Vehicle.Rigidbody.IsKinematic = _driver == null && stands;
        var yaw = Angles.ToEuler(Transform.Rotation).Y;
        // The view turns with the vehicle; the mouse looks about from there.
        if (_driver != null && View is { } view) view.LocalRotation *= Angles.FromEuler(new Vector3(0, yaw - _heading, 0));
        _heading = yaw;
    }

    /// <summary>The player's character, if this is the vehicle that he stands at.</summary>
    private SimpleController? Near()
    {
        if (World.FindAll<SimpleController>().Find(static unit => unit.IsMine) is not { } walker) return null;
        var nearest = World.FindAll<DriverSeat>().MinBy(seat => Vector3.Distance(seat.Transform.Position, walker.Transform.Position));
        return nearest == this && Vector3.Distance(Transform.Position, walker.Transform.Position) < reach ? walker : null;
    }

    private void GetIn(SimpleController walker)
    {
        _driver = walker;
        walker.Object.SetActive(false);
        Vehicle.Reaction(Message.Use, [Vehicle]);
        World.Find<Views>()?.Follow(Transform);
        TakeOver(true);
        if (View is { } view) view.Rotation = Angles.FromEuler(new Vector3(0, _heading, 0));
    }

    private void GetOut(SimpleController walker)
    {
        _driver = null;
        Vehicle.Reaction(Message.Use, []);
        Vector3[] doors = [door, door with { X = -door.X }, new(0, door.Y, door.X * 1.4f)];
        walker.Transform.Position = Transform.ToWorld(doors[Math.Max(0, Array.FindIndex(doors, IsFree))]);
        walker.Object.SetActive(true);
        World.Find<Views>()?.Follow(walker.Transform);
        TakeOver(false);
    }

    private bool IsFree(Vector3 place)
    {
        World.Physics.Overlap(Transform.ToWorld(place) + new Vector3(0, Waist, 0), Girth, _inTheWay);
        return _inTheWay.TrueForAll(static thing => thing.IsTrigger);
    }

    private void TakeOver(bool value)
    {
        eye?.SetActive(value);
        _aim?.Enabled = value;
    }
}
