using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Weapons;
using Xunit;

namespace Varnok.Tests.Characters;

public sealed class ControllerTests : IDisposable
{
    private readonly Lane _lane = new();

    private HeadlessHost Host => _lane.Host;

    public void Dispose() => _lane.Dispose();

    [Theory]
    [InlineData(true, 10)]
    [InlineData(false, 3)]
    public void ThePlayerAlwaysGoesAtFullSpeedAndABrainAsItWants(bool isMine, float speed)
    {
        var unit = Make<TopDownPController>(controller => controller.IsMine = isMine);
        unit.SetAxis(0.3f, 0);
        Host.Step(2);
        Assert.Equal(speed, unit.Object.GetComponent<Body>()!.Velocity.X, 0.01f);
        unit.Enabled = false;
        Assert.Equal(Vector3.Zero, unit.Object.GetComponent<Body>()!.Velocity);
    }

    [Fact]
    public void ABrainThinksInEveryFifthFrameAndEndsWithItsUnit()
    {
        var brain = new Brain();
        var unit = Make<PController>(controller => controller.AI = brain);
        Host.Step(15);
        Assert.Equal(3, brain.Ticks);
        unit.Object.Destroy();
        Host.Step();
        Assert.True(brain.IsGone);
    }

    [Fact]
    public void AUnitThatDoesNotStopKeepsItsWay()
    {
        var unit = Make<TopDownPController>(controller => controller.CanStop = false);
        Send(unit, 0, 1);
        Send(unit, 0, 0);
        Host.Step();
        Assert.Equal(10, unit.Movement.Z);
        unit.CanStop = true;
        Send(unit, 0, 0);
        Host.Step();
        Assert.Equal(0, unit.Movement.Z);
    }

    [Fact]
    public void AimingAtNothingOrAtItselfTurnsNobody()
    {
        var unit = Make<PController>();
        unit.Transform.Position = new Vector3(5, 0, 5);
        foreach (var point in (Vector3[])[Vector3.Zero, new(5, 3, 5)])
        {
            unit.Reaction(Message.Aiming, [point]);
            Assert.Equal(Quaternion.Identity, unit.Transform.Rotation);
        }

        unit.Reaction(Message.Aiming, [new Vector3(9, 0, 5)]);
        Assert.True(unit.Transform.Forward.X > 0.05f);
    }

    [Theory]
    [InlineData(false, 0, 1, 1)]
    [InlineData(false, 1, 0, 0.28f)]
    [InlineData(false, 0, -1, 0.2f)]
    [InlineData(true, 1, 0, 0)]
    public void AVehicleSlowsDownToTurnToWhereItIsSent(bool tank, float x, float z, float share)
    {
        var unit = Make<TopDownCar>();
        unit.Init(tank);
        unit.SetAxis(x, z);
        Host.Run(0.02);
        Assert.Equal(10 * share, unit.Movement.Length(), 0.2f);
    }

    [Fact]
    public void OneHopsTwoUnitsHighAndLands()
    {
        CharacterController character = null!;
        var unit = Make<FPController>(controller =>
        {
            character = controller.Object.AddComponent<CharacterController>(c => (c.Height, c.Center) = (1.8f, new Vector3(0, 0.9f, 0)));
            (controller.character, controller.direction) = (character, controller.Transform);
        });
        Host.Run(0.2);
        var ground = unit.Transform.Position.Y;
        unit.Reaction(Message.Button, [ButtonKey.Jump, ButtonMode.Down]);
        var top = 0f;
        for (var i = 0; i < 120; i++)
        {
            Host.Step();
            top = MathF.Max(top, unit.Transform.Position.Y - ground);
        }

        Assert.Equal(2, top, 0.2f);
        Assert.Equal(ground, unit.Transform.Position.Y, 0.05f);
        foreach (var height in (float[])[1, 2, 1])
        {
            unit.Reaction(Message.Button, [ButtonKey.Sit, ButtonMode.Down]);
            Assert.Equal(height, character.Height);
        }
    }

    [Fact]
    public void ASprinterKeepsHisWayAndTheDeadStayWhereTheyAreUntilTheyReturn()
    {
        var unit = new SceneObject("unit");
        unit.AddComponent<SettingsContainer>().SetSetting(SettingName.Speed, new Clamper(1, 4, 6));
        var body = unit.AddComponent<Body>(b => (b.UsesGravity, b.FreezesRotation) = (false, true));
        var walker = unit.AddComponent<SimpleController>();
        Host.Step(2);
        walker.Reaction(Message.Button, [ButtonKey.Sprint, ButtonMode.Down]);
        Assert.Equal(SpeedState.Run, walker.CurrentState);
        Send(walker, 1, 1);
        Assert.Equal(SpeedState.Sprint, walker.CurrentState);
        Host.Run(1);
        Assert.Equal(45, Angles.ToEuler(unit.Transform.Rotation).Y, 1f);
        Assert.Equal(6, body.Velocity.Length(), 0.01f);

        // He fires at what he aims at, and goes on to the side.
        walker.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Down]);
        Host.Run(0.2);
        Assert.Equal(0, Angles.ToEuler(unit.Transform.Rotation).Y, 1f);
        Assert.Equal(body.Velocity.X, body.Velocity.Z, 0.01f);

        walker.Reaction(Message.Destroy, []);
        Send(walker, 0, 1);
        Host.Run(0.2);
        Assert.Equal(Vector3.Zero, body.Velocity);
        walker.Reaction(Message.Respawn, []);
        Send(walker, 0, -1);
        Host.Run(0.2);
        Assert.Equal(4 * 0.8f, body.Velocity.Length(), 0.01f);
    }

    private static void Send(ISubscriber unit, float x, float z) =>
        unit.Reaction(Message.Axis, [new Dictionary<int, float> { [(int)Axis.Horizontal] = x, [(int)Axis.Vertical] = z }]);

    private T Make<T>(Action<T>? setUp = null) where T : PController, new()
    {
        var unit = new SceneObject("unit");
        unit.AddComponent<SettingsContainer>().SetSetting(SettingName.Speed, new Clamper(10));
        if (typeof(T) != typeof(FPController)) unit.AddComponent<Body>(b => (b.UsesGravity, b.FreezesRotation) = (false, true));
        var made = unit.AddComponent(setUp);
        Host.Step();
        return made;
    }

    private sealed class Brain : IAI
    {
        public int Ticks { get; private set; }
        public bool IsGone { get; private set; }
        public bool Main { get; set; }
        public bool Enabled { get; set; }
        public int Team => 0;
        public string Path { get; set; } = "";

        public void OnDestroy() => IsGone = true;

        public void OnCreate() { }

        public void OnStart() { }

        public void OnTick() => Ticks++;

        public void OnDraw() { }
    }
}
