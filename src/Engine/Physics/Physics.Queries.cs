/*
 * Answers rays and ball overlaps for the game, and sweeps and pushes for walkers, from the
 * solver's tree of boxes. The public queries call Sync first, so that waiting changes count; Sweep
 * and Push work on what the last Sync left. The tree's filters take no extra arguments, so each
 * query puts its mask, trigger choice or walker into fields before it asks. These fields and the
 * list _found are shared, also with other parts of Physics, so one query must not run within
 * another.
 */
using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Varnok.Engine;

/// <summary>Rays and overlaps. They see what was added and moved in this very frame, and nothing from within.</summary>
public sealed partial class Physics
{
    /// <summary>
    /// Stands in for endless lengths: infinity times a direction component of 0 would give NaN.
    /// </summary>
    private const float Farthest = 1e5f;

    private readonly DynamicTree.RayCastFilterPre _passes;
    private readonly List<IDynamicTreeProxy> _found = [];
    private readonly DynamicTree.SweepCastFilterPre _stops;
    private Collider? _walker;
    private int _mask;
    private bool _triggers;

    /// <summary>The nearest collider on a line.</summary>
    public bool Ray(Vector3 start, Vector3 direction, out RayHit hit, float length = float.PositiveInfinity, int mask = ~0, bool triggers = true)
    {
        hit = default;
        var size = direction.Length();
        // Comes before the test for a solver, since settling what waits can be what creates it.
        Sync();
        if (_solver == null || size == 0) return false;
        (_mask, _triggers) = (mask, triggers);
        // With a way of length 1 the distances are in world units: a direction of (0, 0, 5) with a
        // length of 3 reaches 3 units, not 15.
        var way = direction / size;
        if (!_solver.DynamicTree.RayCast(start, way, MathF.Min(length, Farthest), _passes, null, out var proxy, out var normal, out var distance)) return false;
        hit = new RayHit(((IColliderPart)proxy!).Owner, start + (way * distance), normal, distance);
        return true;
    }

    /// <summary>All colliders on a line, the nearest first.</summary>
    public List<RayHit> RayAll(Vector3 start, Vector3 direction, float length = float.PositiveInfinity, int mask = ~0, bool triggers = true)
    {
        var hits = new List<RayHit>();
        RayAll(start, direction, hits, length, mask, triggers);
        return hits;
    }

    /// <summary>The same into a list, which is cleared first.</summary>
    public void RayAll(Vector3 start, Vector3 direction, List<RayHit> hits, float length = float.PositiveInfinity, int mask = ~0, bool triggers = true)
    {
        hits.Clear();
        Sync();
        var size = direction.Length();
        if (_solver == null || size == 0) return;
        (_mask, _triggers) = (mask, triggers);
        var way = direction / size;
        length = MathF.Min(length, Farthest);
        _found.Clear();
        // This only gathers candidates by their boxes. The loop then applies the filter, the exact
        // ray test and the length.
        _solver.DynamicTree.Query(_found, (JVector)start, (JVector)(way * length));
        foreach (var proxy in _found)
        {
            if (!Passes(proxy) || !((RigidBodyShape)proxy).RayCast(start, way, out var normal, out var distance) || distance > length) continue;
            hits.Add(new RayHit(((IColliderPart)proxy).Owner, start + (way * distance), normal, distance));
        }

        // Equal distances are ordered by collider number, as the sort alone would leave their
        // order open.
        hits.Sort(static (a, b) => a.Distance == b.Distance ? a.Collider.Number.CompareTo(b.Collider.Number) : a.Distance.CompareTo(b.Distance));
        // Of a collider with many faces the first one counts.
        for (var i = hits.Count - 1; i > 0; i--)
            if (hits[i].Collider.Parts.Length > 1 && IsKnown(hits, i)) hits.RemoveAt(i);
    }

    /// <summary>
    /// Looks only at hits before this one, which are as near or nearer. Of A, B, A the last is
    /// dropped; the caller goes backwards, so removing it shifts nothing that is still to be
    /// checked.
    /// </summary>
    private static bool IsKnown(List<RayHit> hits, int at)
    {
        for (var i = 0; i < at; i++)
            if (hits[i].Collider == hits[at].Collider) return true;
        return false;
    }

    /// <summary>True if something stands between two points.</summary>
    public bool Line(Vector3 from, Vector3 to, int mask = ~0, bool triggers = true) =>
        Ray(from, to - from, out _, Vector3.Distance(from, to), mask, triggers);

    /// <summary>Puts the colliders that a ball touches into a buffer, as many as fit, and returns their number.</summary>
    public int Overlap(Vector3 centre, float radius, Collider[] buffer, int mask = ~0)
    {
        var count = 0;
        Find(centre, radius, mask);
        foreach (var proxy in _found)
        {
            var owner = ((IColliderPart)proxy).Owner;
            // Find sorts by collider number, so a full buffer holds the lowest numbers, not the
            // nearest colliders.
            if (count == buffer.Length) break;
            // Only the first count places are searched, because the rest may still hold entries of
            // an earlier call.
            if (Touches((RigidBodyShape)proxy, centre, radius) && Array.IndexOf(buffer, owner, 0, count) < 0) buffer[count++] = owner;
        }

        return count;
    }

