namespace Varnok.Engine;

public enum PointerKind
{
    Down,
    Up,

    /// <summary>Pressed and let go on the same object, without a drag in between.</summary>
    Tap,
    Enter,
    Exit,
    BeginDrag,
    Drag,
    EndDrag,

    /// <summary>Something that was dragged is let go over the object.</summary>
    Drop,
    Wheel,
}

/// <summary>
/// A component that listens to the pointer. An event goes to the topmost object under the pointer that handles its kind,
/// or to the nearest one above it in the tree.
/// </summary>
public interface IPointerHandler
{
    bool Handles(PointerKind kind);

    void OnPointer(PointerKind kind, PointerEvent pointer);
}
