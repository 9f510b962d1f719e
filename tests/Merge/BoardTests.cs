/*
 * Plays moves on the merge board with a scripted hand and compares the slot records with what the
 * cells show. Each test starts from a fresh game in the bay, sets slots through Place, drags ships
 * or changes slot states, runs the host for a while and then reads levels, states, captions or
 * positions. Records change at the drop while the animation takes longer, so several tests look in
 * the middle of it as well as after it.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>Moving ships on the board with the pointer.</summary>
public sealed class BoardTests : IDisposable
{
    private readonly Game _game = new Game().Enter();

    public void Dispose()
    {
        // A test whose own checks pass still fails here if the host has collected an error.
        Assert.Empty(_game.Host.Errors);
        _game.Dispose();
    }

    /// <summary>
    /// Equal ships become a 2 in the target slot, a 1 and a 3 change places, and a 1 dropped on the
    /// empty slot 3 only moves. Two ships of level 50 stay two ships, as they do not merge.
    /// </summary>
    [Theory]
    [InlineData("1 1 0 0", 0, 1, "0 2 0 0")]
    [InlineData("1 3 0 0", 0, 1, "3 1 0 0")]
    [InlineData("1 3 0 0", 0, 3, "0 3 0 1")]
    [InlineData("50 50 0 0", 0, 1, "50 50 0 0")]
    public void ADroppedShipMergesChangesPlacesOrMoves(string before, int from, int to, string after)
    {
        Place(before);
        _game.Drag(_game.Cell(from), _game.Cell(to));
        // Read before any more time passes and again a second later: the result is there at the
        // drop, and the end of the animation must not change it.
        Assert.Equal(after, string.Join(' ', _game.Levels));
        _game.Host.Run(1);
        Assert.Equal(after, string.Join(' ', _game.Levels));
        // An empty cell has no ItemUnit, which has to agree with an empty id in the record.
        for (var i = 0; i < 4; i++) Assert.Equal(_game.Slot(i).UnitId, _game.Board.Dictionary[_game.Slot(i)].ItemUnit?.UnitId ?? "");
    }

    /// <summary>What happens while two ships melt together finds the records as they will be.</summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("a larger board")]
    [InlineData("the end of the game")]
    [InlineData("another ship")]
    public void AMergeNeitherLosesNorDoublesAShip(string meanwhile)
    {
        Place("1 1 2 0");
        var experience = Game.Resource("resources.experience").Value;
        _game.Drag(_game.Cell(0), _game.Cell(1));
        // The cases below only mean something while the merge is still under way.
        Assert.True(_game.Board.Dictionary[_game.Slot(1)].ItemUnit!.IsMerging);
        var wanted = new long[] { 0, 2, 2, 0 };
        switch (meanwhile)
        {
            case "a larger board":
                // The fifth slot comes in empty, hence one more 0 at the end.
                _game.Slots.IncrementSlots(1);
                wanted = [0, 2, 2, 0, 0];
                break;
            case "the end of the game":
                _game.Restart();
                _game.Arrive();
                break;
            case "another ship":
                // The 2 still melting in slot 1 meets the 2 of slot 2, which leaves a 3 in slot 1
                // and nothing in slot 2.
                _game.Board.Dictionary[_game.Slot(1)].ItemUnit!.OnDropForce(_game.Board.Dictionary[_game.Slot(2)].ItemUnit!);
                wanted = [0, 3, 0, 0];
                break;
        }

        _game.Host.Run(1);
        Assert.Equal(wanted, _game.Levels);
        // The first merge is worth 2 experience and the merge to level 3 another 3, together 5.
        // Any other sum means that a merge was counted twice or not at all.
        Assert.Equal(experience + (meanwhile == "another ship" ? 5 : 2), Game.Resource("resources.experience").Value);
        if (meanwhile != "the end of the game") Assert.Equal(meanwhile == "another ship" ? 2 : 1, _game.Ear.Messages.Count(message => message == Message.MergeUnit));
    }

    /// <summary>The news of a merge is about its own ship, wherever that has gone meanwhile.</summary>
    [Fact]
    public void ANewShipThatChangesPlacesAtOnceIsCelebratedAllTheSame()
    {
        _game.Place(5, 5, 1, 0);
        // The two 5s leave 0 6 1 0; the next drag swaps the 1 with the new 6, so the slot of the
        // merge holds another ship when the news is sent.
        _game.Drag(_game.Cell(0), _game.Cell(1));
        _game.Drag(_game.Cell(2), _game.Cell(1));
        Assert.Equal([0, 1, 6, 0], _game.Levels);
        _game.Host.Run(1);
        var told = _game.Ear.Heard.Last(static heard => heard.Message == Message.RequestPage && heard.Parameters.Get<Page>() == Page.NewResearch);
        // Looking the ship up by the slot of the merge would give level 1 here.
        Assert.Equal(6, told.Parameters.Get<DataUnitMerge>()!.Level);
    }

    /// <summary>The windows of one merge wait for each other.</summary>
    [Fact]
    public void ANewShipAndANewRankAreCelebratedOneAfterTheOther()
    {
        Place("1 1 0 0");
        // One short of the cost of the rank, so that the 2 experience from the merge reach it and
        // both windows fall due together.
        Game.Resource("resources.experience").Increment(VelmoreBase.RankSystem!.GetRank(1)!.Cost - 1);
        _game.Drag(_game.Cell(0), _game.Cell(1));
        _game.Host.Run(0.25);
        Assert.True(MainPage.IsOpen);
        var seen = new HashSet<Page>();
        for (var i = 0; i < 20; i++)
        {
            _game.Host.Run(0.5);
            // In between the reward flies to its counter.
            if (MainPage.IsOpen) continue;
            seen.Add(VelmoreBase.UI!.CurrentPage);
            // Only rounds 3, 7, 11, 15 and 19 close a window, so each can be seen before it goes
            // and the next gets its turn.
            if (i % 4 == 3) _game.Host.Hand.Press(Key.Escape);
        }

        // Other pages may appear too; these two must be among them.
        Assert.Superset(new HashSet<Page> { Page.LevelUp, Page.NewResearch }, seen);
    }

    [Fact]
    public void AShipIsSunkInTheTrashWhichShowsOnlyDuringADrag()
    {
        Place("1 3 0 0");
        var trash = _game.World.Find<ButtonRemoveUnitSarvanes>()!;
        Assert.Equal(0, trash.scalingEffectPlace!.LocalScale.X);
        _game.Host.Hand.Down(ScriptedHand.MiddleOf(_game.Cell(0)));
        _game.Host.Hand.Move(ScriptedHand.MiddleOf(trash.Object));
        // The ship is held over the bin for a moment before the hand lets go.
        _game.Host.Run(0.7);
        _game.Host.Hand.Up();
        Assert.Equal([0, 3, 0, 0], _game.Levels);
        _game.Host.Run(0.5);
        Assert.Equal(0, trash.scalingEffectPlace.LocalScale.X);
    }

    [Fact]
    public void BoxesFallLandAndOpenByThemselves()
    {
        _game.Place(0, 0, 0, 0);
        while (_game.Levels[0] == 0) _game.Host.Step();
        // Counted from the frame in which the slot gets its ship: closed after 5.4 seconds, open
        // after 5.6.
        _game.Host.Run(5.4);
        Assert.Equal(UnitState.Hidden, _game.Slot(0).State);
        _game.Host.Run(0.2);
        Assert.Equal(UnitState.Normal, _game.Slot(0).State);
    }

    [Fact]
    public void GoldenBoxesWaitForRoomEvenWhileTheGameIsClosed()
    {
        // No place is free, so the three boxes have to wait in the queue.
        Place("5 6 7 8");
        for (var i = 0; i < 3; i++) VelmoreBase.CaseGenerator!.AddToQueue(1);
        _game.Host.Run(2);
        _game.Restart();
        _game.Enter(knowsGame: false);
        // Room is made only after the restart, so what falls now can only come from the saved
        // queue.
        for (var i = 0; i < 3; i++) _game.Slot(i).SetUnit("", UnitAction.Removed);
        _game.Host.Run(2.5);
        Assert.All(_game.Slots.All.Take(3), static slot => Assert.Equal((UnitBoxType.Gold, UnitState.Hidden), (slot.BoxType, slot.State)));
        Assert.Equal(0, Game.Resource("resources.goldBoxes").Value);
    }

    /// <summary>
    /// A pair at rest gets the plain caption. With the first 3 at sea the pair can only be had by
    /// calling it back, and four different ships leave only the bin.
    /// </summary>
    [Theory]
    [InlineData("3 2 3 4", -1, "board_full")]
    [InlineData("3 2 3 4", 0, "board_full_call")]
    [InlineData("1 2 3 4", 0, "board_full_bin")]
    public void AFullBoardSellsNothingAndNamesTheWayOut(string levels, int atSea, string caption)
    {
        Place(levels);
        if (atSea >= 0) _game.Slot(atSea).SetState(UnitState.Busy);
        _game.Gold = 1000;
        var gold = _game.Gold;
        _game.Tap("FastBuy");
        Assert.Equal(caption.Translate(), _game.World.FindByName("fullText")!.GetComponent<Text>()!.Value);
        _game.Host.Run(4.2);
        Assert.Null(_game.World.FindByName("full"));
        // Gold may come in meanwhile, so only a smaller sum would show a purchase.
        Assert.True(_game.Gold >= gold);
    }

    [Fact]
    public void WhoSeesNoWayOutOfAFullBoardIsShownOne()
    {
        Place("1 2 3 4");
        _game.Slot(2).SetState(UnitState.Busy);
        _game.Slot(3).SetState(UnitState.Busy);
        _game.Gold = 0;
        // Nobody taps the buy button here: the caption and the larger or smaller bin have to come
        // from waiting alone.
        _game.Host.Run(6.5);
        Assert.Equal("board_full_bin".Translate(), _game.World.FindByName("fullText")!.GetComponent<Text>()!.Value);
        Assert.Equal(0.8, _game.World.FindByName("bin")!.Transform.LocalScale.X, 1);
        // It waits there, also when the caption is gone and a ship was only picked up.
        _game.Drag(_game.Cell(0), _game.Cell(0));
        _game.Host.Run(4.5);
        Assert.Equal(0.8, _game.World.FindByName("bin")!.Transform.LocalScale.X, 1);
    }

    [Fact]
    public void OnAFullBoardTheShipThatHasATwinLeansHomeAndNoOtherOneThatIsAtSea()
    {
        // The twins are the 2 at sea in slot 1 and the 2 at rest in slot 3. The 1 in slot 0 is at
        // sea as well but has no twin, so it must keep still.
        Place("1 2 3 2");
        _game.Slot(0).SetState(UnitState.Busy);
        _game.Slot(1).SetState(UnitState.Busy);
        _game.Host.Run(4);
        Assert.Equal([1], Leaning());
        Assert.Equal("board_full_call".Translate(), _game.World.FindByName("fullText")!.GetComponent<Text>()!.Value);

        // With room at sea the best one at rest would lean there, and the board would stay as full.
        _game.Slot(0).SetState(UnitState.Normal);
        Assert.Equal([1], Leaning());
    }

    /// <summary>There are two lanes: a third ship of the last kind is no use any more, but the second one would still sail.</summary>
    [Theory]
    [InlineData("50 50 3 50", 3)]
    [InlineData("50 4 3 50", 2)]
    public void TheShipThatIsMissedLeastLeansTowardsTheBin(string levels, int spare)
    {
        // In the first case both lanes hold a 50, so the 50 in slot 3 is spare although the 3 is
        // lower. In the second a 4 is at sea, the resting 50 could take its lane, and the 3 in
        // slot 2 is spare.
        Place(levels);
        _game.Slot(0).SetState(UnitState.Busy);
        _game.Slot(1).SetState(UnitState.Busy);
        _game.Host.Run(4);
        Assert.Equal([spare], Leaning());
    }

    [Fact]
    public void WhoHasTheLastShipFillsNoLog()
    {
        Place("50 50 50 50");
        _game.Host.Run(1);
        // Counting starts after a second, so lines from entering and placing are left out.
        var written = _game.Host.Lines.Count;
        _game.Host.Run(20);
        // At most one line a second on average; one in each frame would make about 1200.
        Assert.InRange(_game.Host.Lines.Count - written, 0, 20);
    }

    /// <summary>The ships still melt together; the celebration of the new one is lost, nothing else.</summary>
    [Fact]
    public void TheGameCanBeClosedInTheMiddleOfAMerge()
    {
        Place("5 5");
        _game.Drag(_game.Cell(0), _game.Cell(1));
        // Short enough to end the game before the merge is over; the 6 must then come from the
        // saved records.
        _game.Host.Run(0.1);
        _game.Restart();
        _game.Enter(knowsGame: false);
        Assert.Equal([0, 6, 0, 0], _game.Levels);
        Assert.Empty(_game.Host.Errors);
    }

    /// <summary>The places whose ships move within the next three seconds.</summary>
    private IEnumerable<int> Leaning()
    {
        // Needs a ship in each of the first four slots, as an empty cell has no ItemUnit to
        // follow.
        var ships = Enumerable.Range(0, 4).Select(place => _game.Board.Dictionary[_game.Slot(place)].ItemUnit!.canvasGroup!.Transform).ToArray();
        // Movement is measured from where the ships are at the call, not from the middle of their
        // cells.
        var rest = ships.Select(static ship => ship.Position).ToArray();
        // Sorted and without doubles, so the result compares directly with a list of places in
        // rising order.
        var moved = new SortedSet<int>();
        for (var frame = 0; frame < 180; frame++)
        {
            _game.Host.Step();
            for (var i = 0; i < ships.Length; i++)
                if (Vector3.Distance(ships[i].Position, rest[i]) > 8) moved.Add(i);
        }

        return moved;
    }

    /// <summary>
    /// Slots beyond the numbers given keep what they hold.
    /// </summary>
    private void Place(string levels) => _game.Place([.. levels.Split(' ').Select(int.Parse)]);
}
