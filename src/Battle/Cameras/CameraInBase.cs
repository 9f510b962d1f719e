using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Turns slowly round what a lobby shows; the player turns it with the mouse and comes nearer with the wheel.</summary>
public class CameraInBase : CameraRig, IMainCamera
{
    private const float MouseSpeed = 100;

    /// <summary>Pages on which the rig is there.</summary>
    public List<Page> enablePages = [];

    public StaticType[] senders = [];

    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = 3;

    public float zoomSpeed = 3;

    /// <summary>The field of view in degrees, with its limits.</summary>
    public Clamper zoom = new(30, 60, 70);

    /// <summary>Answers for the main camera.</summary>
    public bool mainCamera = true;

    private float _targetRotation;
    private Camera? _camera;
    private float _rotationSpeedSave = 6;

    public ICameraEffecter? Effecter { get; set; }

    public Camera Camera => _camera ??= Object.GetComponentInChildren<Camera>(includeInactive: true) ?? throw new InvalidOperationException($"{Object.Path} has no camera");

    public Vector3 PointFromCamera => Vector3.Zero;

    public void SetTarget(Transform? target) { }

    public override void Activate(bool on) => Camera.Enabled = on;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.SetPage) return;
        var page = parameters.Get<Page>();
        Object.SetActive(enablePages.Contains(page));
        switch (page)
        {
            case Page.Base:
                rotationSpeed = _rotationSpeedSave;
                break;
            case Page.Shop or Page.Equipment:
                if (rotationSpeed != 0) _rotationSpeedSave = rotationSpeed;
                rotationSpeed = 0;
                break;
        }
    }

    /// <summary>Turns the rig to an angle, the short way round.</summary>
    public IEnumerator Move(float target)
    {
        if (MathF.Abs(target - _targetRotation) > 180) target += 360 * MathF.Sign(_targetRotation - target);
        while (_targetRotation != target)
        {
            var way = target - _targetRotation;
            var step = Math.Clamp(way * way, 1, MathF.Max(rotationSpeed, 1)) * World.Time.Delta;
            // A last step that went beyond the goal would swing to and fro for ever.
            _targetRotation = MathF.Abs(way) <= step ? target : _targetRotation + (MathF.Sign(way) * step);
            Transform.Rotation = Angles.FromEuler(new Vector3(0, _targetRotation, 0));
            yield return null;
        }

        _targetRotation = ((target % 360) + 360) % 360;
        Transform.Rotation = Angles.FromEuler(new Vector3(0, _targetRotation, 0));
    }

    protected override void OnCreate()
    {
        if (mainCamera) SaveInstance();
    }

    protected override void OnStart()
    {
        foreach (var sender in senders) Listen(sender);
        if (mainCamera) RegisterInSwitcher();
        _rotationSpeedSave = rotationSpeed;
        // Whoever comes through a portal is in battle already, and nobody says so again.
        if (VelmoreBase.UI?.CurrentPage == Page.Battle && !enablePages.Contains(Page.Battle)) Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        var spin = World.Input.PointerHeld(0) ? World.Input.Axis(nameof(Axis.Mouse_X)) * MouseSpeed : 0;
        Transform.LocalRotation *= Angles.FromEuler(new Vector3(0, (spin + rotationSpeed) * World.Time.Delta, 0));
        zoom.Plus(World.Input.Axis(nameof(Axis.Mouse_Scroll)) * World.Time.Delta * zoomSpeed);
        Camera.FieldOfView = zoom.current;
    }

    protected override void OnDestroy()
    {
        if (!mainCamera) return;
        UnRegisterInSwitcher();
        DeleteInstance();
    }
}
