/*
 * Opens each listed window with the career page as the place to return to, checks that its panel
 * fits the safe area, and leaves it once by its button and once by Escape. The cases repeat this
 * for two wide screens and a tall one.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>Every window that all games share leads back to where the player came from, on screens of any shape.</summary>
public sealed class SharedWindowsTests : IDisposable
{
    private readonly Game _game = new();

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Host.Errors);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 720)]
    [InlineData(1080, 1920)]
    public void WindowsLeadBackByButtonAndByKey(int width, int height)
    {
        _game.Enter();
        _game.World.Window.SetResolution(width, height, false);
        (Page Page, string WayOut)[] windows =
        [
            (Page.Settings, "close"), (Page.Roulette, "close"), (Page.DailyBonus, "close"), (Page.RateUs, "later"), (Page.NoAds, "ok"),
            (Page.CurrencyExchange, "close"), (Page.Tournament, "close"), (Page.CongratulationTop, "close"),
        ];
        foreach (var (page, wayOut) in windows)
        {
            _game.Open(page, Page.Career);
            var window = Shown(page);
            Assert.All(Corners(window), corner => Assert.True(_game.World.UI.Screen.SafeArea.Contains(corner), $"{page} leaves the screen at {corner}"));
            _game.Tap(wayOut);
            // The page stands on both sides of the comparison so that a failure names the window
            // it happened in.
            Assert.Equal((page, Page.Career), (page, VelmoreBase.UI!.CurrentPage));

            _game.Open(page, Page.Career);
            _game.Host.Hand.Press(Key.Escape);
            _game.Host.Run(0.2);
            // The window object found at the first opening is asked again, so it must have left
            // the screen and not just given up the current page.
            Assert.Equal((page, Page.Career, false), (page, VelmoreBase.UI.CurrentPage, window.OnScreen));
        }
    }

    /// <summary>
    /// Single also makes sure that no second window on screen claims the same page.
    /// </summary>
    private Window Shown(Page page) => _game.World.FindAll<Window>().Single(window => window.OnScreen && window.pages.Contains(page));

    private static IEnumerable<Vector2> Corners(Window window)
    {
        var panel = window.Object.Find("panel")!.Rect;
        // Two opposite corners are enough to bound an upright panel.
        return new[] { panel.Rect.Min, panel.Rect.Max }.Select(corner => panel.ToWorld(new Vector3(corner, 0))).Select(static at => new Vector2(at.X, at.Y));
    }
}
