/*
 * Plays the snowball game without a screen, through keys and taps or by calling the campaign and
 * the battle directly. Tests first let the host run for three seconds, then bring the campaign
 * into the state they need, and read pages, hearts, stars and levels afterwards. Go presses the
 * space bar and checks which page follows; Play shoots through a whole battle, with IsInLine
 * deciding when to fire. Where a test changes the level itself, Choose or Prepare comes before the
 * battle is opened. Restart shows what has been saved.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.KELBRIN;
using Xunit;

namespace Varnok.Tests;

public sealed class AimTests : IDisposable
{
    private readonly HeadlessHost _host = new("aim");

    /// <summary>
    /// Searched on each use and not kept in a field, because tests go on using it after a restart.
    /// </summary>
    private SnowBattle Battle => _host.World.Find<SnowBattle>()!;

    private PlayerControllerKelbrin Player => _host.World.Find<PlayerControllerKelbrin>()!;

    private static Page CurrentPage => VelmoreBase.UI!.CurrentPage;

    public void Dispose() => _host.Dispose();

    /// <summary>From an empty folder to the end with nothing but the space bar, over a restart, and back to the first level.</summary>
    [Fact]
    public void TheSpaceBarLeadsThroughAllLevels()
    {
        _host.Run(3);
        var levels = Campaign.LevelCount;
        for (var level = 0; level < levels; level++)
        {
            Assert.Equal(level, Campaign.Level);
            var falls = 0;
            Go(Page.GameMode);
            while (!Play())
            {
                // Five defeats in a level are allowed, the sixth ends the test. After a defeat the
                // space bar alone must lead back into the battle.
                Assert.True(++falls < 6, $"level {level + 1} can't be won");
                Assert.Equal(Page.Fail, CurrentPage);
                Go(Page.GameMode);
            }

            Assert.Equal(Page.Result, CurrentPage);
            // Index 4 is the fifth level. One restart in the middle is enough to show that stars
            // are kept and that the weapon in hand is still the first one.
            if (level != 4) continue;
            var stars = Campaign.Stars;
            _host.Restart();
            _host.Run(3);
            Assert.Equal(stars, Campaign.Stars);
            // New ones lie on the shelf until the player takes them.
            Assert.Equal("weapons.popgun", Campaign.Weapon?.ReferenceId);
        }

        Assert.Equal(levels, Campaign.Won);
        // A won level brings at least one star, so the number of levels is the lower bound.
        Assert.InRange(Campaign.Stars, levels, Campaign.AllStars);
        // Once the last level is won, the same key leads into a storm instead of another level.
        Go(Page.GameMode, rest: 4);
        Assert.NotNull(Campaign.Storm);
        Assert.Empty(_host.Errors);
    }

    /// <summary>Its snowmen never end. Whoever has felled enough of them wears its hat, and finds the next storm.</summary>
    [Fact]
    public void AStormGoesOnUntilThePlayerIsSnowedIn()
    {
        _host.Run(3);
        while (Campaign.Storm == null) Campaign.Win(isUnhurt: false, isHeads: false);
        var storm = Campaign.Storm!;
        // Counts one snowman less than the goal: for a goal of 30 the loop runs 29 times. The hat
        // is therefore not worn yet, and the battle below has to earn it.
        for (var i = 1; i < storm.goal; i++) storm.Record!.Count(1, storm.goal);
        Battle.Prepare();
        Go(Page.GameMode);
        Assert.NotEqual(Hats.Of(storm), Hats.Worn);
        // Three times the length of the enemy list shows that the storm doesn't end with its list.
        // There may be nobody on the field for some frames, hence the check before the hit.
        while (Battle.Falls < 3 * storm.enemyIDList.Count)
        {
            if (Battle.Snowmen.Count > 0) Battle.Snowmen[0].Hit(isHead: true, Vector3.UnitX);
            _host.Step();
        }

        // Reaching the goal gives the hat at once, without leaving the battle.
        Assert.Equal((Page.GameMode, Hats.Of(storm)), (CurrentPage, Hats.Worn));
        while (Battle.Hearts > 0) Battle.HitPlayer();
        _host.Run(2);
        Assert.Equal(Page.Stat, CurrentPage);
        _host.Restart();
        _host.Run(3);
        // The best result is exactly the falls of this one battle; the single snowmen counted
        // beforehand don't add to it.
        Assert.Equal((3 * storm.enemyIDList.Count, true), (storm.Record!.Best, storm.Record.IsWon));
        Assert.NotEqual(storm.id, Campaign.Storm?.id);
        Assert.Equal("propeller", Battle.hat?.Skin);
    }

    /// <summary>Letting go is no further step.</summary>
    [Fact]
    public void AHeldArrowLeadsThroughTheLevels()
    {
        _host.Run(3);
        // Twelve wins open enough levels for the arrow to run through, and choosing 0 puts it at
        // the start.
        for (var i = 0; i < 12; i++) Campaign.Win(isUnhurt: true, isHeads: true);
        Campaign.Choose(0);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.daily")!.Set(21);
        Pages.Open(Page.GameMode);
        Pages.Open(Page.Base);
        _host.Run(1);
        var arrow = _host.World.Find<WindowSnowMenu>()!.later!;
        _host.Hand.Down(ScriptedHand.MiddleOf(arrow.Object));
        _host.Run(1.4);
        // The level is read while the button is still down. Comparing it after the release shows
        // that letting go adds no step, and the tap at the end shows that a short press adds
        // exactly one.
        var level = Campaign.Level;
        _host.Hand.Up();
        _host.Run(0.5);
        Assert.InRange(level, 4, 8);
        Assert.Equal(level, Campaign.Level);
        _host.Hand.Tap(arrow.Object);
        _host.Run(0.5);
        Assert.Equal(level + 1, Campaign.Level);
    }

    [Fact]
    public void AChickHelps()
    {
        _host.Run(3);
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.friends")!.Set(1);
        Pages.Open(Page.Base);
        Campaign.Win(isUnhurt: false, isHeads: false);
        Go(Page.GameMode);
        // The player never shoots here, so the one fall must come from the chick. The loop ends at
        // the first fall, when no heart is left, or after 30 seconds.
        for (var second = 0; second < 30 && Battle is { Falls: 0, Hearts: > 0 }; second++) _host.Run(1);
        Assert.Equal(1, Battle.Falls);
    }

    /// <summary>A press takes a moment to act: what was pressed after it on the same page counts no more.</summary>
    [Fact]
    public void PlayAndAnotherLevelCantBePressedTogether()
    {
        _host.Run(3);
        Campaign.Win(isUnhurt: false, isHeads: false);
        Pages.Open(Page.Base);
        _host.Run(1);
        var menu = _host.World.Find<WindowSnowMenu>()!;
        menu.go!.Press();
        _host.Step();
        // One step after "go" its press has not acted yet. If this second press counted, the level
        // would drop from 1 to 0.
        menu.earlier!.Press();
        _host.Run(1);
        Assert.Equal((Page.GameMode, 1, true), (CurrentPage, Campaign.Level, Battle.IsRunning));
    }

    /// <summary>Before, stars were only counted together, and the way began anew after 24 levels.</summary>
    [Theory]
    [InlineData(0, 7, 15, 0, 7, 15)]
    [InlineData(1, 3, 8, 60, 24, 60)]
    public void WhoeverHasPlayedBeforeKeepsHisStars(int rounds, int level, int stars, int best, int won, int kept)
    {
        _host.Run(3);
        Set("longs.rounds", rounds);
        Set("longs.level", level);
        Set("longs.stars", stars);
        Set("longs.stars.best", best);
        _host.Restart();
        _host.Run(3);
        // In the first case the saved level and stars are simply taken over. In the second, one
        // finished round counts as all 24 levels won although the level stands at 3, and the best
        // 60 stars count instead of the current 8.
        Assert.Equal((won, won, kept), (Campaign.Won, Campaign.Level, Campaign.Stars));

        static void Set(string id, int value) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)!.Set(value);
    }

    /// <summary>A star of an earlier try stays, and the next missing one comes up.</summary>
    [Fact]
    public void MissingStarsCanBeWonLater()
    {
        _host.Run(3);
        Campaign.Win(isUnhurt: true, isHeads: false);
        Campaign.Win(isUnhurt: true, isHeads: true);
        Campaign.Win(isUnhurt: false, isHeads: false);
        Campaign.Choose(0);
        Campaign.Win(isUnhurt: false, isHeads: true);
        // The first three wins give 2, 3 and 1 stars. Level 0 lacked only the star for heads, and
        // winning that one later makes 3 + 3 + 1 = 7, although the later try was not unhurt.
        // Levels 0 and 1 are then complete, so level 2 comes up.
        Assert.Equal((3, 2, 7), (Campaign.Won, Campaign.Level, Campaign.Stars));
    }

    /// <summary>A ball may still fly when the player is snowed in.</summary>
    [Fact]
    public void WhoeverIsSnowedInCannotWinAnyMore()
    {
        _host.Run(3);
        Go(Page.GameMode);
        // Stops with one snowman left, so that the next hit would win the level if it still
        // counted.
        while (Battle.Left > 1)
        {
            if (Battle.Snowmen.Count > 0) Battle.Snowmen[0].Hit(isHead: true, Vector3.UnitX);
            _host.Step();
        }

        // Gives the last snowman time to appear; the hit below needs him on the field.
        _host.Run(1);
        while (Battle.Hearts > 0) Battle.HitPlayer();
        Battle.Snowmen[0].Hit(isHead: true, Vector3.UnitX);
        _host.Run(2);
        Assert.Equal((0, Page.Fail), (Campaign.Level, CurrentPage));
    }

    /// <summary>What the page of a lost level promises holds, whenever he comes back.</summary>
    [Fact]
    public void WhoeverHasGivenUpStaysAwayAfterARestart()
    {
        _host.Run(3);
        Go(Page.GameMode);
        // Fells the snowmen until two are left and then gives up the level. The next try must
        // start with the 5 that the page names, before and after the restart.
        while (Battle.Left > 2)
        {
            if (Battle.Snowmen.Count > 0) Battle.Snowmen[0].Hit(isHead: true, Vector3.UnitX);
            _host.Step();
        }

        while (Battle.Hearts > 0) Battle.HitPlayer();
        _host.Run(2);
        Assert.EndsWith(" 5", _host.World.Find<WindowSnowFail>()!.left!.Value);
        _host.Restart();
        _host.Run(3);
        Assert.Equal(5, Battle.Left);
    }

    /// <summary>Nobody gets another weapon in hand than the one he has chosen.</summary>
    [Fact]
    public void ANewWeaponWaitsUntilItIsTaken()
    {
        _host.Run(3);
        Campaign.Win(isUnhurt: true, isHeads: true);
        // Win returns the result that the page shows. It offers the new weapon, but campaign and
        // player keep the old one until "take" is pressed.
        Pages.Open(Page.Result, Campaign.Win(isUnhurt: true, isHeads: true));
        _host.Run(2);
        Assert.Equal("weapons.popgun", Player.weaponID);
        _host.World.Find<WindowSnowResult>()!.take!.Press();
        _host.Run(0.5);
        Assert.Equal(("weapons.icebow", "weapons.icebow"), (Campaign.Weapon?.ReferenceId, Player.weaponID));
    }

    /// <summary>The king comes in two levels: once he has fallen, the result looks forward to somebody else.</summary>
    [Fact]
    public void ABeatenBossIsNotAnnouncedAgain()
    {
        _host.Run(3);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")!.Set(23);
        // Zero levels means that the king waits in the chosen level itself. After the win the next
        // boss has to be another one, three levels ahead.
        Assert.Equal(("units.king", 0), (Campaign.NextBoss.Boss?.id, Campaign.NextBoss.Levels));
        Campaign.Choose(23);
        Campaign.Win(isUnhurt: false, isHeads: false);
        Assert.Equal(("units.moon", 3), (Campaign.NextBoss.Boss?.id, Campaign.NextBoss.Levels));
    }

    /// <summary>No weapon is praised before a better one that the player has.</summary>
    [Fact]
    public void TheBestWeaponOfThePlayersIsMarked()
    {
        _host.Run(3);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")!.Set(21);
        Campaign.Choose(21);
        Assert.Equal("weapons.organ", Campaign.Suited?.id);
        // A counted shot is enough for the golden weapon to be considered; before it, a weapon
        // further down is suggested.
        ExtensionsBase.GetData<DataWeaponKelbrin>(ReferenceType.Weapons, "weapons.golden")!.IncrementShots(1);
        Assert.Equal("weapons.golden", Campaign.Suited?.id);
    }

    /// <summary>After a won level the next one is chosen; its page leads back to the same one, too.</summary>
    [Fact]
    public void AWonLevelCanBePlayedAgainAtOnce()
    {
        _host.Run(3);
        Go(Page.GameMode);
        Assert.True(Play());
        _host.World.Find<WindowSnowResult>()!.again!.Press();
        _host.Run(0.5);
        // The level is back at 0 while the number of won levels stays 1: playing again takes no
        // progress away.
        Assert.Equal((0, 1, Page.GameMode), (Campaign.Level, Campaign.Won, CurrentPage));
    }

    /// <summary>Gifts wait for whoever knows the game. The first day's heart helps once, the second brings a weapon.</summary>
    [Fact]
    public void EachDayBringsAGift()
    {
        _host.Run(3);
        Assert.Equal(Page.Base, CurrentPage);
        // Being further on in the campaign is what makes the gifts appear; at the first start
        // above there was only the menu.
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")!.Set(6);
        TakeGift();
        TakeGift();
        Assert.True(Campaign.Owns(ExtensionsBase.GetRef<ReferenceWeaponKelbrin>(ReferenceType.Weapons, "weapons.rainbow")!));
        _host.Restart();
        _host.Run(3);
        Assert.True(_host.World.Find<WindowSnowMenu>()!.gift!.ActiveInHierarchy);
        Pages.Open(Page.GameMode);
        _host.Run(1);
        var (left, spare) = (new List<int>(), Battle.SpareHearts);
        for (var i = 0; i < 4; i++)
        {
            Battle.HitPlayer();
            left.Add(Battle.Hearts);
        }

        // Three hearts and one spare take four hits: 3 becomes 2, then 1, the third hit uses up
        // the spare and leaves 1, the fourth ends at 0.
        Assert.Equal([2, 1, 1, 0], left);
        Assert.Equal((1, 0), (spare, Battle.SpareHearts));
        Assert.Empty(_host.Errors);

        // Lets a day pass over a restart, so that the gift greets the player before the menu does.
        void TakeGift()
        {
            _host.Restart(TimeSpan.FromDays(1));
            _host.Run(3);
            Assert.Equal(Page.DailyBonus, CurrentPage);
            _host.Tap("take");
            _host.Run(3);
            Assert.Equal(Page.Base, CurrentPage);
        }
    }

    [Theory]
    [InlineData(0, 0, "making")]
    [InlineData(4, 0, "miss")]
    [InlineData(1, 3, "ice")]
    public void WhoeverLosesHearsWhatWouldHaveHelped(int misses, int blocked, string word)
    {
        _host.Run(3);
        Go(Page.GameMode);
        // The advice depends on what went wrong more often: four misses speak of missing, three
        // blocked balls against one miss speak of ice, and without either there is a general hint.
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
            // The wait lets the whole band of five come onto the field, so that the leader's fall
            // can be measured against all of them.
            _host.Run(6);
            Assert.Equal(5, Battle.Snowmen.Count);
            // Single also checks that there is exactly one leader. Hitting him takes five from the
            // count, so 15 left would go to 10, 5 and 0.
            Battle.Snowmen.Single(static snowman => snowman.IsLeader).Hit(isHead: true, Vector3.UnitX);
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
        // A tap in the menu must not shoot; the count of 1 at the end confirms that it wasn't
        // booked either.
        Assert.Null(_host.World.Find<BulletKelbrin>());
        Go(Page.GameMode, rest: 0.8);
        _host.Hand.Tap(900, 600);
        var bullet = _host.World.Find<BulletKelbrin>()!;
        var way = bullet.Transform.Forward;
        // Both start at the opposite end of the range, so they only reach -90 and 0 if the mount
        // really swings all the way.
        var (least, most) = (0f, -90f);
        for (var frame = 0; frame < 175; frame++)
        {
            _host.Step();
            (least, most) = (Math.Min(least, Player.eulerAngles.X), Math.Max(most, Player.eulerAngles.X));
        }

        Assert.Equal((-90, 0), (least, most));
        // The direction was taken at the shot. It must stay the same while the mount turns on, or
        // the bullet would be steered in flight.
        Assert.Equal(0, Vector3.Distance(way, bullet.Transform.Forward), 0.001f);
        Assert.False(bullet.IsDestroyed);
        // The bullet lives through the 175 steps and is gone 0.2 seconds later, which pins its
        // lifetime from both sides.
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
        _host.Step();
        (aim.angularSpeed, aim.rayLength) = (MathF.PI / 2, 1);
        _host.Hand.Down(new Vector2(900, 600));
        // A quarter turn a second with a length of 1 gives 45 degrees after half a second, so both
        // parts are 0.707; after one second the line is vertical, after one and a half it is back
        // at 45 degrees. The side is the one towards the middle: at x = 2 it points left.
        Expect(0.5, side * 0.707f, end * 0.707f);
        Expect(0.5, 0, end);
        Expect(0.5, side * 0.707f, end * 0.707f);
        _host.Hand.Up();
        // Once the button is released, a whole second must not move the line any further.
        Expect(1, side * 0.707f, end * 0.707f);

        void Expect(double seconds, float x, float y)
        {
            _host.Run(seconds);
            // Subtracting the starting point makes the result independent of where the aim stands.
            // The tolerance of 0.06 leaves room for the angle gained within a single step.
            var way = aim.ray!.Points[1] - aim.ray.Points[0];
            Assert.Equal(x, way.X, 0.06f);
            Assert.Equal(y, way.Y, 0.06f);
        }
    }

    /// <summary>
    /// Waits, presses the space bar and expects the page shortly after. Tests pass a longer rest
    /// where a page holds its key back for longer.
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
        // Leaves at least 45 frames between two shots; starting at 0 lets the first go off as soon
        // as somebody is in line.
        var reload = 0;
        // After 7200 frames the battle is given up and counts as lost, so that a level nobody can
        // finish doesn't hang the test.
        for (var frame = 0; frame < 7200 && Battle is { Hearts: > 0, Left: > 0 }; frame++)
        {
            if (--reload <= 0 && Battle.Snowmen.Any(IsInLine))
            {
                _host.Hand.Press(Key.Space);
                reload = 45;
            }

            _host.Step();
        }

        // The outcome is read before the wait, which is there to bring up the page that callers
        // check next.
        var isWon = Battle.Left == 0;
        _host.Run(1.5);
        return isWon;
    }

    private bool IsInLine(Snowman snowman)
    {
        var mount = Player.weaponPoint!;
        var isBehindIce = snowman.Object.GetComponentInChildren<IceWall>() != null;
        var way = snowman.figure!.ToWorld(new Vector3(0, isBehindIce ? 1.9f : 1.1f, 0)) - mount.Position;
        // With a direction of length 1, the length of the cross product is the distance of the
        // target point from the line of fire. Less than 0.5 counts as a hit; for somebody 10 away
        // that is an error of about 3 degrees.
        return Vector3.Cross(mount.Forward, way).Length() < 0.5f;
    }
}
