/*
 * Plays the maze game in a headless host, from the first page through rolling, skipping and
 * advertisements to the result, and reads pages, texts and saved data back. Paint is the player
 * for whole mazes: it asks the ball for a way with FindWay, presses the matching key and waits
 * until the ball has stopped. Where a test needs a certain level, it sets Levels.Current and then
 * calls StartGame, as the index alone doesn't build the maze. The tests of old saves and of maze
 * plans check their objects directly, without playing.
 */
using System.Numerics;
using Varnok.DIRKON;
using Varnok.Engine;
using Varnok.UI.DIRKON;
using Xunit;

namespace Varnok.Tests;

public sealed class MazeTests : IDisposable
{
    /// <summary>
    /// The names are those that FindWay returns; one that is missing here would throw at the
    /// lookup.
    /// </summary>
    private static readonly Dictionary<string, Key> Keys = new() { ["up"] = Key.Up, ["down"] = Key.Down, ["left"] = Key.Left, ["right"] = Key.Right };

    private readonly HeadlessHost _host = new("maze");

    private World World => _host.World;

    private FieldDirkon Field => World.Find<FieldDirkon>()!;

    private static DataLevels Levels => ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes)!;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TenLevelsFromAnEmptyFolder()
    {
        _host.Run(2);
        var sawAds = 0;
        // With this start value, one advertisement falls into the ten levels, which sawAds checks
        // at the end.
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.counter.adsOnEndSession")!.Set(3);
        for (var level = 0; level < 10; level++)
        {
            _host.Tap("play");
            Assert.Equal(Page.GameMode, VelmoreBase.UI!.CurrentPage);
            var rolls = Paint();
            // The index has moved on as soon as the maze is painted, before the result is shown.
            Assert.Equal(level + 1, Levels.Current);
            _host.Run(1.5);
            Assert.Equal(Page.Result, VelmoreBase.UI.CurrentPage);
            // Paint presses one key for each roll, so its count must be the number of moves shown.
            // The end of the path is compared because the name value alone doesn't say which text
            // is meant.
            Assert.Equal($"{rolls}", World.FindObject(static item => item.Path.EndsWith("moves/value", StringComparison.Ordinal))!.GetComponent<Text>()!.Value);
            // Every way out counts for the next advertisement.
            if (level % 2 == 0) _host.Tap("next");
            else _host.Hand.Press(Key.Escape);
            // An advertisement takes some seconds; afterwards comes the offer to have no more of them.
            _host.Run(4);
            // This offer follows an advertisement, so it serves as the sign that one was shown. It
            // has to be closed, or the base page below isn't reached.
            if (VelmoreBase.UI.CurrentPage == Page.NoAds)
            {
                sawAds++;
                _host.Hand.Press(Key.Escape);
                _host.Run(0.5);
            }

            Assert.Equal(Page.Base, VelmoreBase.UI.CurrentPage);
        }

        Assert.Equal(1, sawAds);
        _host.Restart();
        _host.Run(2);
        Assert.Equal(10, Levels.Current);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void ADragRollsTheBallAndOnlyOnTheField()
    {
        _host.Run(2);
        var ball = World.Find<UnitDirkon>()!;
        var start = ball.Transform.Position;
        // On the base page the same drag that rolls the ball later must neither begin the level
        // nor move anything.
        _host.Hand.Drag(new Vector2(900, 500), new Vector2(910, 700));
        _host.Run(1);
        Assert.Equal((Page.Base, start), (VelmoreBase.UI!.CurrentPage, ball.Transform.Position));

        _host.Tap("play");
        // A tap has no direction, so the ball stays where it is.
        _host.Hand.Tap(900, 500);
        _host.Run(0.5);
        Assert.Equal(start, ball.Transform.Position);
        // The longer part of the drag decides: 10 across and 200 down roll the ball down the
        // screen, where Z gets smaller.
        _host.Hand.Drag(new Vector2(900, 500), new Vector2(910, 700));
        _host.Run(1);
        Assert.Equal(-4, ball.Transform.Position.Z - start.Z, 3);
        _host.Hand.Drag(new Vector2(900, 500), new Vector2(700, 510));
        _host.Run(1);
        // The drag went 200 to the left and X grew by 6, so the X axis of the world points left on
        // the screen. The last argument is the number of decimals compared.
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
        // Up and Left are counted; Down came 0.02 seconds after Left, while the ball still rolled,
        // so it is only remembered and becomes the third move when the ball stops.
        Assert.Equal(2, ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.moves.session")!.Value);
        _host.Run(1);
        Assert.Equal(3, ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.moves.session")!.Value);
    }

    [Fact]
    public void ASkippedLevelEndsOnceAndLeadsToItsResult()
    {
        _host.Run(2);
        _host.Tap("play");
        _host.Run(17);
        _host.Tap("skip");
        _host.Run(3);
        Assert.True(Field.IsFinished);
        // The maze is finished but its result isn't shown yet. Escape in this moment must not end
        // the level a second time, which would put the index at 2.
        _host.Hand.Press(Key.Escape);
        _host.Run(2);
        Assert.Equal(Page.Result, VelmoreBase.UI!.CurrentPage);
        Assert.Equal(1, Levels.Current);
        Assert.Equal("Skipped", World.FindByName("great")!.GetComponent<Text>()!.Value);
    }

    [Fact]
    public void KeysPressWhatIsChosenAndRollNothingBehindAFilm()
    {
        _host.Run(2);
        // With a chosen button, Enter presses that button. Further down the choice is cleared, so
        // the same key begins the level instead.
        World.UI.Focus.Set(World.FindByName("levels")!.GetComponent<Selectable>(), shown: true);
        _host.Hand.Press(Key.Enter);
        _host.Run(1);
        Assert.Equal(Page.Levels, VelmoreBase.UI!.CurrentPage);
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        World.UI.Focus.Set(null);
        _host.Hand.Press(Key.Enter);
        _host.Run(17);
        Assert.Equal(Page.GameMode, VelmoreBase.UI.CurrentPage);

        _host.Tap("skip");
        Assert.True(OutsideClients.Ads.IsOpen);
        var start = World.Find<UnitDirkon>()!.Transform.Position;
        _host.Hand.Press(Key.Left);
        // Short enough that the film is still open when the ball is checked.
        _host.Run(0.3);
        Assert.Equal(start, World.Find<UnitDirkon>()!.Transform.Position);
    }

    [Fact]
    public void WithoutAFilmTheSkipButtonSaysSo()
    {
        _host.Run(2);
        ExtensionsBase.Event(StaticType.Console, Message.Cheat, Cheat.Debug, AdsStandIn.Refuse);
        _host.Tap("play");
        _host.Run(17);
        _host.Tap("skip");
        _host.Run(0.2);
        // Compares the key of the text, so the test doesn't depend on a language.
        Assert.Equal("c_ads_no_video", World.Find<PanelWarning>()!.caption);
        // No film, no skipped level: the maze must still be open.
        Assert.False(Field.IsFinished);
    }

    /// <summary>An advertisement that never appears gives no answer either.</summary>
    [Fact]
    public void AFilmThatFailsLeavesNobodyAtTheResult()
    {
        _host.Run(2);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.counter.adsOnEndSession")!.Set(1);
        ExtensionsBase.Event(StaticType.Console, Message.Cheat, Cheat.Debug, AdsStandIn.Fail);
        Levels.Current = 5;
        World.Find<GameControllerDirkon>()!.StartGame();
        _host.Run(1);
        _host.Tap("play");
        Paint();
        _host.Run(2);
        _host.Tap("next");
        // The first tap runs into the advertisement that fails and stays on the result; the second
        // one has to get out.
        Assert.Equal(Page.Result, VelmoreBase.UI!.CurrentPage);
        _host.Tap("next");
        Assert.Equal(Page.Base, VelmoreBase.UI.CurrentPage);
    }

    /// <summary>In the second before the result there is nothing left to skip, and the button for it is gone.</summary>
    [Fact]
    public void APaintedMazeOffersNoFilm()
    {
        _host.Run(2);
        _host.Tap("play");
        _host.Run(17);
        // Steps frame by frame to stop right when the last cell is painted, which the longer waits
        // of Paint would run past. A key is pressed only while the ball rests. The loop has no
        // limit, so it relies on FindWay leading to the end.
        while (!Field.IsFinished)
        {
            if (!World.Find<UnitDirkon>()!.IsRolling) _host.Hand.Press(Keys[World.Find<UnitDirkon>()!.FindWay()!]);
            _host.Step();
        }

        _host.Step();
        // Gone means moved out: the left edge of the button lies at or beyond the right edge of
        // the interface.
        Assert.True(World.FindByName("skip")!.Rect!.OnScreen().Min.X >= World.FindByName("Interface")!.Rect!.OnScreen().Max.X);
        _host.Run(2);
        Assert.Equal(Page.Result, VelmoreBase.UI!.CurrentPage);
    }

    [Fact]
    public void AChosenBallAndLevelStay()
    {
        _host.Run(2);
        _host.Tap("balls");
        _host.Hand.Tap(World.FindByName("b3")!);
        _host.Run(0.5);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("levels");
        // Children count from zero and levels from one, so the fifth tile has index 4.
        _host.Hand.Tap(World.FindByName("rows")!.Children[4]);
        _host.Run(1);
        Assert.Equal("Level 5", World.FindByName("level")!.GetComponent<Text>()!.Value);
        _host.Restart();
        _host.Run(2);
        Assert.Equal("units.bear", ExtensionsBase.GetDatas<DataUnitsDirkon>(ReferenceType.Units)!.Current!.ReferenceId);
    }

    /// <summary>The key that begins a level rolls nothing as long as it is held. The time stands still on the first page, and while the machine sleeps.</summary>
    [Fact]
    public void AnArrowBeginsALevelAndTheClockCountsOnlyPlay()
    {
        _host.Run(2);
        var start = World.Find<UnitDirkon>()!.Transform.Position;
        _host.Hand.Hold(Key.Up);
        _host.Run(3);
        // The arrow has begun the level, but three seconds of holding have not moved the ball.
        Assert.Equal((Page.GameMode, start), (VelmoreBase.UI!.CurrentPage, World.Find<UnitDirkon>()!.Transform.Position));
        _host.Hand.Release(Key.Up);
        _host.Tap("back");
        _host.Run(60);
        _host.Tap("play");
        _host.Sleep(TimeSpan.FromHours(1));
        Paint();
        // Neither the minute on the first page nor the hour of sleep may be in here. Only the
        // rolls of Paint are left, at 0.9 seconds each: four of them make 3.6.
        Assert.InRange(Levels.PreviousLevel!.Duration, 3, 10);
    }

    /// <summary>Who jumps to the last level has not done all; who has gets the ending, and then the later levels once more.</summary>
    [Fact]
    public void TheEndingWaitsForEveryMaze()
    {
        _host.Run(2);
        foreach (var isEnd in new[] { false, true })
        {
            // In the first pass only the last maze gets done, so there is no ending. In the second
            // all are marked as done beforehand, and painting the last one brings it.
            foreach (var level in Levels.All) level.Completed = isEnd;
            Levels.Current = Levels.Items.Count - 1;
            World.Find<GameControllerDirkon>()!.StartGame();
            _host.Run(1);
            _host.Tap("play");
            Paint();
            _host.Run(2);
            // The pattern is false both for a missing object and for a hidden one.
            Assert.Equal(isEnd, World.FindByName("finale") is { ActiveInHierarchy: true });
            _host.Tap("next");
            _host.Run(1);
            // The number goes on beyond the list: after the last of 150 mazes, the label would say
            // Level 151.
            Assert.Equal($"Level {Levels.Items.Count + 1}", World.FindByName("level")!.GetComponent<Text>()!.Value);
        }

        Assert.Empty(_host.Errors);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void TheListOpensAtTheLevelThatComesNext(int width, int height)
    {
        // Set before the first frame, so that the pages are laid out for this screen from the
        // start.
        World.Renderer = new CountingRenderer(new Vector2(width, height));
        _host.Run(2);
        // These are indexes, so the game needs more than 120 levels.
        foreach (var level in new[] { 14, 60, 120 })
        {
            Levels.Current = level;
            _host.Tap("levels");
            _host.Run(0.5);
            var (view, tiles) = (World.FindByName("view")!.Rect!.OnScreen(), World.FindByName("rows")!.Children.Select(static tile => tile.Rect!.OnScreen()).ToList());
            // The whole tile has to be visible, not just its top: in a view from 100 to 900, a
            // tile 200 high may begin between 100 and 700.
            Assert.InRange(tiles[level].Min.Y, view.Min.Y, view.Max.Y - tiles[level].Size.Y);
            // The numbers stand at the top of the tiles.
            Assert.DoesNotContain(tiles, tile => tile.Min.Y < view.Max.Y && tile.Max.Y > view.Max.Y + 1);
            _host.Hand.Press(Key.Escape);
            _host.Run(0.5);
        }
    }

    /// <summary>Mazes that came later lie between those that the player has. A picture of the day that he left unfinished stands behind them, and his place was kept apart.</summary>
    [Fact]
    public void AnOldSaveKeepsItsPlaceAndGetsEveryBall()
    {
        _host.Run(2);
        var levels = new DataLevelsDirkon();
        // One record names a row that exists, the other a row that is gone. Load has to drop or
        // replace the second and fill in the mazes that the save doesn't know.
        levels.Load(new JsonMap { ["items"] = new List<object?> { Record("0", "levels.6"), Record("1", "levels.gone") }, ["current"] = 104L, ["place"] = 9L });
        // The orders must run 0, 1, 2 and so on, without a gap or a double.
        Assert.Equal(Enumerable.Range(0, levels.Items.Count), levels.Items.Select(static level => (int)level.Reference!.Order));
        // The separately kept place wins over current, which is 104 here.
        Assert.Equal(9, levels.Current);

        var balls = new DataUnitsDirkon();
        // The save knows two balls, but afterwards the player must own all of them.
        balls.Load(new JsonMap { ["items"] = new List<object?> { Record("0", "units.classic"), Record("1", "units.gold") } });
        Assert.All(balls.All, static ball => Assert.True(ball.IsOwn));

        static JsonMap Record(string id, string row) => new() { ["id"] = id, ["refId"] = row };
    }

    /// <summary>
    /// A bar separates the rows, and null stands for a maze without fault. The ball rolls until
    /// something stops it: in S...|#.## it passes over the gap in the top row and can't turn into
    /// it, so the cell in row 2, column 2 stays without paint. Rows and columns count from one
    /// there.
    /// </summary>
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
        // The limit of 200 rolls ends a maze that makes no progress; the assertion below then
        // reports it.
        for (; !field.IsFinished && rolls < 200; rolls++)
        {
            _host.Hand.Press(Keys[World.Find<UnitDirkon>()!.FindWay()!]);
            // Long enough for the ball to stop, as the next way is asked for from where it lies.
            _host.Run(0.9);
        }

        Assert.True(field.IsFinished);
        return rolls;
    }
}
