using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>An element of the interface that follows an object of the world. It is anchored to the lower left corner.</summary>
public class ItemContext : UIBase
{
    private const float JumpDistance = 200;
    private const float StillDistance = 0.25f;
    private const float FollowSpeed = 15;

    /// <summary>Outside of the screen.</summary>
    private static readonly Vector2 Beside = new(-JumpDistance * 10);

    /// <summary>From the target to the point that is followed, in the world.</summary>
    public Vector3 localOffset = new(0, 1, 0);

    /// <summary>Fades the element with the angle at which the camera sees its target.</summary>
    public CanvasGroup? canvasGroup;

    protected Camera? mainCamera;
    protected Canvas? canvasScaler;
    protected Transform? target;

    public Vector3 LocalOffset
    {
        get => localOffset;
        set => localOffset = value;
    }

    /// <summary>The element shows only while it has a target.</summary>
    public virtual void SetTarget(Transform? target)
    {
        this.target = target;
        Object.SetActive(target != null);
    }

    /// <summary>It waits beside the screen until it knows its place, and from there it doesn't glide but jumps.</summary>
    protected override void OnEnable() => Rect.AnchoredPosition = Beside;

    protected override void OnFrame()
    {
        if (target == null) return;
        if (!mainCamera.Exists())
        {
            mainCamera = MainCamera?.Camera;
            return;
        }

        if (!canvasScaler.Exists())
        {
            canvasScaler = Object.GetComponentInParent<Canvas>();
            return;
        }

        var wanted = Arrange(PlaceOf(target.Position + localOffset, mainCamera, canvasScaler));
        var present = Rect.AnchoredPosition;
        if (Vector2.Distance(wanted, present) <= JumpDistance)
            wanted = Vector2.Lerp(present, wanted, Math.Clamp(World.Time.Delta * FollowSpeed, 0, 1));
        if (Vector2.Distance(wanted, present) > StillDistance) Rect.AnchoredPosition = wanted;
        canvasGroup?.Alpha = Math.Clamp(1 - (AngleTo(target, mainCamera) / 90), 0, 1);
    }

    /// <summary>Where it goes in place of the point, as when something else is there.</summary>
    protected virtual Vector2 Arrange(Vector2 wanted) => wanted;

    /// <summary>Where a point of the world is seen. What lies behind the camera would be mirrored onto the screen, and stands beside it instead.</summary>
    protected Vector2 PlaceOf(Vector3 point, Camera camera, Canvas canvas)
    {
        var pixels = camera.ToPixels(point);
        if (pixels.Z < camera.Near) return Beside;
        // An upright screen enlarges what is on it.
        return new Vector2(pixels.X, pixels.Y) / (canvas.ScaleFactor * (Object.Parent?.Transform.LocalScale.X ?? 1));
    }

    /// <summary>Degrees between where the camera looks and where it would see the target.</summary>
    private static float AngleTo(Transform target, Camera camera)
    {
        var direction = target.Position - camera.Transform.Position;
        if (direction == Vector3.Zero) return 0;
        var cosine = Vector3.Dot(camera.Transform.Forward, Vector3.Normalize(direction));
        return MathF.Acos(Math.Clamp(cosine, -1, 1)) * 180 / MathF.PI;
    }
}
