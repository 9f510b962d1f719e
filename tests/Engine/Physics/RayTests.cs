/*
 * Checks ray, line and overlap queries against colliders whose surfaces can be worked out by hand.
 * Tests place shapes through Playground and ask the world's physics straight away, so the queries
 * must see what was placed or changed since the last frame. The falling stone is the exception and
 * needs the host to run. Disposing also fails a test if the host recorded errors.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Physics;

public sealed class RayTests : IDisposable
{
    private readonly Playground _ground = new("""{ "names": ["Default", "Unit"] }""", """<Model><Colors a="#FFFFFF"/><Ball size="1 1 1" color="a"/></Model>""");

    public void Dispose()
    {
        Assert.Empty(_ground.Host.Errors);
        _ground.Dispose();
    }

    [Fact]
    public void RaysMeetWhatWasPlacedInThisFrameByMaskAndKind()
    {
        var physics = _ground.World.Physics;
        var near = _ground.Ball("near", new Vector3(0, 5, 5), trigger: true);
        var far = _ground.Box("far", new Vector3(0, 5, 10), new Vector3(2, 2, 2));
        near.Object.Layer = _ground.World.Layers.Index("Unit");
        // The direction has length 3, yet distances are in world units: the ball at z 5 with
        // radius 0.5 is met at 4.5, not at 1.5.
        Vector3 start = new(0, 5, 0), way = new(0, 0, 3);

        Assert.True(physics.Ray(start, way, out var hit));
        Assert.Equal((near, 4.5f, new Vector3(0, 5, 4.5f), -Vector3.UnitZ), (hit.Collider, hit.Distance, hit.Point, hit.Normal));
        Assert.True(physics.Ray(start, way, out hit, triggers: false) && hit.Collider == far);
        Assert.True(physics.Ray(start, way, out hit, mask: _ground.World.Layers.Mask("Default")) && hit.Collider == far);
        // A ray that starts inside a collider passes over it, so from the centre of near the first
        // hit is far.
        Assert.True(physics.Ray(near.Transform.Position, way, out hit) && hit.Collider == far);
        Assert.False(physics.Ray(start, way, out _, length: 4));
        Assert.Equal([near, far], physics.RayAll(start, way).Select(static h => h.Collider));
        Assert.True(physics.Line(start, new Vector3(0, 5, 20)));
        // This line ends at z 4, short of the ball's surface at 4.5, so nothing lies between its
        // two points.
        Assert.False(physics.Line(start, new Vector3(0, 5, 4)));
        // The move and the destruction must count at once, since no step follows before the next
        // ray.
        far.Transform.Position = new Vector3(9, 5, 10);
        near.Object.Destroy();
        Assert.False(physics.Ray(start, way, out _));
    }

    [Fact]
    public void ScaledAndTurnedFormsAreMetWhereTheyAreSeen()
    {
        var parent = new SceneObject("parent");
        parent.Transform.Position = new Vector3(0, 5, 0);
        parent.Transform.LocalScale = new Vector3(2);
        parent.Transform.LocalEuler = new Vector3(0, 90, 0);
        var beam = new SceneObject("beam", parent);
        beam.Transform.LocalPosition = new Vector3(3, 0, 0);
        var box = beam.AddComponent<BoxCollider>(b => (b.Size, b.Center) = (new Vector3(1, 1, 4), new Vector3(0, 1, 0)));

        // Scale 2 and the quarter turn put the beam at (0, 5, -6); the box centre rises by 2 to y
        // 7, and its size becomes (2, 2, 8), turned so that the 8 runs along x.
        Assert.Equal(new Bounds(new Vector3(-4, 6, -7), new Vector3(4, 8, -5)).Center, box.Bounds.Center, new Near(1e-4f));
        Assert.Equal(new Vector3(8, 2, 2), box.Bounds.Size, new Near(1e-4f));
        Assert.True(_ground.World.Physics.Ray(new Vector3(3.9f, 20, -6), -Vector3.UnitY, out var hit));
        Assert.Equal(8, hit.Point.Y, 3);

        // Doubled, the capsule has radius 1 and height 6 around (0, 25, -6), so its top is at 28
        // and its near side at z -7.
        var pill = beam.AddComponent<CapsuleCollider>(c => (c.Radius, c.Height, c.Center) = (0.5f, 3, new Vector3(0, 10, 0)));
        Assert.True(_ground.World.Physics.Ray(new Vector3(0, 40, -6), -Vector3.UnitY, out hit) && hit.Collider == pill);
        Assert.Equal(28, hit.Point.Y, 3);
        Assert.True(_ground.World.Physics.Ray(new Vector3(0, 25, -20), Vector3.UnitZ, out hit) && hit.Collider == pill);
        Assert.Equal(-7, hit.Point.Z, 3);
    }

    [Fact]
    public void AModelIsMetAsItIsSeenAndFallsAsItsHull()
    {
        var ball = _ground.World.Models.Get("thing");
        var dome = _ground.Make<MeshCollider>("dome", new Vector3(0, 3, 0), c => c.Model = ball, falls: false);
        dome.Transform.LocalScale = new Vector3(4, 2, 4);
        Assert.True(_ground.World.Physics.Ray(new Vector3(0.1f, 9, 0.1f), -Vector3.UnitY, out var hit) && hit.Collider == dome);
        Assert.Equal(4, hit.Point.Y, 0.05f);
        // (1.9, 1.9) lies inside the dome's bounding square but 2.69 from its axis, beyond the
        // radius of 2, so the ray must go on to the floor.
        Assert.True(_ground.World.Physics.Ray(new Vector3(1.9f, 9, 1.9f), -Vector3.UnitY, out hit) && hit.Collider == _ground.Floor);

        // Resting on the dome would put the stone's centre at 4 + 0.5 = 4.5; being 0.1 off the
        // axis, it rolls off and ends on the floor at its own radius.
        var stone = _ground.Make<MeshCollider>("stone", new Vector3(0.1f, 6, 0), c => c.Model = ball, falls: true);
        _ground.Host.Run(0.5);
        Assert.InRange(stone.Transform.Position.Y, 4.3f, 5);
        _ground.Host.Run(4);
        Assert.Equal(0.5f, stone.Transform.Position.Y, 0.08f);
    }

    [Fact]
    public void AnOverlapCountsWhatFitsIntoTheBufferAndGrowsWithItsColliders()
    {
        var physics = _ground.World.Physics;
        var near = _ground.Ball("near", new Vector3(0, 5, 0));
        // The box's nearest edge is 2.5 away on x and z, 3.54 in all, so a radius of 3 misses it;
        // grown to size 3 it comes within 2.12.
        var corner = _ground.Box("corner", new Vector3(3, 5, 3), Vector3.One);
        var buffer = new Collider[1];
        var found = new List<Collider>();
        physics.Overlap(new Vector3(0, 5, 0), 3, found);
        Assert.Equal([near], found);
        near.Radius = 0.1f;
        corner.Size = new Vector3(3, 1, 3);
        physics.Overlap(new Vector3(0, 5, 0), 3, found);
        // Two, not three: the earlier result in the list is replaced, not added to.
        Assert.Equal(2, found.Count);
        // Two colliders overlap, but the count returned stops at the buffer's length.
        Assert.Equal(1, physics.Overlap(new Vector3(0, 5, 0), 3, buffer));
        Assert.Equal(0, physics.Overlap(new Vector3(0, 5, 2), 1, buffer));
    }
}
