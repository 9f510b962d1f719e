/*
 * Wraps the tween service in extension methods for position, scale, rotation, alpha and colour.
 * They create a tween and pass its id through Set, which ties it to a transform and adds ease,
 * delay and end action. The id is returned so that a caller can go on adjusting the tween. CopyTo
 * makes the loose pictures that such motions can carry across the screen.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Short ways to move rectangles and pictures. A motion ends with its object.</summary>
internal static class Motion
{
    private static ITweenAnimation Tweens => VelmoreBase.TweenService!;

    public static string Move(this RectTransform rect, Vector2 to, float time, Ease ease, float delay = 0, Action? then = null) =>
        Set(Tweens.To(() => rect.AnchoredPosition, value => rect.AnchoredPosition = value, to, time), rect, ease, delay, then);

    /// <summary>
    /// Only X is replaced and Y is read afresh at each step, so MoveX and MoveY can run on one
    /// rectangle together.
    /// </summary>
    public static string MoveX(this RectTransform rect, float to, float time, Ease ease, float delay = 0, Action? then = null) =>
        Set(Tweens.To(() => rect.AnchoredPosition.X, value => rect.AnchoredPosition = rect.AnchoredPosition with { X = value }, to, time), rect, ease, delay, then);

    public static string MoveY(this RectTransform rect, float to, float time, Ease ease, float delay = 0, Action? then = null) =>
        Set(Tweens.To(() => rect.AnchoredPosition.Y, value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }, to, time), rect, ease, delay, then);

    /// <summary>
    /// It is the scale that changes, not Rect.Size, and z goes to 1.
    /// </summary>
    public static string Resize(this RectTransform rect, Vector2 to, float time, Ease ease, float delay = 0, Action? then = null) =>
        Set(Tweens.Scale(rect, new Vector3(to, 1), time), rect, ease, delay, then);

    /// <summary>
    /// FastBeyond360 allows more than a full turn: 720 degrees goes round twice instead of taking
    /// the shortest way.
    /// </summary>
    public static string Turn(this RectTransform rect, float degrees, float time, Ease ease, float delay = 0) =>
        Set(Tweens.RotateLocal(rect, new Vector3(0, 0, degrees), time, RotateMode.FastBeyond360), rect, ease, delay, null);

    public static string Fade(this Graphic graphic, float to, float time, Ease ease, float delay = 0, Action? then = null) =>
        Set(Tweens.To(() => graphic.Alpha, value => graphic.Alpha = value, to, time), graphic.Rect, ease, delay, then);

    public static string Tint(this Graphic graphic, Color to, float time, float delay = 0) =>
        Set(Tweens.To(() => graphic.Color, value => graphic.Color = value, to, time), graphic.Rect, Ease.Linear, delay, null);

    /// <summary>Counts a number up for its owner.</summary>
    public static string Count(this Component owner, Action<double> show, double from, double to, float time, float delay = 0, Action? then = null)
    {
        // The way is counted, not the amount: that may leave the range of the tweens' numbers.
        var way = 0f;
        // From 100 to 300, a way of 0.5 shows 200, and a way of 1 shows the full 300.
        return Set(Tweens.To(() => way, value => show(from + ((to - from) * (way = value))), 1f, time), owner.Transform, Ease.OutCubic, delay, then);
    }

    /// <summary>A copy of a picture below another parent, behind its other children, where the picture is on the screen.</summary>
    public static Image CopyTo(this Image image, RectTransform parent)
    {
        var copy = new SceneObject(image.Object.Name, parent.Object, rect: true);
        copy.Rect.Size = image.Rect.Size;
        copy.Rect.Pivot = image.Rect.Pivot;
        var (from, to) = (image.Rect.WorldScale, parent.WorldScale);
        // The scale is divided by that of the new parent to look the same: a world scale of 2
        // below a parent of 0.5 needs 4.
        copy.Rect.LocalScale = new Vector3(from.X / Nonzero(to.X), from.Y / Nonzero(to.Y), 1);
        // Position is where the pivot lies, so the parent and pivot have to be set before it.
        copy.Rect.Position = image.Rect.Position;
        copy.SiblingIndex = 0;
        return copy.AddComponent<Image>(made =>
        {
            made.Sprite = image.Sprite;
            made.PreserveAspect = image.PreserveAspect;
            // A picture that is half faded still gives an opaque copy, and the copy does not catch
            // presses meant for what lies under it.
            made.Color = image.Color.WithAlpha(1);
            made.RaycastTarget = false;
        });
    }

    /// <summary>
    /// A parent scaled to zero counts as 1, which keeps infinity out of the scale.
    /// </summary>
    private static float Nonzero(float value) => value == 0 ? 1 : value;

    private static string Set(string id, Transform target, Ease ease, float delay, Action? then)
    {
        Tweens.SetTarget(id, target);
        Tweens.SetEase(id, ease);
        // A delay of zero or less is not passed on, so the tween starts without waiting.
        if (delay > 0) Tweens.SetDelay(id, delay);
        if (then != null) Tweens.OnComplete(id, then);
        return id;
    }
}
