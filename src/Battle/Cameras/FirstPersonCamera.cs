using System.Collections;
using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok;

/// <summary>
/// Looks through the eyes of the player's unit: turns its body, nods by itself, kicks when a weapon fires, and follows a
/// target gently while it is zoomed. A second camera shows the hands. The rig is a child of the body.
/// </summary>
public class FirstPersonCamera : CameraRig, IMainCamera
{
    private const float Reach = 500;
    private const float SteepestLook = 85;
    private const float EyeSpeed = 2;

    /// <summary>How far the hands go back for a degree of the kick.</summary>
    private const float HandsKick = 1 / 60f;

    private readonly SteadyParameters<Vector3, Ray> _aim = new();

    /// <summary>Degrees a second for each unit of the look axes, to the sides and up.</summary>
    public Vector2 sencitivityNormal = new(100, 50);

    /// <summary>The same where the view is zoomed most.</summary>
    public Vector2 sencitivityZoom = new(10, 5);

    public Camera? camera;

    /// <summary>The body, which turns to the sides.</summary>
    public Transform? rotationObject;

    public Recoil recoil = new();
    public Transform? normalPosition;
    public Transform? crouchPosition;
    public Transform? deathPosition;
    public Transform? cameraTransform;

    /// <summary>What one can aim at.</summary>
    public LayerMask mask;

    /// <summary>Its second child carries the hands.</summary>
    public Camera? handsCamera;

    public AutoAimer autoAimer = new();

    private Vector2 _axis;
    private Vector3 _currentEulerAngles;
    private Transform? _currentPosition;
    private Vector3 _handsPos;
    private ICameraEffecter? _cameraEffecter;
    private Routine? _recoilRoutine;
    private bool _isStarted;
    private bool _inZoom;
    private bool _isOut;

    public ICameraEffecter? Effecter => _cameraEffecter ??= GetComponent<ICameraEffecter>();

    public Camera Camera => camera ?? throw new InvalidOperationException($"{Object.Path} has no camera");

    public Vector3 PointFromCamera { get; private set; }

    /// <summary>How fast one looks about now: more slowly the nearer the view is, and as the player likes it.</summary>
    public Vector2 Sencitivity
    {
        get
        {
            var speed = Effecter is { InZoom: true } zoom ? Vector2.Lerp(sencitivityZoom, sencitivityNormal, zoom.ZoomFOV.Percent) : sencitivityNormal;
            return speed * HandSpeed;
        }
    }

    private bool IsZoomed => Effecter?.InZoom ?? _inZoom;

    private Transform? Hands => handsCamera?.Object.Children is { Length: > 1 } children ? children[1].Transform : null;

    public void SetTarget(Transform? target) { }

    public override void Activate(bool on) => Camera.Enabled = on;

    /// <summary>Finds out at what the view aims, and tells it.</summary>
    public void Ray()
    {
        if (cameraTransform == null) return;
        var ray = cameraTransform.AimRay();
        PointFromCamera = ray.AimPoint(Reach, mask);
        Event(Message.Aiming, _aim.With(PointFromCamera, ray));
    }

