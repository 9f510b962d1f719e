/*
 * Checks the smaller parts that dress a battle: the distance walked, team colours, palettes,
 * moving points, hands and the lobby camera. The tests build small objects of their own on a
 * shared kind of Lane, new for each test, and mostly send them messages directly. Where time
 * matters they step or run the host and look at what has changed. An Ear stands where a subscriber
 * would and counts what it is told.
 */
using System.Numerics;
using Varnok.ANIMATOR;
using Varnok.Engine;
using Varnok.Tests.Weapons;
using Xunit;

namespace Varnok.Tests.Scenery;

public sealed class SceneryTests : IDisposable
{
    private readonly Lane _lane = new();

    public void Dispose() => _lane.Dispose();

    [Fact]
    public void TheStatisticsHearOfTheWayThatSomebodyWent()
    {
        var ear = new Ear("statistics");
        var walker = new SceneObject("walker");
        walker.AddComponent<DistanceCalculator>().AddSubscriber(ear);
        // 120 steps of 0.05 make a way of 6, though he ends where he began. The last message must
        // tell about 3, so the steps are added up; the distance between two places would be near
        // 0.
        for (var i = 0; i < 120; i++)
        {
            // To and fro: he ends where he began.
            walker.Transform.Position += Vector3.UnitX * (i % 2 == 0 ? 0.05f : -0.05f);
            _lane.Host.Step();
        }

        Assert.Equal(3, ear.Last(Message.StatisticUpdate).Get<float>(), 0.15f);
        var told = ear.Count(Message.StatisticUpdate);
        // What was still to be told may come in one last message. After that, standing still must
        // tell nothing more.
        _lane.Host.Run(1.1);
        var rest = ear.Count(Message.StatisticUpdate);
        _lane.Host.Run(2);
        Assert.InRange(rest, told, told + 1);
        Assert.Equal(rest, ear.Count(Message.StatisticUpdate));
    }

    [Fact]
    public void ATeamsColourReachesTheBodiesAndNotTheirShadows()
    {
        var car = new SceneObject("car");
        var body = car.AddComponent<MeshRenderer>();
        new SceneObject("Shadow", car).AddComponent<MeshRenderer>();
        new SceneObject("glass", car) { Tag = "IgnoreMaterials" }.AddComponent<MeshRenderer>();
        // The shadow is left out by its name and the glass by its tag, so only the body is
        // painted.
        var bodies = car.AddComponent<MaterialsContainer>().Renderers;
        Assert.Equal([body], bodies);

        var red = new Color(1, 0, 0);
        // The team is the index into textures: 1 gives red. There is no entry for team 2, and the
        // body must keep its red.
        var changer = car.AddComponent<DiffuseChanger>(made => (made.renderers, made.textures) = ([.. bodies], [new BodyMaterial(), new BodyMaterial { color = red }]));
        changer.Reaction(Message.SetTeam, [1]);
        changer.Reaction(Message.SetTeam, [2]);
        Assert.Equal(red, body.Color);
    }

    [Fact]
    public void AVariantPaintsOnlyWhatItNames()
    {
        Color red = new(1, 0, 0), blue = new(0, 0, 1);
        var uniform = new Palette([new("shirt", red), new("hair", red)]);
        var soldier = new SceneObject("soldier").AddComponent<ModelRenderer>(made => made.Palette = uniform);
        var material = BodyMaterial.Of(soldier);
        // The shirt is named twice and must end up blue, as in the second entry. The hair is not
        // named and stays red.
        new TextureVariant { textures = [new() { name = "shirt", texture = Color.White }, new() { name = "shirt", texture = blue }] }.Apply(material);
        material.Apply(soldier);
        Assert.Equal(new Palette([new("shirt", blue), new("hair", red)]), soldier.Palette);
        // The palette given to the soldier may be shared by others, so painting him must not
        // change it.
        Assert.Equal(red, uniform.Colors["shirt"]);
    }

    [Fact]
    public void ManyPointsMoveOnAtOnce()
    {
        var places = Enumerable.Range(0, 1000).Select(static i => new Vector3(i, 0, 0)).ToArray();
        var speeds = Enumerable.Range(0, 1000).Select(static i => new Vector3(0, i, 0)).ToArray();
        // Each index reads and writes only its own place, so the order of the parallel calls does
        // not matter. Point 10 moves with speed 10 for 0.5 and ends at (10, 5, 0).
        Parallel.For(0, places.Length, new PointJob(speeds, places, 0.5f).Execute);
        Assert.All(places, static (place, i) => Assert.Equal(new Vector3(i, i * 0.5f, 0), place));
    }

    [Fact]
    public void SimpleHandsStayUntilTheWeaponHasBeenIdle()
    {
        var hands = new SceneObject("hands");
        var controller = hands.AddComponent<AnimatorHands>();
        _lane.Host.Step(2);
        Assert.False(hands.ActiveSelf);
        controller.Reaction(Message.WeaponPrepared, []);
        controller.Reaction(Message.WeaponUsed, []);
        _lane.Host.Run(0.7);
        // The second use starts the idle time anew. 1.4 seconds after the first use the hands are
        // still there, as only 0.7 have passed since this one; at 1.2 they must be gone.
        controller.Reaction(Message.WeaponUsed, []);
        _lane.Host.Run(0.7);
        Assert.True(hands.ActiveSelf);
        _lane.Host.Run(0.5);
        Assert.False(hands.ActiveSelf);
    }

    [Fact]
    public void ALobbysViewTurnsTheShortWayRound()
    {
        var rig = new SceneObject("rig");
        rig.AddComponent<Camera>();
        var lobby = rig.AddComponent<CameraInBase>(static made => made.rotationSpeed = 0);
        _lane.Host.Step();
        // The speed is 60 only for the step in which Move begins. With it back at 0, the turn must
        // still go on to its end.
        lobby.rotationSpeed = 60;
        lobby.StartRoutine(lobby.Move(350));
        _lane.Host.Step();
        lobby.rotationSpeed = 0;
        for (var i = 0; i < 700; i++)
        {
            _lane.Host.Step();
            var yaw = Angles.ToEuler(rig.Transform.Rotation).Y;
            // From 0 to 350 the short way is 10 degrees backwards. A yaw between these bounds
            // would mean that the camera went the long way round or overshot.
            Assert.True(yaw is < 0.1f or > 349.9f);
        }

        Assert.Equal(350, Angles.ToEuler(rig.Transform.Rotation).Y, 0.1f);
    }
}
