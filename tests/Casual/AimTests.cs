/*
 * Plays the snow battle through a headless host, pressing keys and buttons and checking pages,
 * saved progress and the objects in the world. A test first runs the host for three seconds, then
 * brings the campaign to the state it needs, by playing or by setting the data directly. Go turns
 * one page with the space bar and checks where it led; Play fights one battle by asking IsInLine
 * when to shoot. Campaign and the page are reached through statics, the battle and the player
 * through the host's world, so a test must keep its order: progress first, then the page, then the
 * battle.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.KELBRIN;
using Xunit;

namespace Varnok.Tests;

public sealed class AimTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each case has a host of its
    /// own, and Dispose ends it even when an assertion fails.
    /// </summary>
    private readonly HeadlessHost _host = new("aim");

    /// <summary>
    /// Looked up anew at each use, so nothing found before a restart is held on to after it.
    /// </summary>
    private SnowBattle Battle => _host.World.Find<SnowBattle>()!;

    private PlayerControllerKelbrin Player => _host.World.Find<PlayerControllerKelbrin>()!;

    private static Page CurrentPage => VelmoreBase.UI!.CurrentPage;

    public void Dispose() => _host.Dispose();

    /// <summary>From an empty folder to the end with nothing but the space bar, over a restart, and back to the first page.</summary>
    [Fact]
    public void TheSpaceBarLeadsThroughAllLevels()
    {
        _host.Run(3);
        var levels = Campaign.LevelCount;
        for (var level = 0; level < levels; level++)
        {
            // Levels count from nought. Each pass needs the win of the pass before it, so a win
            // that was not counted shows up here and not at the end.
            Assert.Equal(level, Campaign.Level);
            var falls = 0;
            Go(Page.GameMode);
            while (!Play())
            {
                // Five defeats in a level are allowed; the sixth fails the test, so a level too
                // hard for this player can't loop for ever.
                Assert.True(++falls < 6, $"level {level + 1} can't be won");
                Assert.Equal(Page.Fail, CurrentPage);
                // A weapon that lost is not tried again at once: the next attempt goes to the next
                // one owned.
                TakeNextWeapon();
                Go(Page.GameMode);
            }

            Assert.Equal(Page.Result, CurrentPage);
            // Once, after the fifth win (level index 4), the program starts afresh. Five wins must
            // be read back, and the next pass then expects level 5.
            if (level != 4) continue;
            _host.Restart();
            _host.Run(3);
            Assert.Equal(5, Campaign.Won);
        }

        Assert.Equal(levels, Campaign.Won);
        Go(Page.Base, rest: 4);
        // After the last win there is no further level to move to: the number won equals the
        // count, while the level stays at the last index, one less.
        Assert.Equal(levels - 1, Campaign.Level);
        Assert.Empty(_host.Errors);
    }

    /// <summary>A press takes a moment to act: what was pressed after it on the same page counts no more.</summary>
    [Fact]
    public void PlayAndAnotherLevelCantBePressedTogether()
    {
        _host.Run(3);
        // One win puts the campaign at level 1, so that there is an earlier level the second
        // button could lead to.
        Campaign.Win();
        Pages.Open(Page.Base);
        _host.Run(1);
        var menu = _host.World.Find<WindowSnowMenu>()!;
        menu.go!.Press();
        // A single step lies between the two presses, so the first has been taken but the page has
        // not turned yet. Had the second counted, the level would be 0.
        _host.Step();
        menu.earlier!.Press();
        _host.Run(1);
        Assert.Equal((Page.GameMode, 1, true), (CurrentPage, Campaign.Level, Battle.IsRunning));
    }

    /// <summary>A ball may still fly when the player is snowed in.</summary>
    [Fact]
    public void WhoeverIsSnowedInCannotWinAnyMore()
    {
        _host.Run(3);
        Go(Page.GameMode);
        while (Battle.Left > 1)
        {
            // Snowmen appear bit by bit, so the list may be empty in a frame; then the loop only
            // steps on until somebody stands there.
            if (Battle.Snowmen.Count > 0) Battle.Snowmen[0].Hit(isHead: true, Vector3.UnitX);
            _host.Step();
        }

        // Gives the last snowman time to appear, since index 0 is read below without asking
        // whether anybody is there.
        _host.Run(1);
        while (Battle.Hearts > 0) Battle.HitPlayer();
        // This hit would win the level if hearts were left. They are used up first, so level 0 and
        // the fail page must stand.
        Battle.Snowmen[0].Hit(isHead: true, Vector3.UnitX);
        _host.Run(2);
        Assert.Equal((0, Page.Fail), (Campaign.Level, CurrentPage));
    }

    /// <summary>Nobody gets another weapon in hand than the one he has chosen.</summary>
    [Fact]
    public void ANewWeaponWaitsUntilItIsTaken()
    {
        _host.Run(3);
        Campaign.Win();
        // The second win's return value is what the result page shows. Both wins are made without
        // a battle, so the popgun is still in hand when the page opens.
        Pages.Open(Page.Result, Campaign.Win());
        _host.Run(2);
        Assert.Equal("weapons.popgun", Player.weaponID);
        _host.World.Find<WindowSnowResult>()!.take!.Press();
        _host.Run(0.5);
        Assert.Equal(("weapons.icebow", "weapons.icebow"), (Campaign.Weapon?.ReferenceId, Player.weaponID));
    }

    /// <summary>What only announces something takes no press.</summary>
    [Fact]
    public void TheNextBossIsNoButton()
    {
        _host.Run(3);
        // Two wins go before the third, whose prize is the one under test: its name is a boss, so
        // the take button must be disabled.
        for (var i = 0; i < 2; i++) Campaign.Win();
        Pages.Open(Page.Result, Campaign.Win());
        _host.Run(2);
        var result = _host.World.Find<WindowSnowResult>()!;
        Assert.Equal("The Count", result.prizeName!.Value);
        Assert.False(result.take!.Enabled);
    }

    [Fact]
    public void APausedLevelStandsStillAndGoesOn()
    {
        _host.Run(3);
        // The stored level is raised before level 8 is chosen, and the battle is prepared again
        // afterwards, because the world was already set up for the first level.
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")!.Set(8);
        Campaign.Choose(8);
        Battle.Prepare();
        Go(Page.GameMode);
        while (_host.World.Find<Snowball>() == null) _host.Step();
        // The shot goes off just before the pause, while a snowball is in the air, so that bullet,
        // ball, snowmen and aim are all in motion when time stops. Places would fail on a missing
        // bullet or ball.
        _host.Hand.Press(Key.Space);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.2);
        Assert.Equal(Page.ExitMenu, CurrentPage);
        var before = Places();
        _host.Run(5);
        // Compared exactly: five seconds of pause may not move anything by even a rounding error.
        Assert.Equal(before, Places());
        _host.Hand.Press(Key.Escape);
        _host.Run(0.1);
        // A tenth of a second after the pause the hearts are still three, so the ball did no harm
        // while time stood still.
        Assert.Equal((Page.GameMode, 3), (CurrentPage, Battle.Hearts));
        Assert.All(before.Zip(Places()), static pair => Assert.NotEqual(pair.First, pair.Second));
        _host.Run(1);
        // The ball that was held up in the pause now arrives: within another second at least one
        // of the three hearts is gone.
        Assert.InRange(Battle.Hearts, 0, 2);

        // The order is fixed, with the snowmen last, so that zipping two snapshots pairs each
        // thing with itself. Zip stops at the shorter one, so a snowman who appears in between
        // does no harm.
        Vector3[] Places() =>
        [
            Player.weaponPoint!.Forward, _host.World.Find<BulletKelbrin>()!.Transform.Position, _host.World.Find<Snowball>()!.Transform.Position,
            .. Battle.Snowmen.Select(static snowman => snowman.Transform.Position),
        ];
    }

    [Fact]
    public void AShotOfALevelThatWasLeftHitsNobodyOfTheNext()
    {
        _host.Run(3);
        Go(Page.GameMode);
        // The space bar presses the button that was chosen with the keyboard, and nobody shoots.
        _host.Hand.Press(Key.Tab);
        _host.Hand.Press(Key.Space);
        _host.Run(0.5);
        Assert.Equal(Page.ExitMenu, CurrentPage);
        Assert.Null(_host.World.Find<BulletKelbrin>());
        _host.Hand.Press(Key.Escape);
        _host.Run(0.2);
        _host.Hand.Press(Key.Space);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        // The bullet outlasts half a second of pause. That makes the next check mean something: it
        // is leaving for home that removes it, not the pause.
        Assert.NotNull(_host.World.Find<BulletKelbrin>());
        _host.Tap("home");
        Assert.Null(_host.World.Find<BulletKelbrin>());
    }

    /// <summary>The king comes in two levels: once he has fallen, the result looks forward to somebody else.</summary>
    [Fact]
    public void ABeatenBossIsNotAnnouncedAgain()
    {
        _host.Run(3);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")!.Set(23);
        // A distance of 0 means that the king stands in this very level. After the win he may not
        // be named again, and the next boss is three levels off.
        Assert.Equal(("units.king", 0), (Campaign.NextBoss.Boss?.id, Campaign.NextBoss.Levels));
        Campaign.Choose(23);
        Campaign.Win();
        Assert.Equal(("units.moon", 3), (Campaign.NextBoss.Boss?.id, Campaign.NextBoss.Levels));
    }

    /// <summary>
    /// The first and last rows show which advice goes first: four misses alone speak of missing,
    /// but the same four after two wins give the advice to take the ice bow.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "making")]
    [InlineData(0, 4, 0, "miss")]
    [InlineData(0, 1, 3, "ice")]
    [InlineData(2, 4, 0, "Take the ice bow")]
    public void WhoeverLosesHearsWhatWouldHaveHelped(int level, int misses, int blocked, string word)
    {
        _host.Run(3);
        for (var i = 0; i < level; i++) Campaign.Win();
        Go(Page.GameMode);
        // Misses and blocked shots are reported straight to the battle, before the hearts are
        // taken, so that they are counted when the defeat picks its advice.
        for (var i = 0; i < misses; i++) Battle.Miss();
        for (var i = 0; i < blocked; i++) Battle.Block();
        while (Battle.Hearts > 0) Battle.HitPlayer();
        _host.Run(2);
        Assert.Contains(word, _host.World.Find<WindowSnowFail>()!.advice!.Value);
    }

    /// <summary>His band falls with him, and that may win the level.</summary>
    [Fact]
    public void WhoeverFellsTheLeaderFellsAll()
    {
        _host.Run(3);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")!.Set(6);
        Campaign.Choose(6);
        Battle.Prepare();
        Go(Page.GameMode, rest: 6);
        while (Battle.Left > 0)
        {
            var left = Battle.Left;
            // Six seconds let the whole next band arrive: a leader and four others. Single would
            // throw if there were no leader or two.
            _host.Run(6);
            Assert.Equal(5, Battle.Snowmen.Count);
            Battle.Snowmen.Single(static snowman => snowman.IsLeader).Hit(isHead: true, Vector3.UnitX);
            // Checked without a step in between: one hit on the leader takes five off the count
            // and empties the field at once.
            Assert.Equal((left - 5, 0), (Battle.Left, Battle.Snowmen.Count));
        }

        _host.Run(2);
        Assert.Equal((7, Page.Result), (Campaign.Level, CurrentPage));
    }

    [Fact]
    public void AClickFiresABulletThatFliesOnWhileTheMountSwings()
    {
        _host.Run(3);
        _host.Hand.Tap(900, 600);
        // A click in the menu leaves no bullet, and the single shot counted at the end shows that
        // it was not charged either.
        Assert.Null(_host.World.Find<BulletKelbrin>());
        Go(Page.GameMode, rest: 0.8);
        _host.Hand.Tap(900, 600);
        var bullet = _host.World.Find<BulletKelbrin>()!;
        var way = bullet.Transform.Forward;
        // Each starts at the opposite end of the range, so the final -90 and 0 can come only from
        // angles the mount has really reached.
        var (least, most) = (0f, -90f);
        // At sixty steps a second this is about 2.9 seconds. The bullet must still fly then and be
        // gone 0.2 seconds later, which puts its life at about three seconds.
        for (var frame = 0; frame < 175; frame++)
        {
            _host.Step();
            (least, most) = (Math.Min(least, Player.eulerAngles.X), Math.Max(most, Player.eulerAngles.X));
        }

        Assert.Equal((-90, 0), (least, most));
        Assert.Equal(0, Vector3.Distance(way, bullet.Transform.Forward), 0.001f);
        Assert.False(bullet.IsDestroyed);
        _host.Run(0.2);
        Assert.True(bullet.IsDestroyed);
        Assert.Equal(1, Campaign.Weapon!.Shots);
    }

    /// <summary>Held, the line turns from the horizontal to the vertical and back, and begins again.</summary>
    [Theory]
    [InlineData(2, -1, 1)]
    [InlineData(-2, 1, -1)]
    public void AHeldButtonSweepsTheLine(float place, float side, float end)
    {
        _host.Run(3);
        var aim = new SceneObject("aim").AddComponent<WeaponLogicScript>(aim =>
        {
            aim.Transform.Position = new Vector3(place, 0, 0);
            aim.weaponID = "weapons.popgun";
            aim.ray = aim.Object.AddComponent<LineRenderer>();
        });
        // The speed and length set after this step make the numbers plain: a quarter turn a second
        // and a line of length 1. Half a second is 45 degrees, so both parts are 0.707; a full
        // second gives 0 and 1.
        _host.Step();
        (aim.angularSpeed, aim.rayLength) = (MathF.PI / 2, 1);
        _host.Hand.Down(new Vector2(900, 600));
        Expect(0.5, side * 0.707f, end * 0.707f);
        Expect(0.5, 0, end);
        Expect(0.5, side * 0.707f, end * 0.707f);
        _host.Hand.Up();
        Expect(1, side * 0.707f, end * 0.707f);

        void Expect(double seconds, float x, float y)
        {
            _host.Run(seconds);
            var way = aim.ray!.Points[1] - aim.ray.Points[0];
            // At sixty steps a second the line turns 1.5 degrees a step, so 0.06 forgives being a
            // few steps early or late.
            Assert.Equal(x, way.X, 0.06f);
            Assert.Equal(y, way.Y, 0.06f);
        }
    }

    private static void TakeNextWeapon()
    {
        var owned = ExtensionsBase.GetDatas<DataWeaponsKelbrin>(ReferenceType.Weapons)!.All.Where(static weapon => Campaign.Owns(weapon.Reference!)).ToList();
        // Goes round the owned weapons: with three of them and the last in hand, (2 + 1) % 3 is 0,
        // the first. With only one owned, the same is taken again.
        Campaign.Take(owned[(owned.IndexOf(Campaign.Weapon!) + 1) % owned.Count]);
    }

    /// <summary>
    /// Waits, presses the space bar once and gives the press 0.2 seconds to act. A shorter rest
    /// suits pages whose key works sooner, a longer one lets something happen first.
    /// </summary>
    private void Go(Page page, double rest = 1.7)
    {
        // The page of a won level lets its key wait.
        _host.Run(rest);
        _host.Hand.Press(Key.Space);
        _host.Run(0.2);
        Assert.Equal(page, CurrentPage);
    }

    /// <summary>Shoots whenever the line meets somebody, above the ice if he hides. Says whether the level was won.</summary>
    private bool Play()
    {
        var reload = 0;
        // Gives up after 7200 frames, two minutes at sixty a second. That counts as not won, and
        // the caller then finds no fail page and stops the test.
        for (var frame = 0; frame < 7200 && Battle is { Hearts: > 0, Left: > 0 }; frame++)
        {
            if (--reload <= 0 && Battle.Snowmen.Any(IsInLine))
            {
                _host.Hand.Press(Key.Space);
                // At least 45 frames pass between two shots. The counter starts at nought, so the
                // first shot needs no wait.
                reload = 45;
            }

            _host.Step();
        }

        // Read before the wait, since the page turns during it and the battle may no longer tell
        // how this one ended.
        var isWon = Battle.Left == 0;
        _host.Run(1.5);
        return isWon;
    }

    private bool IsInLine(Snowman snowman)
    {
        var mount = Player.weaponPoint!;
        var isBehindIce = snowman.Object.GetComponentInChildren<IceWall>() != null;
        var way = snowman.figure!.ToWorld(new Vector3(0, isBehindIce ? 1.9f : 1.1f, 0)) - mount.Position;
        // Forward has length 1, so the length of the cross product is the distance of the target
        // point from the line of aim. At 10 units away, 2 degrees off gives 0.35 and counts; 3
        // degrees gives 0.52 and does not.
        return Vector3.Cross(mount.Forward, way).Length() < 0.5f;
    }
}
