using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Shows a message at the lower edge of the screen while a window is open, so that it covers neither title nor buttons.
/// Over the bay it stands as its template says. The message's parent fills the screen and is moved as a whole.
/// </summary>
public sealed class ClearOfWindows : UIBase
{
    private const float Gap = 10;

    protected override void OnEnable()
    {
        var screen = Object.Parent!.Rect!;
        screen.AnchoredPosition = MainPage.IsOpen ? Vector2.Zero : Way(screen.Rect, Rect.Rect, new Vector2(Rect.LocalPosition.X, Rect.LocalPosition.Y));
    }

    private static Vector2 Way(Rect screen, Rect strip, Vector2 place) =>
        new(((screen.Min.X + screen.Max.X - strip.Min.X - strip.Max.X) / 2) - place.X, screen.Min.Y + Gap - strip.Min.Y - place.Y);
}
