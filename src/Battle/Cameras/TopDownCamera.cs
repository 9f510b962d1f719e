using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Looks down on the player's unit, a little ahead of where it goes. In shops it comes near and turns with the finger. The rig
/// holds a pivot, which leans, and the pivot the camera.
/// </summary>
public class TopDownCamera : CameraBehaviour
{
    private const float ZoomSpeed = 2;
    private const float Near = 0.01f;

    public float speed = 10;

    /// <summary>Degrees for a pixel of a finger's way, in a second.</summary>
    public float rotationSpeed = 50;

    public Transform? target;

    /// <summary>How far the view leads ahead.</summary>
    public float offset = 2.5f;

    /// <summary>The second stick leads it as well. Where that is a mouse, each movement would shake the view.</summary>
    public bool leadsByLook = true;

    public Clamper zoomConstraints = new(-30, -18, -18);
    public Clamper zoomOrtographic = new(10, 10, 30);
    public CameraMode defaultMode = CameraMode.Ortographic45;
    public LayerMask mainCullingMask = LayerMask.All;
    public LayerMask shopCullingMask = LayerMask.All;
    public float shopZoom = -0.34f;
    public float effectsZoom = -0.34f;
    public float shopY = -1.3f;
    public float[] randomY = [90, -90, 180, 0];

    /// <summary>The zoom between two matches, below 0 for nearer than in any match.</summary>
    public float baseZoom;

    /// <summary>How steeply the view looks down between two matches.</summary>
    public float baseLean = 45;

    /// <summary>How much higher the view hangs there: its target then stands lower in the picture.</summary>
    public float baseY;

    /// <summary>While a table of results covers the right: how much of the half on its side the view moves over, so that its target is seen.</summary>
    public float resultAside;

    private Vector2 _axisLeft;
    private Vector2 _axisRight;
    private Routine? _zoomRoutine;
    private CameraMode _mode;
    private Vector3 _eulerAngles;
    private Page _page = Page.Base;
    private bool _inShop;
    private float _oldPercent = -1;
    private float _zoomPercent;
    private float _height;

    /// <summary>Lies on the pivot, which leans the view.</summary>
    private Transform Pivot => Camera.Object.Parent?.Transform ?? Camera.Transform;

    /// <summary>The upper half of the screen turns the view in shops.</summary>
    private Rect RectInput => new(0, World.Renderer.Size.Y / 2, World.Renderer.Size.X, World.Renderer.Size.Y / 2);

    public override void SetTarget(Transform? target)
    {
        this.target = target;
        if (target != null) transform?.Position = target.Position;
    }

    public override Ray GetRay() => Camera.RayThrough(World.Input.PointerPosition);

    public void SwitchMode() => ChangeMode(_mode switch
    {
        CameraMode.Perspective => CameraMode.Ortographic90,
        CameraMode.Ortographic90 => CameraMode.Ortographic45,
        _ => CameraMode.Perspective,
    });

    public void ChangeMode(CameraMode mode)
    {
        _mode = mode;
        var isFlat = mode != CameraMode.Perspective;
        Camera.IsOrthographic = isFlat;
        Camera.Near = isFlat ? -100 : Near;
        Pivot.LocalEuler = new Vector3(isFlat ? 45 : 50, 0, 0);
        Turn(Facing());
        // A zoom that is on its way belongs to the view before.
        StopRoutine(_zoomRoutine);
        ZoomAtOnce();
    }

    public void SetZoom(float percent)
    {
        StopRoutine(_zoomRoutine);
        _zoomPercent = percent;
        if (IsActive) _zoomRoutine = StartRoutine(Camera.IsOrthographic ? SetZoomOrtographic(percent) : SetZoomPerspective(percent));
        else ZoomAtOnce();
        if (_oldPercent != -1 && percent > 0.5f == _oldPercent > 0.5f) return;
        _oldPercent = percent;
        Event(Message.ZoomPercent, percent <= 0.5f);
    }

    public IEnumerator SetZoomOrtographic(float percent) => ZoomTo(zoomOrtographic, percent);

