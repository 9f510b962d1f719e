/*
 * Plays the road-crossing game through a headless host, holding the space bar to walk and letting
 * go to wait, and checks what runs, pauses, defeats and restarts leave behind. IsClear is the
 * player's eye: the loops ask it each frame and hold or release the key by its answer, while runs
 * that are meant to be lost hold the key blindly. Money, points, chain and levels are read from
 * the stored data, the walkers from the game controller. Where a state would take long to reach,
 * it is written into that data first, and a restart or a return to the menu makes the game take it
 * up.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.QUORLAND;
using Varnok.UI;
using Varnok.UI.TANVEL;
using Xunit;

namespace Varnok.Tests;

public sealed class CrossingTests : IDisposable
{
    private readonly HeadlessHost _host = new("crossing");

    /// <summary>
    /// Asked of the host each time, as are the things found in it, because several tests restart
    /// the program halfway.
    /// </summary>
    private World World => _host.World;

    private GameControllerTanvel Game => World.Find<GameControllerTanvel>()!;

    private static DataLevels Levels => ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes)!;

    private static Page CurrentPage => VelmoreBase.UI!.CurrentPage;

    public void Dispose() => _host.Dispose();

    /// <summary>Somebody who looks before walking gets home with nothing but the space bar, buys the first step of the garden and goes on.</summary>
    [Fact]
    public void TheFirstLevelsFromAnEmptyFolder()
    {
        _host.Run(3);
        var tries = 0;
        var money = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!;
        var pen = ExtensionsBase.GetData<DataEnclosureTanvel>(ReferenceType.Lorrish, "enclosures.garden")!;
        // Two levels must be finished within 25 runs; defeats are allowed and only use up tries.
        while (Levels.Current < 2 && tries++ < 25)
        {
            // Taken before the run, so that the card's sum can be held against what was really
            // paid.
            var before = money.Value;
            _host.Hand.Hold(Key.Space);
            _host.Run(0.5);
            Assert.Equal(Page.GameMode, CurrentPage);
            // The press that starts the run is still held after half a second, yet nobody has left
            // stage 0: it must be released before a new press makes anybody walk.
            Assert.All(Game.CurrentUnits, static unit => Assert.Equal(0, unit.CurrentStage));
            _host.Hand.Release(Key.Space);
            // There is no Step in this loop: Hold and Release themselves move the host on. The
            // limit is two minutes at sixty frames a second, and a run still going then fails
            // below as stuck.
            for (var frame = 0; frame < 60 * 120 && CurrentPage == Page.GameMode; frame++)
            {
                if (IsClear()) _host.Hand.Hold(Key.Space);
                else _host.Hand.Release(Key.Space);
            }

            _host.Hand.Release(Key.Space);
            Assert.True(CurrentPage is Page.Fail or Page.Result, $"{CurrentPage}: stuck on the way");
            _host.Run(2);
            var isHome = CurrentPage == Page.Result;
            // The card tells the whole sum: nobody earns after the run's end.
            Window card = isHome ? World.Find<WindowResultTanvel>()! : World.Find<WindowFailAmbrel>()!;
            // For a lost run the cast gives null, and the right-hand side reads the other card. A
            // loss that pays nothing must say +0.
            Assert.Equal($"+{money.Value - before}", (card as WindowResultTanvel)?.moneyText!.Value ?? ((WindowFailAmbrel)card).moneyText!.Value);
            _host.Hand.Press(Key.Space);
            _host.Run(2);
            Assert.Equal(Page.Base, CurrentPage);
            // What the win's notice said stands in the menu already.
            Assert.False(World.Find<PanelWarningTanvel>()!.selfRect!.Object.ActiveInHierarchy);
            // The garden is bought only once, after the first win; later rounds and defeats go
            // straight to the next run.
            if (!isHome || pen.Level > 0) continue;
            // The first win pays for the first step.
            _host.Tap("grow");
            Assert.True(World.FindByName("pond") is { ActiveInHierarchy: true });
            _host.Run(3);
        }

        Assert.Equal(2, Levels.Current);
        Assert.Equal(9, Game.CurrentUnits.Count);
        // The second level and the pond must come back from what was saved, not from the running
        // world.
        _host.Restart();
        _host.Run(3);
        Assert.Equal(2, Levels.Current);
        Assert.True(World.FindByName("pond") is { ActiveInHierarchy: true });
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void ThePauseKeepsTheRunAndTheMenuEndsIt()
    {
        _host.Run(3);
        _host.Tap("start");
        while (!IsClear()) _host.Step();
        // A short hold sends off only part of the chain, and the wait after the release lets those
        // on the road arrive, so the places noted next are at rest.
        _host.Hand.Hold(Key.Space);
        _host.Run(0.3);
        _host.Hand.Release(Key.Space);
        _host.Run(1.5);
        // The list is made at once. A query left unevaluated would read the walkers only at the
        // later comparison and match whatever they had done by then.
        var before = Game.CurrentUnits.Select(static unit => (unit.CurrentStage, unit.CurrentIndex)).ToList();
        Assert.Contains(before, static place => place.CurrentStage == 1);
        // The space bar presses the button that was chosen with the keyboard, and nobody walks.
        _host.Hand.Press(Key.Tab);
        _host.Hand.Press(Key.Space);
        _host.Run(0.5);
        Assert.Equal(Page.Settings, CurrentPage);
        // Half a second of walking key on the settings page may move nobody, neither now nor once
        // the game goes on.
        _host.Hand.Hold(Key.Space);
        _host.Run(0.5);
        _host.Hand.Release(Key.Space);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.GameMode, CurrentPage);
        Assert.Equal(before, Game.CurrentUnits.Select(static unit => (unit.CurrentStage, unit.CurrentIndex)));

        var points = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!;
        var best = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points.best")!;
        var reached = points.Value;
        Assert.True(reached > 0);
        // Opening the menu in mid-run ends the run: the points fall to nought, the best takes over
        // what was reached, and five walkers stand at the start again.
        Pages.Open(Page.Base);
        _host.Run(3);
        Assert.Equal((0, reached), (points.Value, best.Value));
        Assert.All(Game.CurrentUnits, static unit => Assert.Equal(0, unit.CurrentStage));
        Assert.Equal(5, Game.CurrentUnits.Count);
    }

    /// <summary>Who closes the window in mid-run finds his points again and a short chain, between two runs also the long one. Nobody is paid before he has played.</summary>
    [Fact]
    public void ClosingTheProgramKeepsPointsAndWins()
    {
        _host.Run(3);
        Assert.Equal(0, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!.Value);
        var chain = ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.chain")!;
        // Written between two runs and taken up by the restart: eight walkers instead of the usual
        // five.
        chain.Set(8);
        _host.Restart();
        _host.Run(3);
        Assert.Equal(8, Game.CurrentUnits.Count);
        _host.Tap("start");
        // Walks for a minute at most, and only until the chain grows, so that the restart below
        // falls in the middle of a run.
        for (var frame = 0; frame < 60 * 60 && Game.CurrentUnits.Count == 8; frame++)
        {
            if (IsClear()) _host.Hand.Hold(Key.Space);
            else _host.Hand.Release(Key.Space);
        }

        _host.Hand.Release(Key.Space);
        _host.Run(1.5);
        var reached = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Value;
        Assert.True(reached > 0);
        Assert.Equal(9, Game.CurrentUnits.Count);
        _host.Restart();
        _host.Run(3);
        // After a restart in mid-run the points are the same, but the chain of nine is back to
        // five.
        Assert.Equal(reached, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Value);
        Assert.Equal(5, Game.CurrentUnits.Count);
    }

    /// <summary>After the last level earlier ones come again, under numbers of their own, and never one twice running.</summary>
    [Fact]
    public void TheRoundAfterTheLastLevel()
    {
        _host.Run(1);
        for (var number = 1; number <= 60; number++)
        {
            // Neighbouring levels are told apart by their icons, since the numbers go on rising
            // even when an earlier level comes again.
            Assert.NotEqual(Levels.GetLevel(number - 1)!.Reference!.icon, Levels.GetLevel(number)!.Reference!.icon);
            // Ends the level without playing it; after this call the current index equals number.
            Levels.EndLevel(false, 0);
            if (number is not (32 or 48)) continue;
            Pages.Open(Page.Base);
            _host.Run(4);
            Pages.Open(Page.Result, Levels.CurrentLevel, 5L);
            _host.Run(1);
            var card = World.Find<WindowResultTanvel>()!;
            // The card counts from one: after 32 ended levels the current index is 32 and the card
            // says 33.
            Assert.EndsWith($" {number + 1}", card.levelText!.Value);
            // The notice that everything is done shows at 32 only. By 48 the goal is back in its
            // place.
            Assert.Equal((number == 32, number != 32), (card.allDone!.Object.ActiveInHierarchy, card.goal!.Object.ActiveInHierarchy));
        }

        Assert.Empty(_host.Errors);
    }

    /// <summary>Who stops between two runs keeps his points.</summary>
    [Fact]
    public void PointsOfAWonRunOutliveTheProgram()
    {
        _host.Run(3);
        // Points and progress are set as if a run had been won, with no run under way when the
        // program restarts; all 25 points must be left.
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Set(25);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.progress")!.Set(100);
        _host.Restart();
        _host.Run(3);
        Assert.Equal(25, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Value);
    }

    /// <summary>The ways from the pause to the stars and the languages and back do not end the run, however many one goes.</summary>
    [Fact]
    public void SideWaysInAPauseKeepTheRun()
    {
        _host.Run(3);
        _host.Tap("start");
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        // The language page is visited twice, so that a way back which works only once would be
        // caught.
        foreach (var (button, page) in new[] { ("rate", Page.RateUs), ("choose", Page.Language), ("choose", Page.Language) })
        {
            _host.Tap(button);
            _host.Run(0.5);
            Assert.Equal(page, CurrentPage);
            _host.Hand.Press(Key.Escape);
            _host.Run(0.5);
            Assert.Equal(Page.Settings, CurrentPage);
        }

        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.GameMode, CurrentPage);
    }

    [Fact]
    public void EnterKeepsTheGardensName()
    {
        _host.Run(3);
        _host.Tap("name");
        // The space is part of the typing and may not start a run; at the end of the name it is
        // cut off, so "Lily " is kept as "Lily".
        _host.Hand.Type("Lily ");
        _host.Hand.Press(Key.Enter);
        _host.Run(0.5);
        Assert.Equal((Page.Base, "Lily"), (CurrentPage, ExtensionsBase.GetData<DataString>(ReferenceType.Strings, "strings.enclosureName")!.Value));
    }

    /// <summary>Those who still cross when somebody is hit no longer count: the next run begins at nought, with five, before the first road.</summary>
    [Fact]
    public void ALostRunLeavesNoPoints()
    {
        _host.Run(3);
        var best = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points.best")!;
        // Six runs in a row, so that anything left over from one defeat would show in the next.
        for (var run = 0; run < 6; run++)
        {
            _host.Tap("start");
            // The key stays down whatever comes, so the chain walks into the traffic and the run
            // must end in a defeat.
            _host.Hand.Hold(Key.Space);
            for (var frame = 0; frame < 60 * 60 && CurrentPage == Page.GameMode; frame++) _host.Step();
            _host.Hand.Release(Key.Space);
            // Those still on the road have two seconds to get across after the defeat; the points
            // must be nought even so.
            _host.Run(2);
            Assert.Equal(Page.Fail, CurrentPage);
            Assert.Equal(0, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Value);
            Assert.EndsWith($" {best.Value}", World.Find<WindowFailAmbrel>()!.bestPoints!.Value);
            _host.Tap("again");
            _host.Run(2);
            Assert.Equal((Page.Base, 5), (CurrentPage, Game.CurrentUnits.Count));
            Assert.All(Game.CurrentUnits, static unit => Assert.Equal(0, unit.CurrentStage));
        }
    }

    /// <summary>After the first levels each run that has ended asks for an advertisement, lost ones as well.</summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(6, 1)]
    public void AdvertisementsWaitForTheSeventhLevel(int completed, int requests)
    {
        // Levels are ended without being played until the wanted number is done. With five done
        // the next run is the sixth level and asks for nothing; with six done it is the seventh
        // and asks once.
        _host.Run(1);
        while (Levels.Current < completed) Levels.EndLevel(false, 0);
        Pages.Open(Page.Base);
        _host.Run(3);
        _host.Tap("start");
        _host.Hand.Hold(Key.Space);
        for (var frame = 0; frame < 60 * 60 && CurrentPage == Page.GameMode; frame++) _host.Step();
        _host.Hand.Release(Key.Space);
        _host.Run(2);
        // The requests are counted only after the card has been left, so one made on the way out
        // is included.
        _host.Tap("again");
        Assert.Equal(requests, ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.ads.currentrequestnumber")!.Value);
    }

    /// <summary>No vehicle comes near the next crossing.</summary>
    private bool IsClear()
    {
        var units = Game.CurrentUnits;
        var tail = units[^1];
        // The walkers are listed from front to tail. The first who shares the tail's stage leads
        // the group still waiting, and the road before that one is what matters. The tail itself
        // matches, so First finds somebody, but the chain may not be empty.
        var front = units.First(unit => unit.CurrentStage == tail.CurrentStage);
        // Only moving vehicles that drive across the way count, from 8 behind the leader to 12
        // ahead. The dot product is the distance still to go to the middle: driving towards +X, a
        // car at x = -10 gives 10 and blocks, one at x = 5 gives -5 and has passed.
        return !World.FindAll<UnitTanvel>().Exists(unit => !unit.IsMe && unit.Level == null && unit.CanMove && unit.Transform.Forward.Z is > -0.5f and < 0.5f
            && unit.Transform.Position.Z - front.Transform.Position.Z is > -8 and < 12 && Vector3.Dot(unit.Transform.Forward, -unit.Transform.Position) is > -4 and < 15);
    }
}
