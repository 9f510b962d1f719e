using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Varnok.Engine;

/// <summary>
/// What is solid, falls and touches. Goes on in steps of a fixed length, as many as fit into a frame: step hooks, pushes,
/// the solver, then triggers and collisions, then the routines that wait for it.
/// </summary>
public sealed partial class Physics
{
    public const float StepSeconds = 0.02f;

    /// <summary>
    /// Rounds in which things are kept apart, and in which the speed that this took is taken back: few of the second, and
    /// people who stand too close fly apart.
    /// </summary>
    private static readonly (int, int) Rounds = (4, 12);

    private static int _isPrepared;

    private readonly World _world;
    private readonly List<Collider> _queued = [];
    private readonly List<Transform> _moved = [];
    private readonly List<Body> _pushed = [];
    private readonly List<Body> _moving = [];
    private readonly Touches _touches;
    private Jitter2.World? _solver;
    private double _due;
    private int _numbers;
    private Transform? _shown;

    internal Physics(World world)
    {
        _world = world;
        _touches = new Touches();
        _passes = Passes;
        _stops = Stops;
    }

    public Vector3 Gravity
    {
        get;
        set
        {
            field = value;
            if (_solver != null) _solver.Gravity = value;
        }
    } = new(0, -9.81f, 0);

    /// <summary>The step hooks are running.</summary>
    internal bool IsStepping { get; private set; }

    /// <summary>How many steps have passed.</summary>
    public long Steps { get; private set; }

    /// <summary>Made with the first thing that is solid: games without any have none.</summary>
    private Jitter2.World Solver
    {
        get
        {
            if (_solver != null) return _solver;
            _solver = new Jitter2.World { SolveMode = SolveMode.Deterministic, Gravity = Gravity, SolverIterations = Rounds, BroadPhaseFilter = _touches, NarrowPhaseFilter = _touches };
            _solver.DynamicTree.Filter = MayMeet;
            return _solver;
        }
    }

    /// <summary>Runs the steps that are due in this frame and shows bodies where they are by now.</summary>
    internal void Run()
    {
        _due += _world.Time.Delta;
        if (_due >= StepSeconds)
        {
            Sync();
            Show(1);
        }

        while (_due >= StepSeconds)
        {
            _due -= StepSeconds;
            Step();
        }

        if (_moving.Count == 0) return;
        Sync();
        Show((float)(_due / StepSeconds));
    }

    /// <summary>
    /// Compiles what the solver has for this very processor, which no program can bring along ready. It takes longer than a
    /// frame, so another thread does it while a scene loads.
    /// </summary>
    internal static void Prepare()
    {
        if (Interlocked.Exchange(ref _isPrepared, 1) != 0) return;
        const BindingFlags own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;
        foreach (var type in (ReadOnlySpan<Type>)[typeof(DynamicTree), typeof(TreeBox), typeof(ContactData), typeof(ContactData.Contact), typeof(ColliderShape), typeof(Body)])
            foreach (var method in type.GetMethods(own))
                if (!method.ContainsGenericParameters && !method.IsAbstract) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }

    internal void Close()
    {
        _solver?.Dispose();
        _solver = null;
    }

    private void Step()
    {
        Steps++;
        var frame = _world.Time.BeginStep(StepSeconds);
        IsStepping = true;
        _world.RunPhysicsHooks();
        IsStepping = false;
        Sync();
        if (_solver != null)
        {
            foreach (var body in _pushed)
            {
                body.IsPushed = false;
                body.SetOut();
                body.TakePushes();
            }

            _pushed.Clear();
            _touches.Step = Steps;
            _solver.Step(StepSeconds, false);
            TakePlaces();
            _touches.Tell();
        }

        _world.Routines.ResumeAfterPhysics();
        _world.Time.EndStep(frame);
    }

    private void TakePlaces()
    {
        foreach (var rigid in _solver!.RigidBodies.Active)
            if (rigid.Tag is Body { MovesByItself: true } body) Carry(body);
        foreach (var body in _moving)
        {
            body.Take();
            if (body.IsFast) LookAlong(body);
        }

        Show(1);
    }

    /// <summary>The solver knew who was near before the step; who is fast has come to others since.</summary>
    private void LookAlong(Body body)
    {
        foreach (var collider in body.Colliders)
        {
            var (min, max) = collider.Bounds;
            _found.Clear();
            _solver!.DynamicTree.Query(_found, new JBoundingBox(Vector3.Min(min, min - body.LastWay), Vector3.Max(max, max - body.LastWay)));
            foreach (var other in _found)
                foreach (var part in collider.Parts)
                    if (MayMeet(part, other)) _touches.Watch(part, (RigidBodyShape)other);
        }
    }