    public IEnumerator SetZoomPerspective(float percent) => ZoomTo(zoomConstraints, percent);

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Axis when parameters.Get<Dictionary<int, float>>() is { } axes:
                Lead(axes);
                break;
            case Message.Choose:
                SetTarget(parameters.Get<Transform>());
                break;
            case Message.Zoom:
                SetZoom(parameters.Get<float>());
                break;
            case Message.SwitchCamera:
                SwitchMode();
                break;
            case Message.SetPage:
                SetPage(parameters.Get<Page>());
                break;
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (transform == null) return;
        Instance = this;
        if (GameManager is { } manager) SetTarget(manager.CurrentTransform);
        Listen(StaticType.UI);
        SetZoom(0);
        ChangeMode(defaultMode);
    }

    protected override void OnFrame()
    {
        if (transform == null || target == null || target.Object.IsDestroyed) return;
        // The window may have got another shape.
        ApplyZoom();
        if (_inShop)
        {
            if (World.Input.Touches is [var touch, ..] && RectInput.Contains(touch.Position))
                Turn(_eulerAngles with { Y = _eulerAngles.Y + (touch.Delta.X * World.Time.Delta * rotationSpeed) });
            return;
        }

        var left = _axisLeft == Vector2.Zero ? _axisLeft : Vector2.Normalize(_axisLeft);
        var ahead = Vector3.Transform(new Vector3(left.X + _axisRight.X, 0, left.Y + _axisRight.Y), Angles.FromEuler(new Vector3(0, _eulerAngles.Y, 0)));
        var point = target.Position + (ahead * offset);
        if (_page == Page.Result && World.Renderer.Size.X > World.Renderer.Size.Y * 1.5f)
            point += Vector3.Transform(Vector3.UnitX, transform.Rotation) * (resultAside * Camera.OrthographicSize * World.Renderer.Size.X / MathF.Max(1, World.Renderer.Size.Y));
        transform.Position = Vector3.Lerp(transform.Position, point, Math.Clamp(World.Time.Delta * speed, 0, 1));
    }

    private Clamper Zoom => Camera.IsOrthographic ? zoomOrtographic : zoomConstraints;

    /// <summary>On an upright screen the picture gets farther away, or too little of the sides would be seen.</summary>
    private float Widening => MathF.Sqrt(MathF.Max(1, World.Renderer.Size.Y / MathF.Max(1, World.Renderer.Size.X)));

    /// <summary>The turn that belongs to a mode.</summary>
    private Vector3 Facing() => new(0, _mode == CameraMode.Ortographic45 ? 135 : 0, 0);

    private void Turn(Vector3 angles)
    {
        _eulerAngles = angles;
        transform?.Rotation = Angles.FromEuler(angles);
    }

    private void Lead(Dictionary<int, float> axes)
    {
        var way = new Vector2(axes.GetValueOrDefault((int)Axis.Horizontal), axes.GetValueOrDefault((int)Axis.Vertical));
        // In battle the view stays ahead of somebody who stops, so that it does not rock to and fro.
        if (way != Vector2.Zero || _page != Page.Battle) _axisLeft = way;
        if (!leadsByLook) return;
        if (axes.TryGetValue((int)Axis.Mouse_X, out var x)) _axisRight.X = x;
        if (axes.TryGetValue((int)Axis.Mouse_Y, out var y)) _axisRight.Y = y;
    }

    private void SetPage(Page page)
    {
        if (page == Page.Battle && (_inShop || _page is Page.Base or Page.Main))
        {
            SetZoom(0);
            Frame(0, Camera.IsOrthographic ? 45 : 50, _inShop ? Facing() : _eulerAngles);
        }

        _page = page;
        _inShop = page is Page.Equipment or Page.CloakRoom or Page.Inventory or Page.Shop;
        Camera.Mask = _inShop ? shopCullingMask : mainCullingMask;
        if (_inShop)
        {
            SetZoom(page == Page.Shop ? shopZoom : effectsZoom);
            // The view jumps there anyway; a slow approach would only make people wait.
            StopRoutine(_zoomRoutine);
            ZoomAtOnce();
            Frame(shopY, 25, new Vector3(0, _mode == CameraMode.Ortographic45 ? 180 : 0, 0));
        }
        else if (page is Page.Base or Page.Main)
        {
            SetZoom(baseZoom);
            Frame(baseY, baseLean, Camera.IsOrthographic ? Facing() + new Vector3(0, randomY.RandomElement(), 0) : Vector3.Zero);
        }
    }

    private void Frame(float height, float lean, Vector3 angles)
    {
        _height = height;
        Pivot.LocalEuler = new Vector3(lean, 0, 0);
        Turn(angles);
        ApplyZoom();
    }

    private IEnumerator ZoomTo(Clamper zoom, float percent)
    {
        var goal = zoom.GetPercent(percent);
        while (MathF.Abs(zoom.current - goal) > 0.01f)
        {
            zoom.current += (goal - zoom.current) * Math.Clamp(ZoomSpeed * World.Time.Delta, 0, 1);
            ApplyZoom();
            yield return null;
        }

        zoom.current = goal;
        ApplyZoom();
    }

    private void ZoomAtOnce()
    {
        Zoom.current = Zoom.GetPercent(_zoomPercent);
        ApplyZoom();
    }

    /// <summary>The page says how high the camera hangs, the zoom how far away.</summary>
    private void ApplyZoom()
    {
        if (Camera.IsOrthographic) Camera.OrthographicSize = zoomOrtographic.current * Widening;
        Camera.Transform.LocalPosition = new Vector3(0, _height, Camera.IsOrthographic ? 0 : zoomConstraints.current);
    }
}
