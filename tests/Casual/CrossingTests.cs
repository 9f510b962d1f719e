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
        while (Levels.Current < 2 && tries++ < 25)
        {
            var before = money.Value;
            _host.Hand.Hold(Key.Space);
            _host.Run(0.5);
            Assert.Equal(Page.GameMode, CurrentPage);
            Assert.All(Game.CurrentUnits, static unit => Assert.Equal(0, unit.CurrentStage));
            _host.Hand.Release(Key.Space);
            var way = 0L;
            for (var frame = 0; frame < 60 * 120 && CurrentPage == Page.GameMode; frame++)
            {
                way = ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.progress")!.Value;
                if (IsClear()) _host.Hand.Hold(Key.Space);
                else _host.Hand.Release(Key.Space);
            }

            _host.Hand.Release(Key.Space);
            Assert.True(CurrentPage is Page.Fail or Page.Result, $"{CurrentPage}: stuck on the way");
            _host.Run(2);
            if (CurrentPage == Page.Result) Assert.InRange(way, 90, 100);
            // The card tells the whole sum: nobody earns after the run's end.
            Window card = CurrentPage == Page.Result ? World.Find<WindowResultTanvel>()! : World.Find<WindowFailAmbrel>()!;
            Assert.Equal($"+{money.Value - before}", (card as WindowResultTanvel)?.moneyText!.Value ?? ((WindowFailAmbrel)card).moneyText!.Value);
            // After a failure the next run begins at once; after a win the garden waits.
            var next = CurrentPage == Page.Fail ? Page.GameMode : Page.Base;
            _host.Hand.Press(Key.Space);
            _host.Run(2);
            Assert.Equal(next, CurrentPage);
            // What the win's notice said stands in the menu already.
            if (next == Page.Base) Assert.False(World.Find<PanelWarningTanvel>()!.selfRect!.Object.ActiveInHierarchy);
        }

        Assert.Equal(2, Levels.Current);
        Assert.Equal(9, Game.CurrentUnits.Count);
        _host.Tap("grow");
        Assert.True(World.FindByName("pond") is { ActiveInHierarchy: true });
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
        _host.Hand.Hold(Key.Space);
        _host.Run(0.3);
        _host.Hand.Release(Key.Space);
        _host.Run(1.5);
        var before = Game.CurrentUnits.Select(static unit => (unit.CurrentStage, unit.CurrentIndex)).ToList();
        Assert.Contains(before, static place => place.CurrentStage == 1);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.Settings, CurrentPage);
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
        Pages.Open(Page.Base);
        _host.Run(3);
        Assert.Equal((0, reached), (points.Value, best.Value));
        Assert.All(Game.CurrentUnits, static unit => Assert.Equal(0, unit.CurrentStage));
        Assert.Equal(5, Game.CurrentUnits.Count);
    }

    /// <summary>Who closes the window in mid-run finds his points and his chain again, however often. Nobody is paid before he has played.</summary>
    [Fact]
    public void ClosingInMidRunLosesNothing()
    {
        _host.Run(3);
        var money = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!.Value;
        Assert.Equal(0, money);
        _host.Tap("start");
        for (var frame = 0; frame < 60 * 60 && Game.CurrentUnits.Count == 5; frame++)
        {
            if (IsClear()) _host.Hand.Hold(Key.Space);
            else _host.Hand.Release(Key.Space);
        }

        _host.Hand.Release(Key.Space);
        _host.Run(1.5);
        var reached = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Value;
        Assert.True(reached > 0);
        var chain = Game.CurrentUnits.Count;
        Assert.Equal(6, chain);
        for (var start = 0; start < 2; start++)
        {
            _host.Restart();
            _host.Run(3);
            Assert.Equal(reached, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Value);
            Assert.Equal(chain, Game.CurrentUnits.Count);
        }
    }

    /// <summary>After the last level earlier ones come again, under numbers of their own, and never one twice running.</summary>
    [Fact]
    public void TheRoundAfterTheLastLevel()
    {
        _host.Run(1);
        for (var number = 1; number <= 60; number++)
        {
            Assert.NotEqual(Levels.GetLevel(number - 1)!.Reference!.icon, Levels.GetLevel(number)!.Reference!.icon);
            Levels.EndLevel(false, 0);
            if (number is not (32 or 48)) continue;
            Pages.Open(Page.Base);
            _host.Run(4);
            Pages.Open(Page.Result, Levels.CurrentLevel, 5L);
            _host.Run(1);
            var card = World.Find<WindowResultTanvel>()!;
            Assert.EndsWith($" {number + 1}", card.levelText!.Value);
            Assert.Equal((number == 32, number != 32), (card.allDone!.Object.ActiveInHierarchy, card.goal!.Object.ActiveInHierarchy));
        }

        Assert.Empty(_host.Errors);
    }

    /// <summary>Who stops between two runs keeps his points.</summary>
    [Fact]
    public void PointsOfAWonRunOutliveTheProgram()
    {
        _host.Run(3);
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Set(25);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.progress")!.Set(100);
        _host.Restart();
        _host.Run(3);
        Assert.Equal(25, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!.Value);
    }

    /// <summary>The way from the pause to the stars and back does not end the run.</summary>
    [Fact]
    public void RatingInAPauseKeepsTheRun()
    {
        _host.Run(3);
        _host.Tap("start");
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("rate");
        _host.Run(0.5);
        Assert.Equal(Page.RateUs, CurrentPage);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.Settings, CurrentPage);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.GameMode, CurrentPage);
    }

    /// <summary>
    /// Those who still cross when somebody is hit no longer count: the next run begins at nought, but behind the roads that
    /// are done, so that even who never looks gets home one day.
    /// </summary>
    [Fact]
    public void ALostRunLeavesNoPointsAndKeepsTheRoads()
    {
        _host.Run(3);
        _host.Tap("start");
        var points = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.points")!;
        var roads = ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.roads")!;
        var reached = 0L;
        for (var run = 0; run < 60 && CurrentPage == Page.GameMode; run++)
        {
            _host.Hand.Hold(Key.Space);
            for (var frame = 0; frame < 60 * 60 && CurrentPage == Page.GameMode; frame++) _host.Step();
            _host.Hand.Release(Key.Space);
            _host.Run(2);
            if (CurrentPage != Page.Fail) break;
            Assert.Equal(0, points.Value);
            Assert.True(roads.Value >= reached);
            reached = roads.Value;
            _host.Tap("again");
            _host.Run(2);
            Assert.True(Game.CurrentLevel!.IsGoal(3 - (int)reached));
        }

        Assert.Equal((Page.Result, 1, 0), (CurrentPage, Levels.Current, roads.Value));
        var chain = Game.CurrentUnits.Count;
        _host.Restart();
        _host.Run(3);
        Assert.Equal(chain, Game.CurrentUnits.Count);
    }

    /// <summary>Beginners are left alone; later the third day's gift lives in the garden, where nobody can buy it.</summary>
    [Fact]
    public void ANewDayBringsAGift()
    {
        _host.Run(3);
        Assert.Equal(Page.Base, CurrentPage);
        while (Levels.Current < 6) Levels.EndLevel(false, 0);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.daily")!.Set(2);
        _host.Restart(TimeSpan.FromDays(1));
        _host.Run(3);
        Assert.Equal((Page.DailyBonus, false), (CurrentPage, World.FindByName("mother") is { ActiveInHierarchy: true }));
        _host.Tap("take");
        _host.Run(3);
        Assert.Equal((Page.Base, true), (CurrentPage, World.FindByName("mother") is { ActiveInHierarchy: true }));
        _host.Restart(TimeSpan.FromHours(3));
        _host.Run(3);
        Assert.Equal((Page.Base, true), (CurrentPage, World.FindByName("mother") is { ActiveInHierarchy: true }));
        Assert.True(World.Find<WindowMainMenuAmbrel>()!.gift!.ActiveInHierarchy);
        Assert.Empty(_host.Errors);
    }

    /// <summary>Nobody swims through deep water, and on a raft nobody gets wet.</summary>
    [Fact]
    public void RaftsCarryOver()
    {
        _host.Run(1);
        while (Levels.Current < 3) Levels.EndLevel(false, 0);
        Pages.Open(Page.Base);
        _host.Run(3);
        var ferry = World.FindAll<FerryTanvel>().MinBy(static ferry => ferry.Transform.Position.Z)!;
        _host.Tap("start");
        Step(isThere: true);
        Assert.Equal((Page.GameMode, 1), (CurrentPage, Game.CurrentUnits[0].CurrentStage));
        Step(isThere: false);
        Assert.Equal(Page.Fail, CurrentPage);

        void Step(bool isThere)
        {
            while (ferry.rafts!.IsNear(ferry.Transform.Position, 1.5f) != isThere || ferry.water!.ActiveSelf == isThere) _host.Step();
            _host.Hand.Hold(Key.Space);
            _host.Run(0.1);
            _host.Hand.Release(Key.Space);
            _host.Run(1.5);
        }
    }

    /// <summary>No vehicle comes near the next crossing.</summary>
    private bool IsClear()
    {
        var units = Game.CurrentUnits;
        var tail = units[^1];
        var front = units.First(unit => unit.CurrentStage == tail.CurrentStage);
        return !World.FindAll<UnitTanvel>().Exists(unit => !unit.IsMe && unit.Level == null && unit.CanMove && unit.Transform.Forward.Z is > -0.5f and < 0.5f
            && unit.Transform.Position.Z - front.Transform.Position.Z is > -8 and < 12 && Vector3.Dot(unit.Transform.Forward, -unit.Transform.Position) is > -4 and < 15);
    }
}