    private void Show(float share)
    {
        var kept = 0;
        foreach (var body in CollectionsMarshal.AsSpan(_moving))
        {
            _shown = body.Transform;
            if (body.Show(share)) _moving[kept++] = body;
            else body.IsMoving = false;
        }

        _moving.RemoveRange(kept, _moving.Count - kept);
        _shown = null;
    }

    /// <summary>Shows a body where it was within the last step, unless somebody has moved it since.</summary>
    internal void Show(Body body, float share)
    {
        if (body.Transform.IsQueued) return;
        _shown = body.Transform;
        body.Show(share);
        _shown = null;
    }

    /// <summary>Takes over what was added, changed and moved by hand since the last time.</summary>
    internal void Sync()
    {
        for (var i = 0; i < _moved.Count; i++)
        {
            var transform = _moved[i];
            transform.IsQueued = false;
            foreach (var component in transform.Object.Components)
            {
                if (component is Body body) body.Follow();
                else if (component is Collider collider) collider.Changed();
            }
        }

        _moved.Clear();
        for (var i = 0; i < _queued.Count; i++)
        {
            _queued[i].IsQueued = false;
            _queued[i].Settle(this);
        }

        _queued.Clear();
    }

    /// <summary>A transform with something solid on it has another place in the world.</summary>
    internal void Moved(Transform transform)
    {
        // What the physics themselves move takes along only bodies of its own below, such as a weapon in a hand.
        if (_shown != null && (transform == _shown || transform.Object.GetComponent<Body>() is not { IsKinematic: true })) return;
        transform.IsQueued = true;
        _moved.Add(transform);
    }

    /// <summary>The object stands on another layer now, and meets others than before.</summary>
    internal static void LayerChanged(SceneObject item)
    {
        foreach (var component in item.Components)
            if (component is Collider collider) collider.Rejoin();
    }

    internal void Queue(Collider collider) => _queued.Add(collider);

    internal void Push(Body body)
    {
        if (body.IsPushed) return;
        body.IsPushed = true;
        _pushed.Add(body);
    }

    /// <summary>A body was moved by code within a step: it is shown on its way like any other.</summary>
    internal void Carry(Body body)
    {
        if (body.IsMoving) return;
        body.IsMoving = true;
        _moving.Add(body);
    }

    internal int NextNumber() => ++_numbers;

    internal RigidBody MakeBody(Body body)
    {
        var rigid = Solver.CreateRigidBody();
        rigid.Tag = body;
        return rigid;
    }

    internal RigidBody MakeStatic(Transform place)
    {
        var rigid = Solver.CreateRigidBody();
        rigid.MotionType = MotionType.Static;
        // The higher friction of two counts, so this leaves it to what moves.
        rigid.Friction = 0;
        rigid.Position = place.Position;
        rigid.Orientation = place.Rotation;
        return rigid;
    }

    internal static void MoveStatic(RigidBody rigid, Transform place)
    {
        Vector3 position = rigid.Position;
        Quaternion turn = rigid.Orientation;
        if (position != place.Position) rigid.Position = place.Position;
        if (turn != place.Rotation) rigid.Orientation = place.Rotation;
    }

    internal void WakeAround(Collider collider)
    {
        foreach (var part in collider.Parts)
        {
            _found.Clear();
            _solver!.DynamicTree.Query(_found, part.WorldBoundingBox);
            foreach (var proxy in _found) ((IColliderPart)proxy).Owner.Holder?.Wake();
        }
    }

    internal void Refit(RigidBodyShape part) => _solver!.DynamicTree.Update(part);

    internal void Remove(RigidBody rigid) => _solver?.Remove(rigid);

    /// <summary>Sorts out pairs for good as soon as they come near each other.</summary>
    private bool MayMeet(Jitter2.Collision.IDynamicTreeProxy a, Jitter2.Collision.IDynamicTreeProxy b)
    {
        if (((RigidBodyShape)a).RigidBody == ((RigidBodyShape)b).RigidBody) return false;
        var (one, other) = (((IColliderPart)a).Owner, ((IColliderPart)b).Owner);
        if (one.Holder == null && other.Holder == null && !one.IsTrigger && !other.IsTrigger) return false;
        return _world.Layers.Meet(one.Object.Layer, other.Object.Layer);
    }
}
