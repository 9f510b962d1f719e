using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>Tells the menu above it as soon as a finger comes down: that press already drives.</summary>
public class PressArea : Component, IPointerHandler
{
    public bool Handles(PointerKind kind) => kind == PointerKind.Down;

    public void OnPointer(PointerKind kind, PointerEvent pointer) => Object.GetComponentInParent<WindowMainMenuDromlet>()?.OnDown();
}
