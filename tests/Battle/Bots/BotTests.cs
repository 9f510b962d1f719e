/*
 * Lets bots, spawn points and the choice of targets work in a headless battle world and checks the
 * outcome after some seconds of play. The constructor opens the game, then creates the services
 * and a floor, and the tests reach the services through static members such as those of
 * VelmoreBase. Walker makes a unit with settings, capsule and body, and Bot gives such a unit an
 * AI. Actions added to that AI move the unit while the host runs, which is why places are compared
 * with ranges.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Bots;

public sealed class BotTests : IDisposable
{
    /// <summary>
    /// The last parts of template names, created in this order for each test.
    /// </summary>
    private static readonly string[] Services = ["Coroutines", "ActionsFactory", "Navigation", "GameManager", "RespawnController"];
    private readonly HeadlessHost _host = new();

    public BotTests()
    {
        // The game has to be open before its templates can be created.
        World.Open(GameInfo.Find("battle"));
        foreach (var service in Services) World.Templates.Create($"SystemInstantiator/{service}");
        Box("floor", new Vector3(0, -0.5f, 0), new Vector3(100, 1, 100));
    }

    private World World => _host.World;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void PatrolsRoundAWallThereAndBack()
    {
        // Reaches from -6 to 6 across the straight line between the two points, so the bot has to
        // go round one end.
        Box("wall", new Vector3(0, 1, 10), new Vector3(12, 2, 1));
        var way = new SceneObject("way");
        Point(way, new Vector3(0, 0, 2));
        Point(way, new Vector3(0, 0, 18));
        var bot = Bot(Vector3.Zero);
        bot.AddAction(AIStatus.Calmness, ActionsFactory.CreateAction(AIAction.Patrol, way.AddComponent<Way>(), bot, 0, false));

        _host.Run(25);
        var wasThere = bot.Transform.Position.Z > 17;
        var isBack = false;
        // Looks once a second for up to 40 more seconds and stops as soon as both ends of the way
        // were seen.
        for (var i = 0; i < 40 && !(wasThere && isBack); i++)
        {
            _host.Run(1);
            wasThere |= bot.Transform.Position.Z > 17;
            // Counts only after the far point was reached, because the bot starts at 0 and would
            // otherwise be back from the beginning.
            isBack = wasThere && bot.Transform.Position.Z < 12;
        }

        Assert.True(wasThere, $"got to {bot.Transform.Position}");
        Assert.True(isBack);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WithoutKnownWaysABotGoesStraightAtItsPoint()
    {
        // This navigation has been given no ways, so the bot walks straight ahead into the wall.
        new SceneObject("ways").AddComponent<NavigationSystemAStar>();
        var wall = Box("wall", new Vector3(0, 1, 10), new Vector3(12, 2, 1));
        var bot = Bot(Vector3.Zero);
        bot.AddAction(AIStatus.Calmness, ActionsFactory.CreateAction(AIAction.Movement, new Vector3(0, 0, 18), 0.5f, bot));
        _host.Run(10);
        // The wall's near side is at 9.5 and the capsule's radius is 0.35, so he is held at about
        // 9.15.
        Assert.InRange(bot.Transform.Position.Z, 8, 10);
        wall.Destroy();
        // The action was not given again: it has outlasted the time at the wall and goes on once
        // the way is free.
        _host.Run(5);
        Assert.InRange(bot.Transform.Position.Z, 17, 19);

        Assert.InRange(bot.Ground(new Vector3(3, 4, 3)).Y, -0.3f, 0.3f);
        // From a height of 4 the floor is found, but from 30 it is not, and the point comes back
        // as it was.
        Assert.Equal(new Vector3(3, 30, 3), bot.Ground(new Vector3(3, 30, 3)));
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WhoWasPutSomewhereElsePlansHisWayAnew()
    {
        Box("wall", new Vector3(0, 1, 10), new Vector3(12, 2, 1));
        // Starts behind the wall, so the first plan is a straight line to 30.
        var bot = Bot(new Vector3(0, 0, 12));
        bot.AddAction(AIStatus.Calmness, ActionsFactory.CreateAction(AIAction.Movement, new Vector3(0, 0, 30), 0.5f, bot));
        _host.Run(0.5);
        bot.Transform.Position = new Vector3(0, 0, 5);
        _host.Run(4);
        // With the old plan he would push against the wall at an X of 0. Being more than 2 aside
        // shows that he is on his way round it.
        Assert.True(MathF.Abs(bot.Transform.Position.X) > 2, $"stands at {bot.Transform.Position}");
    }

    [Fact]
    public void BotsToComeAreCountedDownEveryTenSeconds()
    {
        var item = new SceneObject("spawner");
        AIAutoSpawner.Create(item);
        var spawner = item.GetComponent<AIAutoSpawner>()!;
        _host.Run(9.5);
        Assert.Equal(5, spawner.count);
        _host.Run(1);
        Assert.Equal(4, spawner.count);
        // At 60.5 s a sixth interval has passed, but only five bots were to come, so the count
        // must stop at 0.
        _host.Run(50);
        Assert.Equal(0, spawner.count);
    }

    [Fact]
    public void AFollowerPassesThroughAllWhileFarAndStandsWhenNear()
    {
        var bot = Bot(Vector3.Zero);
        bot.AttackDistance = 3;
        var target = new SceneObject("target").Transform;
        target.Position = new Vector3(0, 0, 30);
        bot.AddAction(AIStatus.Calmness, ActionsFactory.CreateFollow(target, bot, -1));

        _host.Run(1);
        // Far from his target he has no collider and nothing can hold him up; it must be on again
        // once he stands near.
        Assert.False(bot.Collider!.Enabled);
        _host.Run(12);
        Assert.True(bot.Collider!.Enabled);
        // The attack distance of 3 is where he stops, with some room for the last steps.
        Assert.InRange(Vector3.Distance(bot.Transform.Position, target.Position), 2, 3.2f);
    }

    [Fact]
    public void ActionsRunInTheOrderOfTheirPriorities()
    {
        var bot = Bot(Vector3.Zero);
        var (first, second) = (new RestAction(0.1f, bot), new RestAction(0.1f, bot));
        bot.AddAction(AIStatus.Calmness, first);
        bot.AddAction(AIStatus.Calmness, second);
        // Both have the same kind and length; the order of adding alone gives the numbers.
        Assert.Equal((0, 1), (first.priority, second.priority));

        _host.Run(0.5);
        Assert.True(first.Ended);
        // Two rests of 0.1 s have had time to end within 0.5 s, so the numbers start at 0 again.
        var urgent = new RestAction(5, bot);
        bot.AddAction(AIStatus.Calmness, urgent);
        _host.Run(1);
        Assert.Equal(0, urgent.priority);
        Assert.True(second.Ended);
        // A rest of 5 s has to be still running after one.
        Assert.False(urgent.Ended);
    }

    [Fact]
    public void OfTheTeamsPointsTheFreeOneIsHandedOut()
    {
        var taken = Spawn(1, Vector3.Zero);
        var free = Spawn(1, new Vector3(20, 0, 0));
        Spawn(2, new Vector3(40, 0, 0));
        // A unit standing on the first point makes it taken; the step below comes before the
        // controller is asked.
        Box("unit", new Vector3(0, 1, 0), Vector3.One).Layer = World.Layers.Index("Unit_Enemy");
        _host.Step();
        var controller = VelmoreBase.RespawnController!;

        // Asked ten times, because a choice by chance between the team's two points could be right
        // once.
        for (var i = 0; i < 10; i++) Assert.Equal(free.Transform, controller.GetPoint(1, 2));
        // The point changes its team before it is destroyed, so it must be gone from the list of
        // team 1 too.
        free.Team = 2;
        free.Object.Destroy();
        _host.Step();
        // The only point left is handed out although somebody stands on it; a team without points
        // gets null.
        Assert.Equal(taken.Transform, controller.GetPoint(1, 2));
        Assert.Null(controller.GetPoint(7, 2));
    }

    [Fact]
    public void AGridOfSpawnPointsLeavesOutWhatIsBuiltOn()
    {
        // Stands on the edge of the area between the corners, from 8.5 to 11.5 along X, and takes
        // away the place it covers.
        Box("house", new Vector3(10, 2, 0), new Vector3(3, 4, 3));
        var controller = (RespawnController)VelmoreBase.RespawnController!;
        (controller.startCorner, controller.endCorner) = (Place(Vector3.Zero), Place(new Vector3(25, 0, -12)));
        controller.Init();
        _host.Step();
        Assert.Equal(5, controller.GetNear(-1, Vector3.Zero, 100, 100)!.Count);
        // A second Init must replace the points and not add to them, so the number stays 5.
        controller.Init();
        _host.Step();
        Assert.Equal(5, controller.GetNear(-1, Vector3.Zero, 100, 100)!.Count);
    }

    [Fact]
    public void TheUnitMostNearlyAheadIsTheTarget()
    {
        var manager = VelmoreBase.GameManager!;
        // Seen from the first unit, which looks along Z, these are 45 degrees aside, about 4
        // degrees aside at 30, and straight ahead at 61. The last has the best angle but is too
        // far away to be chosen.
        var (me, aside, ahead, far) = (Walker(Vector3.Zero), Walker(new Vector3(5, 0, 5)), Walker(new Vector3(2, 0, 30)), Walker(new Vector3(0, 0, 61)));
        foreach (var unit in new[] { me, aside, ahead, far }) manager.AddController(unit);
        Assert.Equal(ahead, manager.GetAngleTech(me));
        ahead.Object.Destroy();
        _host.Step();
        // Nobody took the destroyed unit off the manager, yet the choice passes over it.
        Assert.Equal(aside, manager.GetAngleTech(me));
    }

    private static Transform Place(Vector3 place)
    {
        var item = new SceneObject("place");
        item.Transform.Position = place;
        return item.Transform;
    }

    private static SceneObject Box(string name, Vector3 place, Vector3 size)
    {
        var box = new SceneObject(name);
        box.Transform.Position = place;
        box.AddComponent<BoxCollider>().Size = size;
        return box;
    }

    private static void Point(SceneObject way, Vector3 place) => new SceneObject("point", way).Transform.Position = place;

    private static Spawn Spawn(int team, Vector3 place) => Place(place).Object.AddComponent<Spawn>(spawn => spawn.team = team);

    private static SimpleController Walker(Vector3 place)
    {
        var unit = Place(place).Object;
        unit.AddComponent<SettingsContainer>().SetSetting(SettingName.Speed, new Clamper(4, 4, 6));
        unit.AddComponent<CapsuleCollider>(static body => (body.Height, body.Center, body.Radius) = (1.8f, new Vector3(0, 0.9f, 0), 0.35f));
        // Without rotation the capsule stays upright when it hits something, and without friction
        // it can slide along a wall.
        unit.AddComponent<Body>(static body => (body.Freeze, body.Friction) = (Freeze.Rotation, 0));
        return unit.AddComponent<SimpleController>();
    }

    private static AI Bot(Vector3 place)
    {
        var controller = Walker(place);
        controller.AI = new AI(controller.Object);
        // Read back from the controller, so actions are added to the very AI that moves the unit.
        return (AI)controller.AI;
    }
}
