using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Where a wheel touches the ground: it steers and rolls, and has neither a motor nor springs.</summary>
public class WheelCollider : Component
{
    public float radius = 0.36f;

    private Vector3 _last;
    private float _roll;

    /// <summary>To the right, in degrees.</summary>
    public float SteerAngle { get; set; }

    public void GetWorldPose(out Vector3 place, out Quaternion turn)
    {
        place = Transform.Position;
        var way = Vector3.Dot(place - _last, Transform.Forward);
        _last = place;
        // A jump to another place is no drive.
        if (MathF.Abs(way) < 2) _roll = (_roll + (way / radius)) % MathF.Tau;
        turn = Transform.Rotation * Quaternion.CreateFromYawPitchRoll(SteerAngle * Angles.ToRadians, _roll, 0);
        if (World.Physics.Ray(place, -Vector3.UnitY, out var hit, radius * 2, World.Layers.Mask("Default"), triggers: false)) place = hit.Point + new Vector3(0, radius, 0);
    }
}

/// <summary>Lets a visible wheel follow its collider.</summary>
public class WheelVisual : VelmoreBase
{
    private const float MostAngle = 60;
    private const float SteerSpeed = 5;

    public WheelCollider? wheelCollider;
    public Transform? wheelTransform;

    /// <summary>A front wheel, which steers.</summary>
    public bool forward;

    public bool Forward => forward;

    public void SetAngle(float angle, float deltaTime)
    {
        if (wheelCollider == null) return;
        var goal = Math.Clamp(angle, -MostAngle, MostAngle);
        wheelCollider.SteerAngle += (goal - wheelCollider.SteerAngle) * Math.Clamp(deltaTime * SteerSpeed, 0, 1);
    }

    protected override void OnStart()
    {
        wheelCollider ??= GetComponent<WheelCollider>();
        wheelTransform ??= Transform;
    }

    protected override void OnFrame()
    {
        if (wheelCollider == null || wheelTransform == null) return;
        wheelCollider.GetWorldPose(out var place, out var turn);
        wheelTransform.Position = place;
        wheelTransform.Rotation = turn;
    }
}

/// <summary>Marks a wheel.</summary>
public class WheelLogic : VelmoreBase;
