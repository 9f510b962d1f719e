/*
 * Uses the main screen as a player would, with taps, the back key and pauses, and measures where
 * things stand. The game is entered before each test and its errors are checked after it. Box and
 * Overlap serve the layout test: one turns an element's corners into world coordinates, the other
 * compares two such boxes with a pixel of tolerance. Picture gives the movement test the transform
 * of a ship's image.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class MainScreenTests : IDisposable
{
    private readonly Game _game = new Game().Enter();

    public void Dispose()
    {
        Assert.Empty(_game.Host.Errors);
        _game.Dispose();
    }

    [Fact]
    public void EveryButtonOpensAWindowAndTheBackKeyClosesIt()
    {
        var buttons = _game.World.FindAll<UIButtonSetPage>();
        // Without this an empty list would pass the loop below without a single tap.
        Assert.True(buttons.Count > 8);
        foreach (var button in buttons)
        {
            _game.Host.Hand.Tap(button.Object);
            _game.Host.Run(0.6);
            // It is enough that some window lists the button's page among its own.
            Assert.True(_game.World.FindAll<Window>().Exists(window => window.pages.Contains(button.page)), $"{button.Object.Name} opens nothing");
            _game.Host.Hand.Press(Key.Escape);
            _game.Host.Run(0.6);
            Assert.True(MainPage.IsOpen, $"{VelmoreBase.UI!.CurrentPage} does not close");
        }
    }

    [Fact]
    public void QuickHandReachesWhatLiesBehindAWindowThatIsClosing()
    {
        _game.Open(Page.Settings);
        // The next tap follows at once, while this window is still closing, and must reach the
        // button behind it.
        _game.Host.Tap("close", 0);
        _game.Host.Tap("Shop", 0.6);
        Assert.Equal(Page.Shop, VelmoreBase.UI!.CurrentPage);
    }

    /// <summary>Wide, small, square and upright windows, also when they change while the game runs.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    [InlineData(1000, 1000)]
    [InlineData(900, 1000)]
    [InlineData(1080, 1920)]
    public void NothingOnTheMainScreenOverlapsOrLeavesIt(int width, int height)
    {
        // More slots and spawns make the screen fuller before it is measured.
        _game.Slots.IncrementSlots(11);
        _game.Slots.IncrementSpawns(8);
        // A new renderer changes the screen's size in the running game; the half second gives the
        // layout time to follow.
        _game.World.Renderer = new CountingRenderer(new Vector2(width, height));
        _game.Host.Run(0.5);
        string[] names = ["Track", "Places", "Board", "Rank", "Gold", "Strip", "Corner", "Menu", "Next", "FastBuy"];
        var boxes = names.Select(name => (name, box: Box(_game.World.FindByName(name)!))).Concat(_game.Board.Dictionary.Values.Take(1).Select(cell => ("cell", Box(cell.Object)))).ToList();
        foreach (var (name, box) in boxes)
        {
            Assert.True(box.Min.X >= -1 && box.Min.Y >= -1 && box.Max.X <= width + 1 && box.Max.Y <= height + 1, $"{name} leaves the screen: {box}");
            Assert.True(box.Width > 0 && box.Height > 0, $"{name} has no room");
            // Each pair is compared except a box with itself and the cell with the board, since
            // the cell lies inside the board.
            foreach (var (other, otherBox) in boxes)
                Assert.True(name == other || (name, other) is ("cell", "Board") or ("Board", "cell") || !Overlap(box, otherBox), $"{name} {box} lies over {other} {otherBox}");
        }
    }

    [Fact]
    public void Two_equal_ships_lean_towards_each_other_when_the_player_pauses()
    {
        // The levels fill the slots from zero on, so the two ships of level 2 stand in slots 1 and
        // 3.
        _game.Place(1, 2, 3, 2);
        var left = Picture(1);
        var right = Picture(3);
        var apart = Vector3.Distance(left.Position, right.Position);
        var nearest = apart;
        for (var i = 0; i < 60 * 6; i++)
        {
            _game.Host.Step();
            // The lean is a passing movement, so the smallest distance of all steps is kept;
            // looking only at the end could miss it.
            nearest = Math.Min(nearest, Vector3.Distance(left.Position, right.Position));
        }

        Assert.True(nearest < apart - 10);
        _game.Host.Run(1);
        Assert.Equal(apart, Vector3.Distance(left.Position, right.Position), 1);
    }

    [Fact]
    public void A_gift_that_waits_is_marked_until_it_is_taken()
    {
        _game.Host.Run(1.1);
        Assert.NotNull(_game.World.FindByName("giftMark"));
        _game.Tap("Daily");
        _game.Host.Run(0.5);
        _game.Tap("take");
        _game.Host.Run(2);
        Assert.Null(_game.World.FindByName("giftMark"));
    }

    private Transform Picture(int slot) => _game.Board.Dictionary[_game.Slot(slot)].ItemUnit!.canvasGroup!.Transform;

    /// <summary>
    /// Boxes that touch or share one pixel do not overlap: 0 to 100 and 99 to 200 pass, but a
    /// second box starting at 98 counts.
    /// </summary>
    private static bool Overlap(Rect a, Rect b) => a.Min.X < b.Max.X - 1 && b.Min.X < a.Max.X - 1 && a.Min.Y < b.Max.Y - 1 && b.Min.Y < a.Max.Y - 1;

    private static Rect Box(SceneObject item)
    {
        var rect = item.Rect.Rect;
        var min = item.Rect.ToWorld(new Vector3(rect.Min, 0));
        var max = item.Rect.ToWorld(new Vector3(rect.Max, 0));
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
