namespace Varnok;

/// <summary>Frees the mouse pointer for windows and catches it for a battle.</summary>
public interface ICursorController
{
    void EnableCursor(bool enable);
}
