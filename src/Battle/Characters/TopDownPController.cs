using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Moves a unit that is seen from above: the body at once, and what is seen of it softly behind, on an object of its own.
/// </summary>
public class TopDownPController : PController
{
    private const float Softness = 5;
    private const float ObstacleRadius = 3.5f;

    /// <summary>A unit that is farther from its look has been put elsewhere and does not glide there.</summary>
    private const float Jump = 5;

    /// <summary>How far ahead the player's unit notices a wall.</summary>
    private const float Feeler = 1.6f;

    public Transform? direction;

    private CharacterController? _characterController;
    private Vector3 _aim;
    private bool _started;
    private SceneObject? _interpolator;
    private Vector3 _interpolatorPosition;

    public override SceneObject Model => ColliderInfo?.Model ?? Object;

    /// <summary>Makes the unit one that climbs and slides along walls, in place of its body.</summary>
    public CharacterController CharacterController
    {
        get
        {
            if (_characterController != null) return _characterController;
            _characterController = GetComponent<CharacterController>() ?? Object.AddComponent<CharacterController>();
            (_characterController.Center, _characterController.Height, _characterController.Radius) = (new Vector3(0, 1.5f, 0), 3, 1);
            if (GetComponent<CapsuleCollider>() is { } capsule) capsule.Enabled = false;
            rigidbody?.IsKinematic = true;
            return _characterController;
        }
    }

    /// <summary>Carries what is seen of the unit.</summary>
    public Transform Interpolator
    {
        get
        {
            if (_interpolator.Exists()) return _interpolator.Transform;
            _interpolator = new SceneObject("interpolator");
            _interpolator.Transform.Position = Transform.Position;
            if (Model != Object)
            {
                Model.SetParent(_interpolator, keepWorld: false);
                Model.Transform.LocalPosition = Vector3.Zero;
            }

            if (!IsMine || !World.Layers.Has("PlayerObstacle")) return _interpolator.Transform;
            _interpolator.Layer = World.Layers.Index("PlayerObstacle");
            _interpolator.AddComponent<SphereCollider>(sphere => (sphere.Radius, sphere.IsTrigger) = (ObstacleRadius, true));
            return _interpolator.Transform;
        }
    }

    public static float GetSqrMagniture(Vector3 vector) => (vector.X * vector.X) + (vector.Z * vector.Z);

    protected override void OnStart()
    {
        direction ??= Transform;
        rigidbody ??= GetComponent<Body>();
        _interpolatorPosition = Transform.Position;
        Interpolator.Position = _interpolatorPosition;
        AnimatorSystem.InitSimple(this);
        base.OnStart();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Move(World.Time.Delta);
        Gravity(World.Time.Delta);
        var s = GetSqrMagniture(axis);
        _started |= s > 0;
        var pace = speed.current < speed.min ? MathF.Min(s, 0.4f) : _started ? 1 : 0;
        AnimatorSystem.Move(movement, pace);
        if (GetSqrMagniture(velocity) <= 0) return;
        _aim = new Vector3(position.X + velocity.X, _aim.Y, position.Z + velocity.Z);
        AnimatorSystem.Aim(_aim);
    }

    /// <summary>Nobody slides on when a match has ended.</summary>
    protected override void OnDisable()
    {
        if (rigidbody.Exists()) rigidbody.Velocity = Vector3.Zero;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _interpolator?.Destroy();
    }

    protected override void Move(float deltaTime)
    {
        CalculateMovement();
        rigidbody?.Velocity = movement;
        Follow(deltaTime * Softness);
        velocity = movement;
    }

    /// <summary>Nobody wants to stand before a wall: straight on, the player's unit runs along it, the shorter way round.</summary>
    protected override void CalculateMovement()
    {
        base.CalculateMovement();
        if (!isMine || movement == Vector3.Zero) return;
        var pace = movement.Length();
        var way = movement / pace;
        var chest = Transform.Position + Vector3.UnitY;
        if (!World.Physics.Ray(chest, way, out var hit, Feeler, World.Layers.Mask("Default"), triggers: false) || hit.Collider.Body is { IsKinematic: false }) return;
        // Who comes at a slant slides on by himself.
        if (Vector3.Dot(hit.Normal, way) > -0.85f) return;
        var along = Vector3.Normalize(new Vector3(-hit.Normal.Z, 0, hit.Normal.X));
        var side = Vector3.Dot(along, hit.Point - hit.Collider.Bounds.Center);
        movement = along * (side < 0 ? -pace : pace);
    }

    private void Follow(float share)
    {
        var way = position - _interpolatorPosition;
        if (GetSqrMagniture(way) > Jump * Jump) share = 1;
        _interpolatorPosition += new Vector3(way.X, 0, way.Z) * share;
        Interpolator.Position = _interpolatorPosition;
    }
}
