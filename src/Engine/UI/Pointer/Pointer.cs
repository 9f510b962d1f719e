/*
 * Turns pointer callbacks into C# events. PointerEvents climbs from the hovered object through its
 * parents, asking Handles, and calls OnPointer where the answer is yes; both read the same
 * delegate through Listeners.
 */
namespace Varnok.Engine;

/// <summary>Offers the pointer's events on its object to code and templates. Only what is listened to is taken.</summary>
public sealed class Pointer : Component, IPointerHandler
{
    public event Action<PointerEvent>? Down;
    public event Action<PointerEvent>? Up;
    public event Action<PointerEvent>? Tap;
    public event Action<PointerEvent>? Enter;
    public event Action<PointerEvent>? Exit;
    public event Action<PointerEvent>? BeginDrag;
    public event Action<PointerEvent>? Drag;
    public event Action<PointerEvent>? EndDrag;
    public event Action<PointerEvent>? Drop;
    public event Action<PointerEvent>? Wheel;

    /// <summary>
    /// Follows subscriptions live: without a Tap subscriber here, a tap goes to the nearest parent
    /// that handles it.
    /// </summary>
    public bool Handles(PointerKind kind) => Listeners(kind) != null;

    /// <summary>
    /// A subscriber that throws keeps later ones from running; PointerEvents catches around the
    /// whole call.
    /// </summary>
    public void OnPointer(PointerKind kind, PointerEvent pointer) => Listeners(kind)?.Invoke(pointer);

    /// <summary>
    /// A new PointerKind needs its own arm, or it counts as unhandled.
    /// </summary>
    private Action<PointerEvent>? Listeners(PointerKind kind) => kind switch
    {
        PointerKind.Down => Down,
        PointerKind.Up => Up,
        PointerKind.Tap => Tap,
        PointerKind.Enter => Enter,
        PointerKind.Exit => Exit,
        PointerKind.BeginDrag => BeginDrag,
        PointerKind.Drag => Drag,
        PointerKind.EndDrag => EndDrag,
        PointerKind.Drop => Drop,
        PointerKind.Wheel => Wheel,
        _ => null,
    };
}
