using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Varnok.Engine;

/// <summary>
/// A form that others meet: solid, or a trigger that only tells. It belongs to the nearest <see cref="Engine.Body"/> on its
/// object or above; without one it stands still, and may be moved by its transform.
/// </summary>
public abstract class Collider : Component
{
    private RigidBodyShape[]? _parts;

    /// <summary>Lets everything through and tells who came in and went out.</summary>
    public bool IsTrigger
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Rejoin();
        }
    }

    /// <summary>Its middle, in the object's own units.</summary>
    public Vector3 Center
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    /// <summary>What it is made of: the key of the effects of a hit.</summary>
    public SurfaceMaterial? Surface { get; set; }

    /// <summary>The body that it is a part of, or null.</summary>
    public Body? Body => Rigid == null ? Body.Above(Object) : Holder;

    /// <summary>The upright box around it.</summary>
    public Bounds Bounds
    {
        get
        {
            World.Physics.Sync();
            if (Rigid == null) return new Bounds(Transform.Position, Transform.Position);
            Vector3 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);
            foreach (var part in Parts)
            {
                part.CalculateBoundingBox(Rigid.Orientation, Rigid.Position, out var box);
                min = Vector3.Min(min, box.Min);
                max = Vector3.Max(max, box.Max);
            }

            return new Bounds(min, max);
        }
    }

    /// <summary>What the solver moves it with; null while it is out of the world.</summary>
    internal RigidBody? Rigid { get; private set; }

    internal Body? Holder { get; private set; }

    /// <summary>Counts colliders in the order in which they came into the world.</summary>
    internal int Number { get; private set; }

    /// <summary>The physics step before which it was last moved or changed by hand.</summary>
    internal long MovedAt { get; private set; }

    internal bool IsQueued { get; set; }

    internal RigidBodyShape[] Parts => _parts ??= MakeParts();

    private protected bool HasParts => _parts != null;

    protected internal override void OnEnable()
    {
        Transform.IsWatched = true;
        Changed();
    }

    protected internal override void OnDisable() => Leave();

    /// <summary>Tells that the form is another now; it is taken over before the next step or question.</summary>
    protected internal void Changed()
    {
        if (IsQueued || (Life & LifeState.Enabled) == 0) return;
        IsQueued = true;
        World.Physics.Queue(this);
    }

    /// <summary>Half the size of the box and the thickness of the round skin around it, for an object of this scale.</summary>
    private protected virtual (Vector3 Half, float Skin) Measure(Vector3 scale) => default;

    private protected virtual RigidBodyShape[] MakeParts() => [new ColliderShape(this)];

    private protected virtual bool Fit(Vector3 scale, Vector3 offset, Quaternion turn)
    {
        var (half, skin) = Measure(scale);
        return ((ColliderShape)Parts[0]).Set(half, skin, offset, turn);
    }

    /// <summary>Builds the parts anew, for a form that cannot be changed in place.</summary>
    private protected void Remake()
    {
        Leave();
        _parts = null;
        Changed();
    }

    /// <summary>Takes the present place, form and body over into the solver.</summary>
    internal void Settle(Physics physics)
    {
        if (!IsActive) return;
        var body = Body.Above(Object);
        var joins = Rigid == null || body != Holder;
        if (joins)
        {
            Leave();
            Holder = body;
            Number = physics.NextNumber();
        }

        MovedAt = physics.Steps;
        var scale = Vector3.Abs(Transform.WorldScale);
        var (offset, turn) = body == null ? (Center * Transform.WorldScale, Quaternion.Identity) : body.Locate(this);
        var changed = Fit(scale, offset, turn);
        // A form that had to be built anew comes back in a moment.
        if (Rigid == null && !joins) return;
        if (joins)
        {
            Rigid = body?.Rigid ?? physics.MakeStatic(Transform);
            foreach (var part in Parts) Rigid!.AddShape(part, MassInertiaUpdateMode.Preserve);
            body?.Join(this);
            return;
        }

        if (body == null) Physics.MoveStatic(Rigid!, Transform);
        if (changed)
            foreach (var part in Parts) physics.Refit(part);
        if (body == null)
        {
            // Nobody sleeps on while a wall moves into him.
            if (!IsTrigger) physics.WakeAround(this);
            return;
        }

        if (!changed) return;
        body.Wake();
        if (!IsTrigger) body.Weigh();
    }

    /// <summary>Comes back with the present layer and flag, because pairs are sorted out when they first come near.</summary>
    internal void Rejoin()
    {
        if (Rigid == null) return;
        Leave();
        Changed();
    }

    /// <summary>Takes a new offset within the body whose centre of mass has moved.</summary>
    internal void Shift()
    {
        // Whoever was taken off the body in this frame settles elsewhere in a moment.
        if (Body.Above(Object) != Holder) return;
        var (offset, turn) = Holder!.Locate(this);
        if (!Fit(Vector3.Abs(Transform.WorldScale), offset, turn)) return;
        foreach (var part in Parts) World.Physics.Refit(part);
    }

    internal void Leave()
    {
        if (Rigid is not { } rigid) return;
        Rigid = null;
        if (Holder is { } body)
        {
            foreach (var part in Parts) rigid.RemoveShape(part, MassInertiaUpdateMode.Preserve);
            body.Leave(this);
        }
        else
        {
            World.Physics.Remove(rigid);
        }

        Holder = null;
    }
}
