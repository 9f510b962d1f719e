using System.Numerics;
using Varnok.DIRKON;
using Varnok.Engine;
using Varnok.UI.DIRKON;
using Xunit;

namespace Varnok.Tests;

public sealed class MazeTests : IDisposable
{
    private static readonly Dictionary<string, Key> Keys = new() { ["up"] = Key.Up, ["down"] = Key.Down, ["left"] = Key.Left, ["right"] = Key.Right };

    private readonly HeadlessHost _host = new("maze");

    private World World => _host.World;

    private FieldDirkon Field => World.Find<FieldDirkon>()!;

    private static DataLevelsDirkon Levels => ExtensionsBase.GetDatas<DataLevelsDirkon>(ReferenceType.Scenes)!;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TenLevelsFromAnEmptyFolder()
    {
        _host.Run(2);
        var (sawAds, newBalls) = (0, 0);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.counter.adsOnEndSession")!.Set(3);
        _host.Tap("play");
        for (var level = 0; level < 10; level++)
        {
            Assert.Equal(Page.GameMode, VelmoreBase.UI!.CurrentPage);
            var rolls = Paint();
            Assert.Equal(level + 1, Levels.Current);
            _host.Run(1.5);
            Assert.Equal(Page.Result, VelmoreBase.UI.CurrentPage);
            Assert.Equal($"{rolls}", World.FindObject(static item => item.Path.EndsWith("moves/value", StringComparison.Ordinal))!.GetComponent<Text>()!.Value);
            _host.Tap("next");
            _host.Run(0.5);
            if (VelmoreBase.UI.CurrentPage == Page.NewThing)
            {
                newBalls++;
                _host.Tap("take");
            }

            // An advertisement takes some seconds; afterwards comes the offer to have no more of them.
            _host.Run(4);
            if (VelmoreBase.UI.CurrentPage == Page.NoAds)
            {
                sawAds++;
                _host.Hand.Press(Key.Escape);
                _host.Run(0.5);
            }

            Assert.Equal(Page.GameMode, VelmoreBase.UI.CurrentPage);
        }

        Assert.Equal(1, sawAds);
        _host.Restart();
        _host.Run(2);
        Assert.Equal(10, Levels.Current);
        Assert.InRange(newBalls, 1, 2);
        Assert.NotEqual("units.classic", ExtensionsBase.GetDatas<DataUnitsDirkon>(ReferenceType.Units)!.Current!.ReferenceId);
        Assert.InRange(Levels.Stars, 10, 30);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void ADragRollsTheBallAndOnlyOnTheField()
    {
        _host.Run(2);
        var ball = World.Find<UnitDirkon>()!;
        var start = ball.Transform.Position;
        // On the button to the settings
        _host.Hand.Drag(new Vector2(1820, 990), new Vector2(1820, 1060));
        _host.Run(1);
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        Assert.Equal((Page.Base, start), (VelmoreBase.UI!.CurrentPage, ball.Transform.Position));

        _host.Hand.Tap(900, 500);
        _host.Run(0.5);
        Assert.Equal((Page.Base, start), (VelmoreBase.UI.CurrentPage, ball.Transform.Position));
        // The first swipe starts the level.
        _host.Hand.Drag(new Vector2(900, 500), new Vector2(910, 700));
        _host.Run(1);
        Assert.Equal(Page.GameMode, VelmoreBase.UI.CurrentPage);
        Assert.Equal(-4, ball.Transform.Position.Z - start.Z, 3);
        _host.Hand.Drag(new Vector2(900, 500), new Vector2(700, 510));
        _host.Run(1);
        Assert.Equal(6, ball.Transform.Position.X - start.X, 3);
    }

    [Fact]
    public void AKeyPressedTooEarlyCountsWhenTheBallStops()
    {
        _host.Run(2);
        _host.Tap("play");
        _host.Hand.Press(Key.Up);
        _host.Run(1);
        _host.Hand.Press(Key.Left);
        _host.Run(0.02);
        _host.Hand.Press(Key.Down);
        Assert.Equal(2, ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.moves.session")!.Value);
        _host.Run(1);
        Assert.Equal(3, ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.moves.session")!.Value);
    }

    /// <summary>A slip spoils the stars: one begins anew, also after the end, and the last roll of the old try paints nothing.</summary>
    [Fact]
    public void ALevelBeginsAnewInTheMiddleAndAfterItsEnd()
    {
        _host.Run(2);
        var moves = ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.moves.session")!;
        _host.Tap("play");
        _host.Hand.Press(Key.Up);
        _host.Run(1);
        _host.Hand.Press(Key.Down);
        _host.Tap("again");
        _host.Run(1);
        Assert.Equal((0, 0), (moves.Value, Levels.Current));
        Assert.Single(Field.cells, static cell => cell.Marked);

        _host.Hand.Press(Key.Up);
        _host.Run(1);
        _host.Hand.Press(Key.Down);
        _host.Run(1);
        Paint();
        _host.Run(2.5);
        _host.Tap("once");
        _host.Run(1);
        Assert.Equal((Page.GameMode, 0, 0), (VelmoreBase.UI!.CurrentPage, moves.Value, Levels.Current));
        Assert.Equal(3, Paint());
        Assert.Equal(3, Levels.Stars);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void ASkippedLevelEndsOnceAndLeadsToItsResult()
    {
        _host.Run(2);
        _host.Tap("play");
        _host.Run(47);
        _host.Tap("skip");
        _host.Run(3);
        Assert.True(Field.IsFinished);
        _host.Hand.Press(Key.Escape);
        _host.Run(2);
        Assert.Equal(Page.Result, VelmoreBase.UI!.CurrentPage);
        Assert.Equal(1, Levels.Current);
        Assert.Equal("Skipped for now", World.FindByName("great")!.GetComponent<Text>()!.Value);
        Assert.Equal(0, Levels.Stars);
    }

    [Fact]
    public void KeysPressWhatIsChosenAndRollNothingBehindAFilm()
    {
        _host.Run(2);
        World.UI.Focus.Set(World.FindByName("levels")!.GetComponent<Selectable>(), shown: true);
        _host.Hand.Press(Key.Enter);
        _host.Run(1);
        Assert.Equal(Page.Levels, VelmoreBase.UI!.CurrentPage);
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        World.UI.Focus.Set(null);
        _host.Hand.Press(Key.Enter);
        _host.Run(47);
        Assert.Equal(Page.GameMode, VelmoreBase.UI.CurrentPage);

        _host.Tap("skip");
        Assert.True(OutsideClients.Ads.IsOpen);
        var start = World.Find<UnitDirkon>()!.Transform.Position;
        _host.Hand.Press(Key.Left);
        _host.Run(0.3);
        Assert.Equal(start, World.Find<UnitDirkon>()!.Transform.Position);
    }

    [Fact]
    public void WithoutAFilmTheSkipButtonSaysSo()
    {
        _host.Run(2);
        ExtensionsBase.Event(StaticType.Console, Message.Cheat, Cheat.Debug, AdsStandIn.Refuse);
        _host.Tap("play");
        _host.Run(47);
        _host.Tap("skip");
        _host.Run(0.2);
        Assert.Equal("c_ads_no_video", World.Find<PanelWarning>()!.caption);
        Assert.False(Field.IsFinished);
    }

    [Fact]
    public void AChosenBallAndLevelStay()
    {
        _host.Run(2);
        _host.Tap("balls");
        _host.Hand.Tap(World.FindByName("b3")!);
        _host.Run(0.5);
        Assert.Equal("units.classic", ExtensionsBase.GetDatas<DataUnitsDirkon>(ReferenceType.Units)!.Current!.ReferenceId);
        ExtensionsBase.GetDatas<DataUnitsDirkon>(ReferenceType.Units)!.All.ElementAt(3).SetOwn();
        _host.Hand.Tap(World.FindByName("b3")!);
        _host.Run(0.5);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("levels");
        _host.Hand.Tap(World.FindByName("rows")!.Children[4]);
        _host.Run(1);
        Assert.Equal("Level 5", World.FindByName("level")!.GetComponent<Text>()!.Value);
        _host.Restart();
        _host.Run(2);
        Assert.Equal("units.bear", ExtensionsBase.GetDatas<DataUnitsDirkon>(ReferenceType.Units)!.Current!.ReferenceId);
    }

    /// <summary>Who jumps to the end has not done all: he goes on where he left out the first maze. The ending comes with the last one that was missing.</summary>
    [Fact]
    public void TheEndingWaitsForEveryMaze()
    {
        _host.Run(2);
        World.Find<GameControllerDirkon>()!.Open(Levels.Road[^1]);
        _host.Run(1);
        _host.Tap("play");
        Paint();
        _host.Run(2);
        Assert.False(World.FindByName("finale") is { ActiveInHierarchy: true });
        _host.Tap("next");
        _host.Run(1);
        Assert.Equal(0, Levels.Current);

        foreach (var level in Levels.Items.OfType<DataLevelDirkon>().Skip(1)) (level.Completed, level.Best) = (true, 99);
        Paint();
        _host.Run(2);
        Assert.True(World.FindByName("finale") is { ActiveInHierarchy: true });
    }

    /// <summary>Who has painted all goes on where stars are left, and at last chooses among his pictures.</summary>
    [Fact]
    public void AfterTheEndComeLevelsWithStarsLeft()
    {
        _host.Run(2);
        foreach (var level in Levels.Items.OfType<DataLevelDirkon>()) (level.Completed, level.Best) = (true, 1);
        ((DataLevelDirkon)Levels.GetLevel(0)!).Best = ((DataLevelDirkon)Levels.GetLevel(19)!).Best = 99;
        foreach (var ball in ExtensionsBase.GetDatas<DataUnitsDirkon>(ReferenceType.Units)!.All) ball.SetOwn();
        World.Find<GameControllerDirkon>()!.Open(Levels.GetLevel(0));
        _host.Run(1);
        _host.Tap("play");
        Paint();
        _host.Run(2);
        _host.Tap("next");
        _host.Run(1);
        Assert.Equal((Page.GameMode, 19), (VelmoreBase.UI!.CurrentPage, Levels.Current));

        ((DataLevelDirkon)Levels.GetLevel(19)!).Best = 1;
        Paint();
        _host.Run(2);
        _host.Tap("next");
        _host.Run(1);
        Assert.Equal(Page.Levels, VelmoreBase.UI.CurrentPage);
        Assert.Empty(_host.Errors);
    }

    /// <summary>A level on the road begins at once; its time stands still while the player is on the first page.</summary>
    [Fact]
    public void TheRoadLeadsIntoALevelAndTheClockCountsOnlyPlay()
    {
        _host.Run(2);
        _host.Tap("s1");
        _host.Run(3);
        Assert.Equal((Page.GameMode, 7), (VelmoreBase.UI!.CurrentPage, Levels.Current));
        Assert.StartsWith("Level 8", World.Find<WindowGameModeDirkon>()!.textLevel!.Value, StringComparison.Ordinal);
        _host.Tap("back");
        _host.Run(60);
        _host.Tap("play");
        _host.Run(1);
        World.Find<FieldDirkon>()!.EndGame();
        Assert.InRange(Levels.PreviousLevel!.Duration, 3, 10);
    }

    /// <summary>The picture of the day leaves the player's place on the road as it was, and only one comes a day, however often it is painted.</summary>
    [Fact]
    public void EachDayHasItsPicture()
    {
        _host.Run(2);
        Assert.Null(World.FindByName("daily"));
        foreach (var level in Levels.Road.Take(6).Append(Levels.Road[^2])) (level.Completed, level.Best) = (true, 99);
        Levels.GoOn();
        var first = Levels.PictureOfToday!;
        _host.Tap("settings");
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        _host.Tap("daily");
        _host.Run(1);
        Assert.Equal(first, Levels.CurrentLevel);
        _host.Tap("back");
        _host.Run(1);
        Assert.Equal(6, Levels.Current);

        for (var time = 0; time < 2; time++)
        {
            World.Find<GameControllerDirkon>()!.Open(first, Page.GameMode);
            _host.Run(1);
            Paint();
            _host.Run(2);
            _host.Tap("next");
            _host.Run(1);
            Assert.Equal((6, first, true, 1), (Levels.Current, Levels.PictureOfToday, Levels.IsPictureDone, Levels.Pictures));
        }

        _host.Restart();
        _host.Run(2);
        Assert.Equal((first, true), (Levels.PictureOfToday is { ReferenceId: var id } && id == first.ReferenceId ? first : null, Levels.IsPictureDone));
        Levels.PictureDay--;
        Assert.NotEqual(first.ReferenceId, Levels.PictureOfToday!.ReferenceId);
        Assert.Empty(_host.Errors);
    }

    /// <summary>Mazes that came later lie between those for which the player already has stars.</summary>
    [Fact]
    public void LevelsOfAnOldSaveStandInTheirNewOrder()
    {
        _host.Run(2);
        var levels = new DataLevelsDirkon();
        levels.Load(new JsonMap { ["items"] = new List<object?> { new JsonMap { ["id"] = "0", ["refId"] = "levels.6", ["type"] = 8L, ["best"] = 8L }, new JsonMap { ["id"] = "1", ["refId"] = "levels.gone" } } });
        Assert.Equal(Enumerable.Range(0, levels.Items.Count), levels.Items.Select(static level => (int)level.Reference!.Order));
        Assert.Equal(3, levels.Stars);
    }

    [Theory]
    [InlineData("S..", null)]
    [InlineData("S..|##.|...", null)]
    [InlineData("Sa|A.", null)]
    [InlineData("...", "0")]
    [InlineData("S.|.S", "2")]
    [InlineData("S...|#.##", "row 2, column 2")]
    [InlineData("..S..", "never comes back")]
    [InlineData("S?", "no cell")]
    public void MazesInWhichAPlayerGetsStuckAreNamed(string rows, string? fault)
    {
        var found = new MazePlan(rows.Split('|')).FindFault();
        if (fault == null) Assert.Null(found);
        else Assert.Contains(fault, found);
    }

    /// <summary>Rolls towards the nearest cell without paint, as anybody would. Returns how often.</summary>
    private int Paint()
    {
        var field = Field;
        var rolls = 0;
        for (; !field.IsFinished && rolls < 200; rolls++)
        {
            _host.Hand.Press(Keys[World.Find<UnitDirkon>()!.FindWay()!]);
            _host.Run(0.9);
        }

        Assert.True(field.IsFinished);
        return rolls;
    }
}
