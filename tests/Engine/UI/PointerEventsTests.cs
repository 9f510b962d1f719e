using System.Numerics;
using Varnok.Engine;
using Xunit;
using static Varnok.Engine.PointerKind;

namespace Varnok.Tests.UI;

public sealed class PointerEventsTests
{
    private readonly List<string> _heard = [];

    [Fact]
    public void TheTopmostObjectWithAHandlerGetsTheTapElseItsParents()
    {
        using var ui = new Ui();
        var back = ui.Box("back", 0, 0, 400, 400);
        var panel = ui.Box("panel", 0, 0, 200, 400);
        var icon = ui.Box("icon", 0, 0, 100, 100, panel);
        icon.AddComponent<Image>();
        ui.Listen(back, _heard, Tap);
        ui.Listen(panel, _heard, Tap);

        ui.Hand.Tap(50, 50);
        ui.Hand.Tap(300, 50);
        icon.SetParent(ui.Root);
        ui.Hand.Tap(50, 50);

        // In the end the icon covers the panel but is no longer part of it.
        Assert.Equal(["panel Tap", "back Tap"], _heard);
    }

    [Fact]
    public void ADropComesBeforeTheEndOfTheDragEvenIfItDestroysTheDraggedObject()
    {
        using var ui = new Ui();
        var slot = ui.Box("slot", 300, 0, 100, 100);
        var ship = ui.Box("ship", 0, 0, 100, 100);
        ui.Listen(ship, _heard, Down, Up, Tap, BeginDrag, EndDrag, Drop);
        ui.Listen(slot, _heard, Drop);
        slot.GetComponent<Ui.Listener>()!.Then = _ => ship.Destroy();

        ui.Hand.Drag(new Vector2(50, 50), new Vector2(350, 50));

        Assert.Equal(["ship Down", "ship BeginDrag", "ship Up", "slot Drop", "ship EndDrag"], _heard);
    }

    /// <summary>
    /// One look at the button a frame: "d" it is down, "u" it is up; a digit before it counts the presses heard since the
    /// last look.
    /// </summary>
    [Theory]
    [InlineData("1d u u", 1)]
    [InlineData("1u d u u", 1)]
    [InlineData("1u u u", 1)]
    [InlineData("2u u u u", 2)]
    [InlineData("1d 1d d u u", 2)]
    [InlineData("1d 1u u u", 2)]
    [InlineData("d u u", 1)]
    public void AClickThatIsShorterThanAFrameCountsOnce(string looks, int taps)
    {
        using var ui = new Ui();
        ui.Listen(ui.Box("ship", 0, 0, 100, 100), _heard, Tap);
        ui.Host.World.Input.MovePointer(new Vector2(50, 50));

        foreach (var look in looks.Split(' '))
        {
            ui.Host.World.Input.SetPointer(0, look[^1] == 'd', look.Length > 1 ? look[0] - '0' : 0);
            ui.Host.Step();
        }

        Assert.Equal(taps, _heard.Count);
    }

