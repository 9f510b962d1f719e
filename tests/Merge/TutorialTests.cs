/*
 * Plays the lessons of the merge game from awkward situations and checks that they neither get
 * stuck nor take or give too much. A test usually moves the tutorial to a step with IncrementStep,
 * lays out the board with Place, and then lets time run or has a Captain play. The order matters:
 * the board is set after the steps, so that it is what the lesson finds. Dispose adds a check to
 * the tests here, that the host has logged no error.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class TutorialTests : IDisposable
{
    /// <summary>
    /// A player who doesn't know the game starts in the lessons; xUnit creates the class anew for
    /// each case, so no progress is carried over.
    /// </summary>
    private readonly Game _game = new Game().Enter(knowsGame: false);

    public void Dispose()
    {
        Assert.Empty(_game.Host.Errors);
        _game.Dispose();
    }

    /// <summary>Whatever a player has lost or spent, each step gives what it needs.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(7)]
    public void NoStepGetsStuckWithoutShipsAndGold(int step)
    {
        while (_game.Tutorial.Step < step) _game.Tutorial.IncrementStep();
        // Zeros empty the cells. This comes after the steps were skipped, so that nothing handed
        // out on the way is left.
        _game.Place(0, 0, 0, 0);
        _game.Gold = 0;
        new Captain(_game).Play(TimeSpan.FromSeconds(90));
        Assert.True(_game.Tutorial.IsCompleted, $"{_game.Tutorial.CurrentStep?.Id}: {string.Join(' ', _game.Levels)}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(7)]
    public void AFullBoardWhereNothingFitsTogetherDoesNotStopTheLessons(int step)
    {
        while (_game.Tutorial.Step < step) _game.Tutorial.IncrementStep();
        // Four different levels fill the four cells: there is no pair to merge and no room for
        // another ship.
        _game.Place(1, 2, 3, 4);
        new Captain(_game).Play(TimeSpan.FromSeconds(90));
        Assert.True(_game.Tutorial.IsCompleted, $"{_game.Tutorial.CurrentStep?.Id}: {string.Join(' ', _game.Levels)}");
    }

    /// <summary>Who buys more than the lesson asks for has no room for its next ship.</summary>
    [Fact]
    public void TheLessonTakesNoShipAwayToMakeRoom()
    {
        while (_game.Tutorial.CurrentStep?.message != Message.ItemShopBuy) _game.Tutorial.IncrementStep();
        // The board is full, but the two ships of level 1 can be merged. The lesson has to turn
        // from buying to merging and leave the four ships as they are.
        _game.Place(1, 1, 2, 3);
        _game.Host.Run(8);
        Assert.Equal([1, 1, 2, 3], _game.Levels);
        Assert.Equal(Message.MergeUnit, _game.Tutorial.CurrentStep?.message);
    }

    /// <summary>Who sends a second ship after the first has understood, and is not corrected.</summary>
    [Theory]
    [InlineData(Message.PutUnitToWay)]
    [InlineData(Message.MergeUnit)]
    public void TheLessonsCallNoShipHomeWhileThereIsRoom(Message message)
    {
        while (_game.Tutorial.Step < 3) _game.Tutorial.IncrementStep();
        while (_game.Tutorial.CurrentStep?.message != message) _game.Tutorial.IncrementStep();
        // Both ships are sent out while two cells stay empty, so no lesson has a reason to call
        // one back.
        _game.Place(1, 1, 0, 0);
        _game.Slot(0).SetState(UnitState.Busy);
        _game.Slot(1).SetState(UnitState.Busy);
        _game.Host.Run(8);
        Assert.Equal((UnitState.Busy, UnitState.Busy), (_game.Slot(0).State, _game.Slot(1).State));
        // Two ships at sea already fulfil the lesson of sending one, so it must be over; for
        // merging, only the ships' state is checked.
        if (message == Message.PutUnitToWay) Assert.NotEqual(message, _game.Tutorial.CurrentStep?.message);
    }

    /// <summary>A new player has one thing to discover after the other.</summary>
    [Fact]
    public void AButtonComesWithItsShipAndIsPresentedOnce()
    {
        while (!_game.Tutorial.IsCompleted) _game.Tutorial.IncrementStep();
        // Finishing the lessons alone doesn't bring the shop; merging these two does, and the
        // quests still have to wait.
        _game.Place(4, 4, 0, 0);
        Assert.Null(_game.World.FindByName("Shop"));
        _game.Drag(_game.Cell(0), _game.Cell(1));
        _game.Host.Run(2);
        Assert.NotNull(_game.World.FindByName("Shop"));
        Assert.Null(_game.World.FindByName("Quests"));
        Assert.True(IsTold());
        // The button must survive the restart, but its announcement must not appear again.
        _game.Restart();
        _game.Enter(knowsGame: false);
        _game.Host.Run(1);
        Assert.NotNull(_game.World.FindByName("Shop"));
        Assert.False(IsTold());

        bool IsTold() => _game.World.FindAll<Text>().Exists(static text => text.Value == "features.shop".Translate());
    }

    /// <summary>The price grows with the number, and the lesson pays what a ship costs.</summary>
    [Fact]
    public void ADamagedNumberOfPurchasesMakesNobodyRich()
    {
        var ship = _game.Units.GetUnitByLevel(1)!;
        // This is about 4.6 quintillion purchases. After the restart the number may not exceed the
        // ships owned, whatever was written.
        ship.BuyNumber = 1L << 62;
        ship.Send();
        _game.Restart();
        _game.Enter(knowsGame: false);
        Assert.InRange(_game.Units.GetUnitByLevel(1)!.BuyNumber, 0, _game.Units.GetUnitByLevel(1)!.OwnNumber);
    }

    [Fact]
    public void ARestartGoesOnWithTheStepAndHandsOutNoSecondBox()
    {
        _game.Host.Run(1);
        // The first box has brought one ship of level 1. A second box after a restart would show
        // up as another ship in this list.
        Assert.Equal([1, 0, 0, 0], _game.Levels);
        for (var i = 0; i < 3; i++)
        {
            _game.Restart();
            _game.Enter(knowsGame: false);
            _game.Host.Run(1);
        }

        Assert.Equal([1, 0, 0, 0], _game.Levels);
        // The restarts must not have broken the lessons either: they can still be played to the
        // end.
        new Captain(_game).Play(TimeSpan.FromSeconds(90));
        Assert.True(_game.Tutorial.IsCompleted);
    }

    /// <summary>A child presses everything: the club's gift moves the box away from under the hand.</summary>
    [Fact]
    public void TheFrameStaysOnItsBoxWhenTheBoardGrows()
    {
        _game.Host.Run(3);
        // The old place is kept to prove that the cell really moves; otherwise a frame that never
        // follows would pass as well.
        var before = Middle(_game.Cell(0));
        var purchase = ExtensionsBase.GetData<DataPurchase>(ReferenceType.Purchases, "olvantis.dovecrest.purchases.vip")!;
        purchase.Take(VelmoreBase.Payer!);
        _game.Host.Run(1);
        Assert.NotEqual(before, Middle(_game.Cell(0)));
        Assert.Equal(Middle(_game.Cell(0)), Middle(_game.World.Find<PanelTutorial>()!.image!.Object));
    }

    [Fact]
    public void TheFrameFollowsWhenItsShipIsMergedAway()
    {
        while (_game.Tutorial.CurrentStep?.message != Message.PutUnitToWay) _game.Tutorial.IncrementStep();
        _game.Place(1, 0, 0, 0);
        _game.Host.Run(3);
        // The ship in cell 0 is gone and one of level 2 lies in cell 2, as after a merge. The
        // frame has half a second to get there.
        _game.Place(0, 0, 2);
        _game.Host.Run(0.5);
        Assert.Equal(Middle(_game.Cell(2)), Middle(_game.World.Find<PanelTutorial>()!.image!.Object));
    }

    /// <summary>
    /// Takes the centre of the item's rectangle into world space, so that items with different
    /// parents can be compared. Rounding hides small fractions: 99.8 and 100.3 both become 100.
    /// </summary>
    private static (int X, int Y) Middle(SceneObject item)
    {
        var place = item.Rect.ToWorld(new System.Numerics.Vector3(item.Rect.Rect.Center, 0));
        return ((int)MathF.Round(place.X), (int)MathF.Round(place.Y));
    }
}
