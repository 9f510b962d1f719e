using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// An upright capsule that walks: it slides along walls, climbs steps and slopes, and stays on the ground on its way down.
/// It is moved by code alone. Works in frames and, shown between the steps, in physics steps. Without a centre of its own it
/// stands on its object's place.
/// </summary>
public sealed class CharacterController : PillarCollider
{
    /// <summary>How much smaller than it is shown it goes about, so that it never begins a way inside something.</summary>
    private const float Gap = 0.02f;
    private const int Bends = 4;

    /// <summary>With which it pushes what is loose.</summary>
    private const float Strength = 600;

    private Body _body = null!;
    private Vector3 _place;
    private float _fall;
    private float _radius;
    private float _half;

    /// <summary>Climbs what is no higher.</summary>
    public float StepHeight { get; set; } = 0.3f;

    /// <summary>Climbs what is no steeper, in degrees.</summary>
    public float Slope { get; set; } = 45;

    /// <summary>The last move ended on the ground.</summary>
    public bool IsGrounded { get; private set; }

    /// <summary>What the last move really made of its way, in units a second.</summary>
    public Vector3 Velocity { get; private set; }

    private float Steepest => MathF.Cos(Slope * Angles.ToRadians);

    protected internal override void OnCreate()
    {
        _body = Object.GetComponent<Body>() ?? Object.AddComponent<Body>();
        _body.IsKinematic = true;
        if (Center == Vector3.Zero) Center = new Vector3(0, Height / 2, 0);
    }

    /// <summary>Walks with a speed in units a second, whose height does not count, and falls by itself.</summary>
    public void SimpleMove(Vector3 speed)
    {
        var seconds = World.Time.Delta;
        _fall = IsGrounded ? 0 : _fall + (World.Physics.Gravity.Y * seconds);
        Move(new Vector3(speed.X, _fall, speed.Z) * seconds);
    }

    /// <summary>Goes this way as far as it is free.</summary>
    public void Move(Vector3 way)
    {
        if (!IsActive) return;
        World.Physics.Sync();
        var scale = Vector3.Abs(Transform.WorldScale);
        (_radius, _half) = (MathF.Max(OwnRadius(scale) - Gap, Gap), HalfPillar(scale));
        var start = Transform.Position;
        _place = start + Vector3.Transform(Center * Transform.WorldScale, Transform.Rotation);
        var offset = _place - start;
        var stays = IsGrounded && way.Y <= 0;
        IsGrounded = false;
        Free();
        Walk(way with { Y = 0 }, stays);
        if (way.Y > 0) Advance(new Vector3(0, way.Y, 0), out _);
        else Drop(-way.Y, stays);
        var end = _place - offset;
        Velocity = World.Time.Delta > 0 ? (end - start) / World.Time.Delta : Vector3.Zero;
        _body.Go(end);
    }

    /// <summary>Goes along the ground and climbs what is low enough.</summary>
    private void Walk(Vector3 way, bool climbs)
    {
        if (way == Vector3.Zero) return;
        var start = _place;
        if (Slide(way) || !climbs) return;

        // Once more from higher up: what stopped it may be a step.
        var stopped = _place;
        _place = start;
        Advance(new Vector3(0, StepHeight, 0), out _);
        var raised = _place.Y - start.Y;
        Slide(way);
        var isGround = Advance(new Vector3(0, -raised, 0), out var ground) && IsWalkable(ground);
        if (!isGround || Along(_place) <= Along(stopped) + 1e-4f) _place = stopped;

        float Along(Vector3 place) => Vector3.Dot(place - start, way);
    }

    /// <summary>Follows a way round what it meets; false if something steep stood there.</summary>
    private bool Slide(Vector3 way)
    {
        var free = true;
        var first = way;
        for (var i = 0; i < Bends && way.LengthSquared() > 1e-8f; i++)
        {
            var length = way.Length();
            var before = _place;
            if (!Advance(way, out var hit)) return free;
            var left = way * MathF.Max(1 - (Vector3.Distance(before, _place) / length), 0);
            var normal = hit.Normal;
            if (normal.Y < Steepest)
            {
                free = false;
                normal.Y = 0;
                if (normal == Vector3.Zero) return false;
                normal = Vector3.Normalize(normal);
                Lean(hit, -normal, -Vector3.Dot(first, normal));
            }

            way = left - (normal * MathF.Min(Vector3.Dot(left, normal), 0));
            // Up a slope as fast as on the flat.
            if (normal.Y > 0 && way != Vector3.Zero) way *= left.Length() / way.Length();
            // In a corner it stands still instead of trembling from wall to wall.
            if (Vector3.Dot(way, first) <= 0) return free;
        }

        return free;
    }

    /// <summary>Pushes something loose until it goes as fast as the walker.</summary>
    private void Lean(RayHit hit, Vector3 way, float length)
    {
        if (hit.Collider.Body is not { IsKinematic: false } body || World.Time.Delta == 0) return;
        var lacks = (length / World.Time.Delta) - Vector3.Dot(body.Velocity, way);
        if (lacks > 0) body.AddForceAt(way * MathF.Min(lacks * body.Mass / World.Time.Delta, Strength), hit.Point);
    }

    /// <summary>Falls by a height; whoever stood on the ground follows it down a step.</summary>
    private void Drop(float height, bool stays)
    {
        var before = _place;
        var reach = height + (stays ? StepHeight : Gap);
        if (Advance(new Vector3(0, -reach, 0), out var hit))
        {
            if (IsWalkable(hit))
            {
                IsGrounded = true;
                return;
            }

            // Down along what is too steep to stand on.
            var left = MathF.Max(height - (before.Y - _place.Y), 0);
            var down = new Vector3(0, -left, 0);
            Advance(down - (hit.Normal * Vector3.Dot(down, hit.Normal)), out _);
            return;
        }

        _place = before - new Vector3(0, height, 0);
    }

    /// <summary>Whether one can stand there. At an edge the capsule feels a slant where the surface behind it is flat.</summary>
    private bool IsWalkable(RayHit hit)
    {
        if (hit.Normal.Y >= Steepest) return true;
        var inward = hit.Normal with { Y = 0 };
        if (hit.Normal.Y <= 0 || inward == Vector3.Zero) return false;
        var above = hit.Point - (Vector3.Normalize(inward) * Gap) + new Vector3(0, 0.1f, 0);
        return World.Physics.Ray(above, -Vector3.UnitY, out var surface, 0.2f, triggers: false) && surface.Normal.Y >= Steepest;
    }

    /// <summary>Goes straight until something is in the way, and tells what.</summary>
    private bool Advance(Vector3 way, out RayHit hit)
    {
        var length = way.Length();
        hit = default;
        if (length == 0) return false;
        way /= length;
        var met = World.Physics.Sweep(this, _place, _radius, _half, way, length + Gap, out hit);
        // Along a surface the way to keep clear of it is longer.
        if (met) length = Math.Clamp(hit.Distance - (Gap / MathF.Max(-Vector3.Dot(way, hit.Normal), 0.1f)), 0, length);
        _place += way * length;
        return met;
    }

    /// <summary>Steps out of what has moved into it, or too near.</summary>
    private void Free()
    {
        for (var i = 0; i < Bends && World.Physics.Push(this, _place, _radius + Gap, _half, Gap / 2, out var way); i++) _place += way;
    }
}