    /// <summary>The same into a list, which is cleared first.</summary>
    public void Overlap(Vector3 centre, float radius, List<Collider> found, int mask = ~0)
    {
        found.Clear();
        Find(centre, radius, mask);
        foreach (var proxy in _found)
        {
            var owner = ((IColliderPart)proxy).Owner;
            // The found list is searched only for owners with several parts, which could otherwise
            // be added once for each face.
            if (Touches((RigidBodyShape)proxy, centre, radius) && !(owner.Parts.Length > 1 && found.Contains(owner))) found.Add(owner);
        }
    }

    /// <summary>The first solid thing in the way of a walker's capsule.</summary>
    internal bool Sweep(Collider walker, Vector3 place, float radius, float half, Vector3 way, float length, out RayHit hit)
    {
        hit = default;
        // Has to be set before the sweep, as the filter Stops reads it.
        _walker = walker;
        if (!Solver.DynamicTree.SweepCastCapsule(radius, half, JQuaternion.Identity, place, way, length, _stops, null, out var proxy, out _, out var point, out var normal, out var distance)) return false;
        Vector3 from = normal;
        // Turns the normal against the movement. For a way of (1, 0, 0), a normal of (0.8, 0.6, 0)
        // becomes (-0.8, -0.6, 0).
        hit = new RayHit(((IColliderPart)proxy!).Owner, point, Vector3.Dot(from, way) > 0 ? -from : from, distance);
        return true;
    }

    /// <summary>How a walker's capsule gets out of the solid thing that it is deepest in.</summary>
    internal bool Push(Collider walker, Vector3 place, float radius, float half, float least, out Vector3 way)
    {
        way = default;
        _walker = walker;
        _found.Clear();
        // The capsule stands upright and half is half its axis without the caps: a radius of 0.4
        // and a half of 0.5 reach 0.9 up and down.
        var reach = new Vector3(radius, radius + half, radius);
        Solver.DynamicTree.Query(_found, new JBoundingBox(place - reach, place + reach));
        var capsule = SupportPrimitives.CreateCapsule(radius, half);
        // Depths up to least are ignored, and each deeper one raises the bar. With a least of
        // 0.01, depths of 0.03 and 0.1 leave only the way out of the second.
        var deepest = least;
        foreach (var proxy in _found)
        {
            if (!Stops(proxy)) continue;
            var part = (RigidBodyShape)proxy;
            var body = part.RigidBody!;
            if (!NarrowPhase.MprEpa(capsule, part, JQuaternion.Identity, body.Orientation, place, body.Position, out _, out _, out var normal, out var depth) || depth <= deepest) continue;
            deepest = depth;
            // The normal is taken as pointing from the capsule into the part, so the negative
            // depth leads back out.
            way = (Vector3)normal * -depth;
        }

        return way != Vector3.Zero;
    }

    private bool Stops(IDynamicTreeProxy proxy)
    {
        var owner = ((IColliderPart)proxy).Owner;
        // Leaves out what a body on the walker's own object holds. A collider without a holder
        // gives null here and so can stop the walker.
        return !owner.IsTrigger && !owner.IsDestroyed && owner.Holder?.Object != _walker!.Object && _world.Layers.Meet(owner.Object.Layer, _walker.Object.Layer);
    }

    private void Find(Vector3 centre, float radius, int mask)
    {
        // Sync goes before the clearing, since WakeAround fills the same list. The list is cleared
        // before the test for a solver, so that callers loop over nothing when there is none.
        Sync();
        _found.Clear();
        if (_solver == null) return;
        (_mask, _triggers) = (mask, true);
        var reach = new Vector3(radius);
        _solver.DynamicTree.Query(_found, new JBoundingBox(centre - reach, centre + reach));
        // Backwards, so that a removal does not shift entries that are still to be checked.
        for (var i = _found.Count - 1; i >= 0; i--)
            if (!Passes(_found[i])) _found.RemoveAt(i);
        // The solver's own order differs from run to run.
        _found.Sort(static (a, b) => ((IColliderPart)a).Owner.Number.CompareTo(((IColliderPart)b).Owner.Number));
    }

    private bool Passes(IDynamicTreeProxy proxy)
    {
        var owner = ((IColliderPart)proxy).Owner;
        // One bit for each layer: a mask of 9 lets through layers 0 and 3. The destroyed are
        // sorted out here because their parts can still be in the tree.
        return !owner.IsDestroyed && (_mask & (1 << owner.Object.Layer)) != 0 && (_triggers || !owner.IsTrigger);
    }

    private static bool Touches(RigidBodyShape part, Vector3 centre, float radius)
    {
        // Boxes, balls and capsules have a direct distance test; mesh faces and hulls need the
        // solver's general one.
        if (part is ColliderShape shape) return shape.Touches(centre, radius);
        var ball = SupportPrimitives.CreateSphere(radius);
        var body = part.RigidBody!;
        return NarrowPhase.Overlap(ball, part, JQuaternion.Identity, body.Orientation, centre, body.Position);
    }
}
