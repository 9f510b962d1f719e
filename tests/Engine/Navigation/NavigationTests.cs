/*
 * Builds walls, steps and houses in a Playground and asks the navigation for ways between points
 * and for the nearest place to stand. Physics lines then check independently that no stretch of a
 * way cuts through a wall. Path refills the shared list _corners, so a test has to look at one way
 * before it asks for the next.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Physics;
using Xunit;

namespace Varnok.Tests.Navigation;

public sealed class NavigationTests : IDisposable
{
    private readonly Playground _ground = new();
    private readonly List<Vector3> _corners = [];

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void AWayGoesRoundAWallAndKeepsOffIt()
    {
        // The wall reaches from z = -5 to 5, so a way along z = 1 has to bend round one end.
        var wall = _ground.Box("wall", new Vector3(0, 1, 0), new Vector3(0.5f, 2, 10));
        Vector3 from = new(-4, 0, 1), to = new(4, 0, 1);
        Assert.True(_ground.World.Navigation.Path(from, to, _corners));
        Assert.Equal(from, _corners[0]);
        Assert.Equal(to, _corners[^1]);
        Assert.InRange(_corners.Count, 3, 6);
        // The lines run one unit above the ground, at half the height of the wall, so that they
        // would meet the wall and not the floor.
        for (var i = 1; i < _corners.Count; i++)
            Assert.False(_ground.World.Physics.Line(_corners[i - 1] + Vector3.UnitY, _corners[i] + Vector3.UnitY), $"the wall is between {_corners[i - 1]} and {_corners[i]}");

        wall.Transform.Position = new Vector3(0, 1, 30);
        // The wall has moved after a way was already found, so the ground is baked again before
        // asking; the way is then a straight line of two corners.
        _ground.World.Navigation.Bake();
        Assert.True(_ground.World.Navigation.Path(from, to, _corners));
        Assert.Equal([from, to], _corners);
    }

    [Fact]
    public void OneWalksUpStepsAndUnderABridgeButNotOntoARoof()
    {
        // The tops rise by 0.3 a step, up to 1.8 at z = 5.5, where the bridge begins with its top
        // at 2. Beneath it 1.8 units stay free to walk through.
        for (var i = 0; i < 6; i++) _ground.Box($"step{i}", new Vector3(-10, (i + 1) * 0.15f, i), new Vector3(3, (i + 1) * 0.3f, 1));
        _ground.Box("bridge", new Vector3(-4, 1.9f, 8), new Vector3(15, 0.2f, 5));
        _ground.Box("house", new Vector3(8, 1.5f, -6), new Vector3(4, 3, 4));
        var navigation = _ground.World.Navigation;

        Assert.True(navigation.Path(new Vector3(-10, 0, -3), new Vector3(2, 2, 8), _corners));
        Assert.Contains(_corners, static corner => corner.Y is > 1.5f and < 2.1f);
        Assert.True(navigation.Path(new Vector3(0, 0, 2), new Vector3(0, 0, 14), _corners));
        Assert.Equal(2, _corners.Count);

        var buffer = new Vector3[2];
        // The start is on the roof of the house, at height 3, from where no way leads down.
        Assert.Equal(0, navigation.Corners(new Vector3(8, 3, -6), Vector3.Zero, buffer));
        // The way over the steps bends, but no more corners are given than the buffer has room
        // for.
        Assert.Equal(2, navigation.Corners(new Vector3(-10, 0, -3), new Vector3(2, 2, 8), buffer));
    }

    /// <summary>And as far from its wall as a body needs, wherever the house stands.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.12f)]
    [InlineData(0.24f)]
    [InlineData(0.36f)]
    public void ThePointNearestToOneInsideAHouseIsBesideIt(float house)
    {
        // The squares begin there, so the house stands differently on them each time.
        _ground.Box("post", new Vector3(-20, 1, 0), new Vector3(1, 2, 1));
        _ground.Box("house", new Vector3(house, 3, 0), new Vector3(6, 6, 6));
        var navigation = _ground.World.Navigation;
        Assert.True(navigation.Nearest(new Vector3(house + 2.5f, 0, 0), out var beside));
        // The house ends 3 from its centre, so the point has to keep at least 0.34 from the wall.
        Assert.InRange(beside.X - house, 3.34f, 4.2f);
        Assert.Equal(0, beside.Y, 0.01f);
        Assert.False(navigation.Nearest(new Vector3(0, 40, 0), out _));
    }

    [Fact]
    public void OnAWideMeadowThinWallsAndBasinsAreSeen()
    {
        _ground.Box("meadow", new Vector3(0, -1.1f, 0), new Vector3(700, 2, 700));
        // A yard with one door, behind walls as thin as boards, and a basin whose water nobody can reach.
        _ground.Box("north", new Vector3(0, 1, 5), new Vector3(10, 2, 0.06f));
        _ground.Box("south", new Vector3(0, 1, -5), new Vector3(10, 2, 0.06f));
        _ground.Box("east", new Vector3(5, 1, 0), new Vector3(0.06f, 2, 10));
        // This wall runs from z = -5 only to 3, and the two units left up to the north wall are
        // the door.
        _ground.Box("west", new Vector3(-5, 1, -1), new Vector3(0.06f, 2, 8));
        foreach (var (x, z) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
            _ground.Box("basin", new Vector3(20 + (x * 2), 0.5f, z * 2), new Vector3(x == 0 ? 4 : 0.2f, 1, z == 0 ? 4 : 0.2f));
        var navigation = _ground.World.Navigation;

        Vector3 yard = new(3, 0, 0);
        foreach (var from in new[] { new Vector3(12.3f, 0, 0.4f), new Vector3(0, 0, -40), new Vector3(300, 0, 20) })
        {
            Assert.True(navigation.Path(from, yard, _corners));
            Assert.Equal((from, yard), (_corners[0], _corners[^1]));
            for (var i = 1; i < _corners.Count; i++)
                Assert.False(_ground.World.Physics.Line(_corners[i - 1] + Vector3.UnitY, _corners[i] + Vector3.UnitY), $"a wall is between {_corners[i - 1]} and {_corners[i]}");
        }

        Assert.True(navigation.Nearest(new Vector3(20, 0, 0), out var beside));
        // The basin's walls stand 2 from its centre, so a point nearer than that would be inside,
        // where no way leads.
        Assert.InRange(Vector3.Distance(beside, new Vector3(20, 0, 0)), 2, 3.5f);
        Assert.True(navigation.Path(yard, beside, _corners));
    }
}
