using System.Numerics;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>Short ways to move and scale objects. Without a tween service everything ends at once.</summary>
public static class TweenExtensions
{
    private const float PressedSize = 0.95f;
    private const float PressTime = 0.04f;

    // The scale at rest of every object that is being pressed.
    private static readonly ConditionalWeakTable<Transform, object> Pressed = [];

    private static ITweenAnimation? Container =>
        ExtensionsBase.Exists(StaticType.TweenContainer) ? ExtensionsBase.Instance<ITweenAnimation>(StaticType.TweenContainer) : null;

    public static void Tween(this Transform transform, Action? onEndCallback, TweenParameter parameter, Vector3 start, Vector3 target, float time, float delay, TweenMode mode, int cycles)
    {
        if (Container is { } container) container.Tween(transform, onEndCallback, parameter, start, target, time, delay, mode, cycles);
        else onEndCallback?.Invoke();
    }

    /// <summary>From the present scale to another.</summary>
    public static void TweenScale(this Transform transform, Action? onEndCallback, float size, float time, TweenMode mode, int cycles) =>
        transform.TweenScale(onEndCallback, transform.LocalScale, new Vector3(size), time, mode, cycles);

    /// <summary>
    /// The feedback of a press; the press's action is the callback. While it runs, further presses of the same object are
    /// ignored, so a double tap acts once. Whoever has gone by then, with his window, acts no more: another press was quicker.
    /// </summary>
    public static void TweenScale(this Transform transform, Action? onEndCallback, TweenMode mode = TweenMode.PingPong, int cycles = 1)
    {
        if (!Pressed.TryAdd(transform, transform.LocalScale)) return;
        var left = Math.Max(cycles, 1);
        transform.TweenScale(End, PressedSize, PressTime, mode, cycles);

        void End()
        {
            if (--left == 0) Pressed.Remove(transform);
            if (transform.Object.ActiveInHierarchy) onEndCallback?.Invoke();
        }
    }

    /// <summary>Adds an action to a button; it runs when the feedback of the press is over.</summary>
    public static void OnPress(this Button? button, Action action)
    {
        button?.Click += () => button.Transform.TweenScale(action);
    }

    public static void TweenScale(this Transform transform, Action? onEndCallback, Vector3 startScale, Vector3 targetScale, float time, TweenMode mode, int cycles) =>
        transform.Tween(onEndCallback, TweenParameter.Scale, startScale, targetScale, time, 0, mode, cycles);

    public static void TweenPosition(this Transform transform, Action? onEndCallback, Vector3 startValue, Vector3 targetValue, float time, TweenMode mode, int cycles, float delay) =>
        transform.Tween(onEndCallback, TweenParameter.Position, startValue, targetValue, time, delay, mode, cycles);

    /// <summary>From the present place to another.</summary>
    public static void TweenPosition(this Transform transform, Action? onEndCallback, Vector3 targetValue, float time, TweenMode mode) =>
        transform.TweenPosition(onEndCallback, transform.LocalPosition, targetValue, time, mode, 1, 0);

    /// <summary>Stops an object where it is; one that was being pressed goes back to its scale at rest.</summary>
    public static void StopAllTweens(this Transform transform)
    {
        Container?.Stop(transform);
        if (!Pressed.TryGetValue(transform, out var rest)) return;
        Pressed.Remove(transform);
        transform.LocalScale = (Vector3)rest;
    }
}
