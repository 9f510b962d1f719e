using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>What drives while it is held: a finger or button anywhere on the screen, or a key.</summary>
internal static class Pedal
{
    private static readonly Key[] Keys = [Key.Space, Key.Enter, Key.KeypadEnter, Key.W, Key.Up];

    public static bool IsHeld(World world) => world.Input.PointerHeld(0) || Array.Exists(Keys, world.Input.KeyHeld);

    /// <summary>A key came down that is not meant for a widget.</summary>
    public static bool IsKeyPressed(World world) => !world.UI.Focus.IsShown && Array.Exists(Keys, world.Input.KeyPressed);
}