    [Fact]
    public void AnObjectIsNeverOfferedItsOwnDropAndADragIsNoTap()
    {
        using var ui = new Ui();
        var ship = ui.Box("ship", 0, 0, 400, 100);
        ui.Listen(ship, _heard, Tap, BeginDrag, EndDrag, Drop);

        ui.Hand.Drag(new Vector2(50, 50), new Vector2(350, 50));
        ui.Hand.Tap(50, 50);

        Assert.Equal(["ship BeginDrag", "ship EndDrag", "ship Tap"], _heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatVanishesWhileHeldGetsItsEndsAndNoTap(bool destroy)
    {
        using var ui = new Ui();
        var ship = ui.Box("ship", 0, 0, 100, 100);
        ui.Listen(ship, _heard, Down, Up, Tap, BeginDrag, EndDrag);
        ui.Hand.Down(new Vector2(50, 50));
        ui.Hand.Move(new Vector2(90, 50));

        if (destroy) ship.Destroy();
        else ship.SetActive(false);
        ui.Host.Step();
        ship.SetActive(true);
        ui.Hand.Up();

        Assert.Equal(["ship Down", "ship BeginDrag", "ship Up", "ship EndDrag"], _heard);
    }

    [Fact]
    public void EnterAndExitFollowThePointerAlsoWhileItIsHeld()
    {
        using var ui = new Ui();
        ui.Listen(ui.Box("a", 0, 0, 100, 100), _heard, Enter, Exit);
        ui.Listen(ui.Box("b", 100, 0, 100, 100), _heard, Enter, Exit);

        ui.Hand.Down(new Vector2(50, 50));
        ui.Hand.Move(new Vector2(150, 50));
        ui.Hand.Up();
        ui.Hand.Move(new Vector2(500, 500));

        Assert.Equal(["a Enter", "a Exit", "b Enter", "b Exit"], _heard);
    }

    [Fact]
    public void APressAndItsReleaseWithinOneFrameAreATap()
    {
        using var ui = new Ui();
        ui.Listen(ui.Box("a", 0, 0, 100, 100), _heard, Down, Up, Tap);

        ui.Host.World.Input.MovePointer(new Vector2(50, 50));
        ui.Host.World.Input.SetPointer(0, true);
        ui.Host.World.Input.SetPointer(0, false);
        ui.Host.Step();

        Assert.Equal(["a Down", "a Up", "a Tap"], _heard);
    }

    [Fact]
    public void CanvasGroupsAndClipsKeepThePointerOut()
    {
        using var ui = new Ui();
        var behind = ui.Box("behind", 0, 0, 400, 100);
        ui.Listen(behind, _heard, Tap);
        var ghost = ui.Box("ghost", 0, 0, 100, 100);
        ui.Listen(ghost, _heard, Tap);
        ghost.AddComponent<CanvasGroup>(g => g.BlocksPointer = false);
        var window = ui.Box("window", 100, 0, 100, 100);
        window.AddComponent<Clip>();
        ui.Listen(ui.Box("row", 0, 0, 300, 100, window), _heard, Tap);

        ui.Hand.Tap(50, 50);
        ui.Hand.Tap(150, 50);
        ui.Hand.Tap(250, 50);

        Assert.Equal(["behind Tap", "row Tap", "behind Tap"], _heard);
    }

    [Fact]
    public void ANestedCanvasWithAnOrderLiesAboveTheRestOfItsCanvasOnly()
    {
        using var ui = new Ui();
        var board = ui.Box("board", 0, 0, 400, 100);
        board.AddComponent<Canvas>();
        var lifted = ui.Box("lifted", 0, 0, 200, 100, board);
        ui.Listen(lifted, _heard, Tap);
        ui.Listen(ui.Box("neighbour", 0, 0, 200, 100, board), _heard, Tap);
        ui.Hand.Tap(150, 50);
        lifted.AddComponent<Canvas>().SortingOrder = 3;
        ui.Hand.Tap(150, 50);
        ui.Listen(ui.Box("window", 0, 0, 400, 100), _heard, Tap);
        ui.Hand.Tap(150, 50);

        Assert.Equal(["neighbour Tap", "lifted Tap", "window Tap"], _heard);
    }

    [Fact]
    public void WhereAPictureIsSeeThroughThePointerReachesWhatLiesBehind()
    {
        using var ui = new Ui();
        ui.Listen(ui.Box("behind", 0, 0, 100, 100), _heard, Tap);
        var item = ui.Box("item", 0, 0, 100, 100);
        ui.Listen(item, _heard, Tap);
        ui.Box("icon", 0, 0, 100, 100, item).AddComponent<Image>(i => (i.Sprite, i.AlphaHitThreshold) = (ui.Host.World.Sprites.Get("ui/circle"), 0.001f));

        ui.Hand.Tap(50, 50);
        ui.Hand.Tap(3, 3);

        Assert.Equal(["item Tap", "behind Tap"], _heard);
    }
}
