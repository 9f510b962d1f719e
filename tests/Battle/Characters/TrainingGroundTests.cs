using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Characters;

/// <summary>Walks about in the training ground as a player does.</summary>
public sealed class TrainingGroundTests : IDisposable
{
    private const float Frame = 1 / 60f;

    private readonly HeadlessHost _host = new("range");

    public TrainingGroundTests()
    {
        _host.Run(2);
        Player = World.FindByName("player")!;
        Pages.Open(Page.Battle);
        _host.Run(1);
    }

    private World World => _host.World;
    private SceneObject Player { get; }
    private Vector3 Place => Player.Transform.Position;
    private Transform Eye => ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)!.Camera.Transform;

    public void Dispose()
    {
        _host.Dispose();
        Assert.Equal([], _host.Errors);
    }

    [Fact]
    public void AWalkerStartsAndStopsWithinATenthOfASecond()
    {
        _host.Hand.Hold(Key.W);
        _host.Run(0.1);
        Assert.Equal(4.2f, Speed(), 0.3f);
        _host.Hand.Release(Key.W);
        _host.Run(0.1);
        Assert.Equal(0, Speed(), 0.05f);
    }

    [Theory]
    [InlineData(Key.W)]
    [InlineData(Key.S)]
    [InlineData(Key.D)]
    [InlineData(Key.W, Key.A)]
    [InlineData(Key.S, Key.D)]
    [InlineData(Key.W, Key.LeftShift)]
    [InlineData(Key.W, Key.D, Key.LeftShift)]
    public void FeetThatStandDoNotSlide(params Key[] keys)
    {
        foreach (var key in keys) _host.Hand.Hold(key);
        _host.Run(0.6);
        var speed = Speed();
        var (slides, steps) = (0f, 0);
        var last = Feet();
        for (var i = 0; i < 60; i++)
        {
            _host.Step();
            var now = Feet();
            // The lower foot carries him.
            var standing = now[0].Y < now[1].Y ? 0 : 1;
            if (now[standing].Y - 0.16f < 0.02f)
            {
                slides += Flat(now[standing] - last[standing]).Length();
                steps++;
            }

            last = now;
        }

        Assert.InRange(steps, 10, 60);
        Assert.True(slides / steps < speed * Frame * 0.25f, $"{slides / steps / Frame} of {speed}");
    }

    [Fact]
    public void TheCameraNeitherLagsNorTrembles()
    {
        _host.Hand.Hold(Key.W);
        _host.Run(0.5);
        var offset = Eye.Position - Place;
        var last = Eye.Position;
        for (var i = 0; i < 60; i++)
        {
            _host.Step();
            Assert.True(Vector3.Distance(offset, Eye.Position - Place) < 0.01f);
            Assert.Equal(4.2f * Frame, Vector3.Distance(last, Eye.Position), 0.005f);
            last = Eye.Position;
        }
    }

    [Fact]
    public void TheCameraComesNearerInsteadOfLookingThroughAWall()
    {
        var wall = new SceneObject("wall");
        wall.Transform.Position = Place + new Vector3(0, 2, -2);
        wall.AddComponent<BoxCollider>().Size = new Vector3(20, 4, 0.2f);
        _host.Step(3);
        Assert.True(Eye.Position.Z > wall.Transform.Position.Z + 0.1f);
        wall.Destroy();
        _host.Run(1.5);
        Assert.Equal(-4.2f, Eye.Position.Z - Place.Z, 0.1f);
    }

    [Fact]
    public void OneJumpsCrouchesAndSeesItInEveryView()
    {
        _host.Hand.Press(Key.Space);
        var top = 0f;
        for (var i = 0; i < 50; i++)
        {
            _host.Step();
            top = MathF.Max(top, Place.Y);
        }

        Assert.InRange(top, 1.3f, 1.8f);
        _host.Run(0.1);
        Assert.Equal(0, Place.Y, 0.05f);
        _host.Hand.Press(Key.C);
        Assert.Equal(0.9f, Player.GetComponent<CapsuleCollider>()!.Height);
        _host.Hand.Press(Key.C);
        Assert.Equal(1.9f, Player.GetComponent<CapsuleCollider>()!.Height);

        var seen = new List<Type>();
        for (var i = 0; i < 5; i++)
        {
            seen.Add(ExtensionsBase.Instance(StaticType.MainCamera)!.GetType());
            // One's own hands have a camera of their own.
            Assert.Equal(seen[^1] == typeof(FirstPersonCamera) ? 2 : 1, World.FindAll<Camera>().Count(static camera => camera.IsActive));
            _host.Hand.Press(Key.V);
            _host.Step(2);
        }

        Assert.Equal([typeof(ThirdPersonCamera), typeof(FirstPersonCamera), typeof(TopDownCamera), typeof(FPCamera), typeof(ThirdPersonCamera)], seen);
    }

    [Fact]
    public void WhoCrouchesIsSlowerAndRunsAgainWhenHeStands()
    {
        _host.Hand.Press(Key.C);
        _host.Hand.Hold(Key.W);
        _host.Run(0.2);
        Assert.Equal(2.1f, Speed(), 0.2f);
        _host.Hand.Press(Key.C);
        _host.Run(0.1);
        Assert.Equal(4.2f, Speed(), 0.3f);
    }

    [Fact]
    public void AKeyThatIsLetGoInTheMenuIsNotHeldForEver()
    {
        _host.Hand.Hold(Key.LeftShift);
        _host.Hand.Hold(Key.W);
        _host.Run(0.2);
        Assert.Equal(6, Speed(), 0.3f);
        _host.Hand.Press(Key.Escape);
        _host.Hand.Release(Key.LeftShift);
        _host.Run(0.5);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(4.2f, Speed(), 0.3f);
    }

    [Fact]
    public void TheMirrorShowsThePlayerWithoutTheHandsBeforeHisEyes()
    {
        _host.Hand.Press(Key.V);
        _host.Hand.Press(Key.I);
        _host.Run(0.2);
        var mirror = World.FindByName("mirrorEye")!.GetComponent<Camera>()!;
        Assert.True(mirror.IsActive);
        Assert.True(mirror.Mask.Has(Player.Layer));
        Assert.False(mirror.Mask.Has(World.Find<HandsAnimator>()!.Object.Layer));
    }

    [Theory]
    [InlineData(Key.I)]
    [InlineData(Key.Escape)]
    public void TheViewFromAboveIsTheSameAfterTheWardrobeAndTheMenu(Key key)
    {
        _host.Hand.Press(Key.V);
        _host.Run(0.1);
        _host.Hand.Press(Key.V);
        _host.Run(0.5);
        var (place, ahead) = (Eye.Position, Eye.Forward);
        for (var i = 0; i < 2; i++)
        {
            _host.Hand.Press(key);
            _host.Run(0.5);
            _host.Hand.Press(key);
            _host.Run(3);
            Assert.Equal(0, Vector3.Distance(place, Eye.Position), 0.1f);
            Assert.Equal(0, Vector3.Distance(ahead, Eye.Forward), 0.01f);
        }

        Assert.Equal(10, ((TopDownCamera)ExtensionsBase.Instance(StaticType.MainCamera)!).Camera.OrthographicSize, 0.1f);
    }

    [Fact]
    public void OneKeyOpensTheWardrobeAndClosesIt()
    {
        for (var i = 0; i < 4; i++)
        {
            _host.Hand.Press(Key.I);
            _host.Run(0.2);
            Assert.Equal(i % 2 == 0, World.FindAll<Varnok.RANGE.WardrobeWindow>().Exists(static window => window.OnScreen));
        }
    }

    [Fact]
    public void WhoOpensTheWardrobeWhileHeWalksStands()
    {
        _host.Hand.Hold(Key.W);
        _host.Run(0.3);
        _host.Hand.Press(Key.I);
        _host.Run(0.3);
        Assert.Equal(0, Speed(), 0.1f);
    }

    [Fact]
    public void TheViewThroughOnesEyesComesNearerWithoutTheHands()
    {
        _host.Hand.Press(Key.V);
        _host.Step(2);
        var eye = World.FindByName("eyeCamera")!.GetComponent<Camera>()!;
        var hands = World.FindByName("handsEye")!.GetComponent<Camera>()!;
        Assert.NotNull(hands.Object.GetComponentInChildren<HandsAnimator>());
        _host.Hand.Press(Key.MouseRight);
        _host.Run(1);
        Assert.Equal(22, eye.FieldOfView, 0.5f);
        Assert.True(hands.Mask == 0);
        _host.Hand.Press(Key.MouseRight);
        _host.Run(1);
        Assert.Equal(70, eye.FieldOfView, 0.5f);
        Assert.False(hands.Mask == 0);
    }

    /// <summary>From the lookout the mouse turns the view up to steep angles, and the keys mean what one sees.</summary>
    [Fact]
    public void FromTheLookoutOneLooksAboutAndStillWalks()
    {
        for (var i = 0; i < 3; i++)
        {
            _host.Hand.Press(Key.V);
            _host.Step(2);
        }

        var before = Angles.ToEuler(Eye.Rotation);
        for (var i = 0; i < 30; i++) _host.Hand.Look(4, 0);
        Assert.True(Angles.ToEuler(Eye.Rotation).Y > before.Y + 5);
        for (var i = 0; i < 300; i++) _host.Hand.Look(0, -40);
        Assert.Equal(85, Angles.ToEuler(Eye.Rotation).X, 0.5f);
        for (var i = 0; i < 60; i++) _host.Hand.Look(0, 20);
        var start = Place;
        _host.Hand.Hold(Key.W);
        _host.Run(1);
        var way = Vector3.Normalize(Flat(Place - start));
        Assert.True(Vector3.Dot(way, Vector3.Normalize(Flat(Eye.Forward))) > 0.95f);
    }

    [Fact]
    public void VisitorsWearWhatChanceGaveThem()
    {
        var visitors = World.FindAll<Customization>();
        Assert.All(visitors, static visitor =>
        {
            var body = visitor.GetComponent<ModelRenderer>()!;
            Assert.NotNull(body.Palette);
            Assert.True(body.Bone("head")!.Position.Y > 1);
        });
        Assert.True(visitors.Select(static visitor => visitor.GetComponent<ModelRenderer>()!.Model).Distinct().Count() > 1);
    }

    /// <summary>Over the logs, under the beam, up the ramp and across the plank to the flag.</summary>
    [Fact]
    public void TheCourseCanBeRun()
    {
        var deeds = new Queue<(float At, Key Key)>([(9.6f, Key.Space), (14.6f, Key.Space), (19, Key.C), (22.4f, Key.C)]);
        _host.Hand.Hold(Key.W);
        for (var i = 0; i < 900 && Place.Z < 43; i++)
        {
            if (deeds.TryPeek(out var next) && Place.Z > next.At) _host.Hand.Press(deeds.Dequeue().Key);
            else _host.Step();
        }

        Assert.InRange(Place.Z, 43, 44);
        Assert.Equal(1.8f, Place.Y, 0.1f);
    }

    [Theory]
    [InlineData("car", 8)]
    [InlineData("tank", 5)]
    public void OneDrivesOverUnevenGroundAndGetsOutAgain(string name, float speed)
    {
        var vehicle = World.FindByName(name)!;
        Player.Transform.Position = vehicle.Transform.Position + new Vector3(0, 0.1f, name == "car" ? 3 : -3);
        _host.Step(3);
        // He gets in while he jumps.
        _host.Hand.Press(Key.Space);
        _host.Step(15);
        _host.Hand.Press(Key.E);
        Assert.False(Player.ActiveInHierarchy);
        var start = vehicle.Transform.Position;
        _host.Hand.Hold(Key.W);
        var (highest, steepest) = (0f, 0f);
        for (var i = 0; i < 480; i++)
        {
            _host.Step();
            highest = MathF.Max(highest, vehicle.Transform.Position.Y);
            steepest = MathF.Max(steepest, MathF.Abs(vehicle.Transform.Forward.Y));
            // Its wheels neither dive into the ground nor hang in the air.
            foreach (var wheel in (Vector3[])[new(-0.8f, 0, 1.3f), new(0.8f, 0, -1.3f)])
            {
                var place = vehicle.Transform.ToWorld(wheel);
                Assert.True(World.Physics.Ray(place + (Vector3.UnitY * 5), -Vector3.UnitY, out var ground, 10, World.Layers.Mask("Terrain"), triggers: false));
                Assert.InRange(place.Y - ground.Point.Y, -0.25f, 0.25f);
            }
        }

        Assert.True(Vector3.Distance(start, vehicle.Transform.Position) > speed * 4);
        Assert.InRange(highest, 0.5f, 4);
        Assert.InRange(steepest, 0.05f, 0.6f);
        var heading = vehicle.Transform.Forward;
        _host.Hand.Hold(Key.D);
        _host.Run(0.5);
        Assert.True(Vector3.Dot(heading, vehicle.Transform.Forward) < 0.95f);
        _host.Hand.Release(Key.D);
        _host.Hand.Release(Key.W);
        _host.Hand.Press(Key.E);
        _host.Run(0.2);
        Assert.True(Player.ActiveInHierarchy);
        Assert.Equal(-1, Player.GetComponentInChildren<Animator>()!.GetInteger("AirState"));
        Assert.True(Vector3.Distance(Place, vehicle.Transform.Position) < 5);
    }

    [Fact]
    public void FromItsParkingPlaceTheTankFellsAllWithinReach()
    {
        Use("tank", new Vector3(0, 0.1f, -3));
        var men = World.FindAll<HitPointsSystem>().FindAll(static unit => unit.Object.Name.StartsWith("straw", StringComparison.Ordinal));
        Assert.Equal(4, men.Count);
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(7);
        Assert.Equal(3, men.Count(static man => man.HitPoints.Minimum));
    }

    /// <summary>To the right is west: whoever stands at the gun looks south.</summary>
    [Fact]
    public void KeysTurnTheGunOnItsStandOnlyForWhoeverIsThere()
    {
        Use("gun", new Vector3(0, 0.1f, 2));
        var barrels = World.FindByName("barrels")!.Transform;
        _host.Hand.Hold(Key.D);
        _host.Run(0.5);
        _host.Hand.Release(Key.D);
        _host.Run(0.5);
        var way = barrels.Forward;
        Assert.InRange(way.X, -0.8f, -0.3f);
        _host.Hand.Press(Key.E);
        _host.Hand.Hold(Key.A);
        _host.Run(0.5);
        Assert.Equal(way, barrels.Forward);
    }

    [Fact]
    public void TheLookoutIsLeftByWhoeverDrivesAway()
    {
        Use("car", new Vector3(0, 0.1f, 3));
        for (var i = 0; i < 5 && Eye.Object.GetComponentInParent<FPCamera>() == null; i++) _host.Hand.Press(Key.V);
        Assert.NotNull(Eye.Object.GetComponentInParent<FPCamera>());
        _host.Hand.Hold(Key.W);
        _host.Run(4);
        Assert.Null(Eye.Object.GetComponentInParent<FPCamera>());
    }

    private void Use(string name, Vector3 beside)
    {
        Player.Transform.Position = World.FindByName(name)!.Transform.Position + beside;
        _host.Step(3);
        _host.Hand.Press(Key.E);
        _host.Run(0.5);
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };

    private float Speed()
    {
        var before = Place;
        _host.Step(3);
        return Flat(Place - before).Length() / (3 * Frame);
    }

    private Vector3[] Feet()
    {
        var model = Player.GetComponent<ModelRenderer>()!;
        return [model.Bone("leftFoot")!.Position, model.Bone("rightFoot")!.Position];
    }
}
