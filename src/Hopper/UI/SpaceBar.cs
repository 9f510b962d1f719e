using Varnok.Engine;

namespace Varnok;

/// <summary>The key that hops also goes on from screen to screen, so that the hand can stay where it is.</summary>
internal static class SpaceBar
{
    /// <summary>Whether it was pressed for a button that nothing covers, while no other widget has the keyboard.</summary>
    public static bool IsFor(Button? button)
    {
        var world = World.Current;
        return button is { IsActive: true } && world.Input.KeyPressed(Key.Space) && !world.UI.Focus.IsShown
            && world.UI.Hit(button.Rect.OnScreen().Center)?.GetComponentInParent<Button>() == button;
    }
}
