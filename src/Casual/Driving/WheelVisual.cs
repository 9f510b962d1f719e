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

    /// <summary>For a wheel that is part of a car's model: the bone that turns.</summary>
    public string bone = "";

    /// <summary>A front wheel, which steers.</summary>
    public bool forward;

    private ModelRenderer? _model;
    private int _bone = -1;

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
        if (bone.Length == 0 || Object.GetComponentInParent<ModelRenderer>() is not { Model: { } model } renderer) return;
        _model = renderer;
        _bone = model.Skeleton.Find(bone);
        renderer.Pose ??= new Pose(model.Skeleton);
    }

    protected override void OnFrame()
    {
        if (wheelCollider == null || wheelTransform == null) return;
        wheelCollider.GetWorldPose(out var place, out var turn);
        if (_model?.Pose is { } pose && _bone >= 0)
        {
            pose.Bones[_bone].Turn = Quaternion.Conjugate(Transform.Rotation) * turn;
            pose.Apply();
            return;
        }

        wheelTransform.Position = place;
        wheelTransform.Rotation = turn;
    }
}

/// <summary>Marks a wheel. No game uses it.</summary>
public class WheelLogic : VelmoreBase;