    public IEnumerator RecoilRoutine(float delay, float power)
    {
        yield return new WaitSeconds(delay);
        recoil.Start(this, power);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Button when handsCamera != null && !_isOut && parameters.Get<ButtonMode>() == ButtonMode.Down && parameters.Get<ButtonKey>() == ButtonKey.Fire2:
                Zoom();
                break;
            case Message.Axis when parameters.Get<Dictionary<int, float>>() is { } axes:
                _axis = new Vector2(axes.GetValueOrDefault((int)Axis.Mouse_X, _axis.X), axes.GetValueOrDefault((int)Axis.Mouse_Y, _axis.Y));
                break;
            case Message.WeaponChase when IsZoomed && parameters.Get<IWeaponBehaviour>() != null:
                // The next weapon is seen first.
                Zoom();
                break;
            case Message.Destroy:
                // Who was aiming comes back with a wide view and with his hands.
                if (IsZoomed) Zoom();
                _isOut = true;
                _currentPosition = deathPosition;
                handsCamera?.Object.SetActive(false);
                break;
            case Message.Respawn:
                _isOut = false;
                _currentPosition = normalPosition;
                handsCamera?.Object.SetActive(true);
                break;
            case Message.Recoil:
                Kick(parameters.Get<float>());
                break;
            case Message.Crouch:
                _currentPosition = parameters.Get<bool>() ? crouchPosition : normalPosition;
                break;
        }
    }

    protected override void OnCreate() => SaveInstance();

    protected override void OnStart()
    {
        _isStarted = true;
        RegisterInSwitcher();
        _currentPosition = normalPosition;
        Listen();
        _handsPos = Hands?.LocalPosition ?? Vector3.Zero;
        if (rotationObject == null) return;
        _currentEulerAngles.Y = rotationObject.LocalEuler.Y;
        autoAimer.Init(rotationObject, Transform);
    }

    protected override void OnEnable()
    {
        if (_isStarted) Listen();
    }

    protected override void OnDisable()
    {
        StopListening(StaticType.Input);
        StopListening(StaticType.UI);
        _axis = Vector2.Zero;
    }

    protected override void OnDestroy()
    {
        UnRegisterInSwitcher();
        DeleteInstance();
    }

    /// <summary>In each frame: a view that turned with the physics would tremble, as their steps are of another length.</summary>
    protected override void OnFrame()
    {
        if (rotationObject == null) return;
        if (Effecter is { InZoom: true } && autoAimer.Active && _axis == Vector2.Zero) FollowTarget(rotationObject);
        else Look(rotationObject);
        if (Hands is { } hands) hands.LocalPosition = _handsPos - (Vector3.UnitZ * (recoil.Value * HandsKick));
    }

    protected override void OnPhysics()
    {
        if (rotationObject != null) autoAimer.Check();
        Ray();
    }

    private void FollowTarget(Transform body)
    {
        _axis = autoAimer.Update(recoil.Value);
        var pitch = Transform.LocalEuler.X;
        _currentEulerAngles = new Vector3(pitch > 180 ? pitch - 360 : pitch, body.LocalEuler.Y, 0);
    }

    private void Look(Transform body)
    {
        var way = _axis * Sencitivity * World.Time.Delta;
        _currentEulerAngles = new Vector3(Math.Clamp(_currentEulerAngles.X - way.Y, -SteepestLook, SteepestLook), _currentEulerAngles.Y + way.X, 0);
        Transform.LocalEuler = new Vector3(_currentEulerAngles.X - recoil.Value, 0, 0);
        body.LocalEuler = new Vector3(0, _currentEulerAngles.Y, 0);
        if (_currentPosition != null) Transform.Position = Vector3.Lerp(Transform.Position, _currentPosition.Position, Math.Clamp(EyeSpeed * World.Time.Delta, 0, 1));
    }

    private void Listen()
    {
        Listen(StaticType.Input);
        Listen(StaticType.UI);
    }

    /// <summary>The hands are away while one looks through the sight.</summary>
    private void Zoom()
    {
        var zoomed = IsZoomed;
        handsCamera?.Mask = zoomed ? World.Layers.Mask("LocalPlayer") : 0;
        _inZoom = !zoomed;
        ExtensionsBase.Reaction(StaticType.UI, Message.Zoom, !zoomed);
    }

    /// <summary>From the second shot on the view keeps what the one before has lifted it.</summary>
    private void Kick(float power)
    {
        Log.Info("Recoil!", this);
        if (_recoilRoutine != null)
        {
            StopRoutine(_recoilRoutine);
            _currentEulerAngles.X -= recoil.Value;
        }

        _recoilRoutine = StartRoutine(RecoilRoutine(0.02f, power));
    }
}
