/*
 * Checks single screens and rules of the game: buying, pausing, advertisements, further lives,
 * bosses, chests and stages. The constructor runs the host for three seconds, so each test begins
 * from a started game. Tests then change the data directly or tap named buttons, let time pass,
 * and compare the current page with the state of the run. Where a changed table or stage has to
 * reach the scene, ToHangar is sent and the host is run before play begins. Player brings a run to
 * the point that a test needs.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ScreensTests : IDisposable
{
    private readonly HeadlessHost _host = new("hopper");

    public ScreensTests() => _host.Run(3);

    private World World => _host.World;

    /// <summary>
    /// Holds nothing between uses, so a new one may be made each time; the run and the hero are
    /// found in the world.
    /// </summary>
    private Player Player => new(_host);

    private static Page Now => VelmoreBase.UI!.CurrentPage;

    private static DataResource Gold => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!;

    private static DataUnitsVennic Skins => ExtensionsBase.GetDatas<DataUnitsVennic>(ReferenceType.Units)!;

    /// <summary>
    /// These are the rows of the reference table itself, so a test that writes to them changes the
    /// rules for its own game.
    /// </summary>
    private static List<ReferenceStageVennic> Stages => ExtensionsBase.GetRefs<ReferenceStagesVennic>(ReferenceType.Stages)!.items;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AStoreyIsPaidSeenAndOfferedAgain()
    {
        var tower = ExtensionsBase.GetData<DataTowerVennic>(ReferenceType.Towers, "towers.main")!;
        // The first storey costs 100, which leaves 150. The next one costs more than that, so the
        // second tap on the button buys nothing.
        Gold.Set(250);
        _host.Tap("towers");
        _host.Tap("build");
        Assert.Equal((1, 150.0), (tower.Level, Gold.Value));
        // The window steps aside at once to let the building be seen, and is back within two
        // seconds. Find needs includeInactive here, as the window may be switched off.
        Assert.False(World.Find<VENNIC.WindowTowers>(includeInactive: true)!.OnScreen);
        _host.Run(2);
        Assert.True(World.Find<VENNIC.WindowTowers>()!.OnScreen);
        // The storey that can be built next is selected, not the one just bought.
        Assert.Equal("Storey 2", World.FindAll<UI.ItemTower>().Find(static item => item.towerToggle!.IsOn)!.lvlCaption!.Value);
        // Too dear now: the button is there, and does nothing.
        _host.Tap("build");
        Assert.Equal(1, tower.Level);
        Assert.Equal(Page.Tower, Now);
    }

    [Fact]
    public void WhoWearsNothingAfterADamagedFileCanStillHop()
    {
        Skins.Current = null;
        _host.Restart();
        _host.Run(3);
        _host.Tap("play");
        Assert.Equal(Page.Battle, Now);
    }

    [Fact]
    public void TheWheelPassesOverAHeroWhomThisVersionDoesNotKnow()
    {
        // Both the file and its .good copy are overwritten; otherwise the game could fall back on
        // the copy and never meet the unknown hero.
        foreach (var copy in new[] { "", ".good" }) _host.World.Files.Write($"player/units.json{copy}", """{ "items": [{ "id": "900", "refId": "gone", "Current": true }] }""");
        _host.Restart();
        _host.Run(3);
        Gold.Set(1000);
        _host.Tap("wheel");
        _host.Tap("spin");
        _host.Run(20);
        Assert.Equal(700, Gold.Value);
        // The spin has still won a hero that exists: one was owned before, and one has been added.
        Assert.Equal(2, Skins.Items.Count(static skin => skin is DataUnitVennic { Bought: true }));
        // Complaints about the missing hero are allowed, and so is an empty list; an error of
        // another kind fails the test.
        Assert.All(_host.Errors, static error => Assert.EndsWith("was not found!", error));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void TheWheelTurnsForTheLastHeroAndNoLonger(int left, bool turns)
    {
        Gold.Set(1000);
        foreach (var skin in Skins.Items.Skip(left).OfType<DataUnitVennic>()) skin.Bought = true;
        // The loop skips the first skin but does not take it away, so it has to be marked as not
        // bought in case the player owns it from the start.
        if (left > 0) ((DataUnitVennic)Skins.Items[0]).Bought = false;
        _host.Tap("wheel");
        // The start button is there as long as a hero is left to win. With none left the test ends
        // here, as there is nothing to tap.
        Assert.Equal(turns, World.Find<HASLOW.WindowFortuneVennic>()!.startFortune!.Object.ActiveInHierarchy);
        if (!turns) return;
        _host.Tap("spin");
        _host.Run(20);
        Assert.DoesNotContain(Skins.Items, static skin => skin is DataUnitVennic { Bought: false });
        Assert.Equal(700, Gold.Value);
    }

    [Fact]
    public void ThePauseStopsTheRunAndLeadsBackToIt()
    {
        Player.Play(() => Player.Run.At.Number == 1);
        _host.Hand.Press(Key.Escape);
        // Much longer than an island holds: the same 15 seconds without the pause end the run
        // further down.
        _host.Run(15);
        Assert.Equal(Page.Settings, Now);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal((Page.Battle, 1), (Now, Player.Run.At.Number));
        Assert.NotNull(Player.Hero.Ground);
        _host.Run(15);
        Assert.Equal(Page.Result, Now);
    }

    [Fact]
    public void ThePauseAlsoLeadsOutOfTheRun()
    {
        Player.Play(() => Player.Run.At.Number == 1);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("home");
        // Giving up resets the run at once, so it stands at island 0 before the next one begins.
        Assert.Equal((Page.Base, 0), (Now, Player.Run.At.Number));
        // In the menu there is nothing to leave, and the next run does not rest.
        _host.Tap("settings");
        Assert.False(World.Find<VENNIC.WindowSettingsGorvane>()!.homeButton!.Object.ActiveInHierarchy);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        // Play returns the number of the island reached, so a 1 shows that the new run moves and
        // is not still paused.
        Assert.Equal(1, Player.Play(() => Player.Run.At.Number == 1));
    }

    /// <summary>The force that he has gathered is lost: a hop that nobody wanted would end in the sea.</summary>
    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Space)]
    public void WhoPausesWhileHeHoldsStaysWhereHeIs(Key held)
    {
        Player.Play(() => Player.Run.At.Number == 1);
        Hold();
        _host.Hand.Press(Key.Escape);
        // Letting go during the pause would normally be the hop. The key must be released after
        // the page has opened for this case to be tested.
        _host.Hand.Release(held);
        Assert.Equal(Page.Settings, Now);
        _host.Hand.Press(Key.Escape);
        Stands();

        // Another window takes the keyboard, and with it all that is held.
        Hold();
        World.Input.ReleaseAll();
        World.SetFocus(false);
        Stands();

        // Tab moves the focus to the pause button while the key is still down. After that the
        // space bar belongs to the button, so pressing it pauses and starts no hop.
        Hold();
        while (World.UI.Focus.Current?.Object.Name != "pause") _host.Hand.Press(Key.Tab);
        _host.Hand.Release(held);
        _host.Hand.Hold(Key.Space);
        _host.Run(0.5);
        _host.Hand.Release(Key.Space);
        Assert.Equal(Page.Settings, Now);
        _host.Hand.Press(Key.Escape);
        Stands();

        // One hand on each: the key is let go before the button has sprung back.
        if (held == Key.MouseLeft) return;
        Hold();
        _host.Hand.Tap(World.FindByName("pause")!);
        _host.Hand.Release(held);
        _host.Run(0.5);
        Assert.Equal(Page.Settings, Now);
        _host.Hand.Press(Key.Escape);
        Stands();

        // The first wait lets the hero settle, the second lets him gather force. The check makes
        // sure that there is a charge to lose; without one the test would prove nothing.
        void Hold()
        {
            _host.Run(0.2);
            _host.Hand.Hold(held);
            _host.Run(0.2);
            Assert.True(Player.Hero.IsCharging);
        }

        // Waits long enough for an unwanted hop to have left the ground, then asks that the hero
        // still stands on an island.
        void Stands()
        {
            _host.Run(0.2);
            Assert.Equal(Page.Battle, Now);
            Assert.NotNull(Player.Hero.Ground);
        }
    }

    /// <summary>The hero falls while the player pauses and gives up: the end of that run is nobody's business any more.</summary>
    [Fact]
    public void WhoGivesUpWhileFallingIsLeftAlone()
    {
        // Nobody presses a key after the first island, so the hero is lost by waiting.
        Player.Play(() => Player.Run.At.Number == 1);
        while (!Player.Hero.IsLost) _host.Step();
        _host.Hand.Press(Key.Escape);
        // Time for the end of the run to come through, which must not put another page over the
        // settings.
        _host.Run(2);
        Assert.Equal(Page.Settings, Now);
        _host.Tap("home");
        _host.Run(2);
        Assert.Equal(Page.Base, Now);
        Assert.Equal(1, Player.Play(() => Player.Run.At.Number == 1));
    }

    [Fact]
    public void ABorrowedHeroGivesWayToAChosenOne()
    {
        var (king, cat) = (Skin("units.king"), Skin("units.cat"));
        cat.Bought = true;
        // Lends the king without buying him; the figure changes although Skins.Current was not
        // set.
        ExtensionsBase.Reaction(StaticType.UI, Message.RentSkin, king);
        _host.Run(0.2);
        Assert.Equal(king.Reference!.UnitSprite, Player.Hero.Figure.picture);
        Skins.Current = cat;
        // The choice made above replaces the borrowed figure by the time the run has begun.
        _host.Tap("play");
        Assert.Equal(cat.Reference!.UnitSprite, Player.Hero.Figure.picture);

        // Single throws if the id is missing or occurs twice, so a changed table shows up here.
        static DataUnitVennic Skin(string id) => Skins.All.Single(skin => skin.ReferenceId == id);
    }

    /// <summary>The next run begins when the advertisement is gone, and also when none can be shown. The offer waits for the menu.</summary>
    [Theory]
    [InlineData(AdsStandIn.Work)]
    [InlineData(AdsStandIn.Fail)]
    public void NoRunBeginsBehindAnAdvertisement(string ads)
    {
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.adsonendbattle")!.Set(1);
        // Tells the advertisement component through a cheat message whether to show its card or to
        // fail.
        World.Find<AdsStandIn>()!.Reaction(Message.Cheat, [Cheat.Debug, ads]);
        _host.Run(31);
        _host.Tap("play");
        Player.Lose();
        _host.Run(1);
        // Asks for the next run from the result page. A card comes up when advertisements work;
        // when they fail there is none, and the run may begin directly.
        _host.Hand.Press(Key.Space);
        _host.Run(1);
        Assert.Equal(ads == AdsStandIn.Work, World.Find<AdsCard>() != null);
        while (World.Find<AdsCard>() != null)
        {
            Assert.Equal(Page.Result, Now);
            _host.Run(0.1);
        }

        _host.Run(0.5);
        // Island 0 shows that this is a new run which has not moved yet.
        Assert.Equal((Page.Battle, 0), (Now, Player.Run.At.Number));
        Player.Lose();
        _host.Run(1);
        // Going home, not starting another run, is what brings up the offer.
        _host.Tap("home");
        _host.Run(1);
        Assert.Equal(Page.RemoveAds, Now);
    }

    [Fact]
    public void WhoHasNoAdvertisementsIsNotOfferedThatAgain()
    {
        Pages.Open(Page.RemoveAds);
        _host.Run(0.5);
        _host.Tap("buy");
        // The same way as after any lost run, but after the purchase it ends in the menu without
        // the offer.
        _host.Tap("play");
        Player.Lose();
        _host.Run(1);
        _host.Tap("home");
        _host.Run(1);
        Assert.Equal(Page.Base, Now);
    }

    /// <summary>A hand on the space bar needs nothing else, and the press that begins a run is no hop.</summary>
    [Fact]
    public void TheSpaceBarLeadsFromRunToRun()
    {
        for (var run = 0; run < 2; run++)
        {
            // From the menu, then from the end of the run before.
            _host.Hand.Hold(Key.Space);
            _host.Run(0.5);
            Assert.Equal(Page.Battle, Now);
            Assert.Equal(0, Player.Run.At.Number);
            // The key that began the run is still down here. It must not count as a charge, or
            // letting go would send the hero off.
            Assert.False(Player.Hero.IsCharging);
            _host.Hand.Release(Key.Space);
            // GoOn is used because the run has begun already; Play would look for the play button
            // first.
            Player.GoOn(() => Player.Run.At.Number == 1);
            // Waiting without a key loses the run, and the second round then starts from the
            // result page.
            _host.Run(9);
            Assert.Equal(Page.Result, Now);
        }
    }

    [Fact]
    public void AnAdvertisementBuysOneMoreLife()
    {
        // A run that ends after one island goes straight to the result, as other tests here show.
        // This one gets to the fifth, where the offer of another life appears.
        Player.Play(() => Player.Run.At.Number >= 5);
        _host.Run(8);
        Assert.Equal(Page.BattleContinue, Now);
        _host.Tap("ads");
        // Gives the advertisement up to 30 seconds, and stops as soon as the run is back.
        for (var i = 0; i < 60 && Now != Page.Battle; i++) _host.Run(0.5);
        Assert.Equal(Page.Battle, Now);
        Assert.False(Player.Hero.IsLost);
        // The island holds until the first hop.
        _host.Run(15);
        Assert.Equal(Page.Battle, Now);
        _host.Hand.Press(Key.Space);
        _host.Run(15);
        // The second loss leads to the result and not to another offer.
        Assert.Equal(Page.Result, Now);
    }

    /// <summary>Whoever fell to a boss comes back far from him, has all the time to look around, and lives through the first hop.</summary>
    [Fact]
    public void ANewLifeDoesNotBeginBesideTheBoss()
    {
        for (var run = 0; run < 10 && Player.Run.At.Boss == null; run++)
        {
            // Play also returns when a run is lost before a boss is met. Then the result page is
            // awaited, and another run is tried, up to ten in all.
            Player.Play(() => Player.Run.At.Boss != null);
            while (Player.Run.At.Boss == null && Now != Page.Result) _host.Run(1);
            _host.Run(1);
        }

        // The hero does nothing for up to a minute, so that he falls to the boss and the offer
        // comes.
        for (var i = 0; i < 600 && Now != Page.BattleContinue; i++) _host.Run(0.1);
        _host.Run(1);
        _host.Tap("ads");
        for (var i = 0; i < 60 && Now != Page.Battle; i++) _host.Run(0.5);
        // Five idle seconds must neither cost the new life nor bring the boss near: he is still 4
        // to 8 units ahead.
        _host.Run(5);
        Assert.InRange(Player.Run.At.Enemy!.Place.X - Player.Hero.Place.X, 4, 8);
        _host.Hand.Press(Key.Space);
        _host.Run(2);
        Assert.False(Player.Hero.IsLost);
    }

    /// <summary>
    /// Shield and sword throw back whoever touches the hero; a boss in the sea would leave no way on. One behind the hero is
    /// the one that he hops at next.
    /// </summary>
    [Fact]
    public void ABossThatIsPushedStaysOnItsIslandAndInSight()
    {
        Stages[0].stepsToBoss = 1;
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar);
        _host.Run(3);
        Player.Play(() => Player.Run.At.Enemy is { Row.IsBoss: true });
        var boss = Player.Run.At.Enemy!;
        // A push of 20 to the left would carry him off the island if nothing held him. He stops on
        // it, to the left of the hero, who therefore turns to face -1.
        boss.Push(-20);
        _host.Run(0.5);
        Assert.False(boss.IsGone);
        Assert.True(Player.Run.At.Carries(boss.Place.X, 0));
        Assert.Equal((true, -1), (boss.Place.X < Player.Hero.Place.X, Player.Hero.Direction));
    }

    [Fact]
    public void AWeaponStaysInItsRun()
    {
        // The first islands are there already, so the second stage has the chests.
        foreach (var chance in Stages[1].chestChances.items) chance.chanceValue = chance.chestId == "chest.weapon" ? 1 : 0;
        ExtensionsBase.GetDatas<DataStagesVennic>(ReferenceType.Stages)!.StageComplete();
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar);
        _host.Run(3);
        var weapon = Player.Run.weaponPicture!.Object;
        Player.Play(() => weapon.ActiveInHierarchy);
        // Play ends on a loss too, so the weapon has to be checked before its disappearance means
        // anything.
        Assert.True(weapon.ActiveInHierarchy);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("home");
        Assert.False(weapon.ActiveInHierarchy);
    }

    [Fact]
    public void AChestOpenedBeforeTheClockWasSetBackComesAgainSoon()
    {
        var chest = new RequirementTimeResource(600) { TimeResource = "resources.time.chest" };
        // A stamp this far ahead stands for a clock that has been set back. Taken as it is, it
        // would mean a wait of about ten million; the check allows no more than the full 600.
        chest.Set(ExtensionMethods.CurrentTime() + 1e7);
        _host.Tap("play");
        Player.Lose();
        _host.Run(1);
        Assert.InRange(chest.Left, 500, 600);
    }

    [Fact]
    public void StagesFollowEachOtherAndEachRewardsOnce()
    {
        var stages = ExtensionsBase.GetDatas<DataStagesVennic>(ReferenceType.Stages)!;
        var bosses = new List<long>();
        // Collects the boss steps until no stage is left. They add up over the stages, with gaps
        // of 20, 28, 36 and 44 after the first 12.
        for (; stages.Current != null; stages.StageComplete()) bosses.Add(stages.NextBossStep);
        Assert.Equal([12, 32, 60, 96, 140], bosses);
        // With the stages used up the next boss lies out of reach, and completing once more must
        // do no harm.
        Assert.Equal(int.MaxValue, stages.NextBossStep);
        stages.StageComplete();
        var gold = Gold.Value;
        stages.TakeSavedReward(Vector3.Zero);
        // The first call has taken what was saved, so this one adds nothing and the gain stays at
        // 250.
        stages.TakeSavedReward(Vector3.Zero);
        Assert.Equal(gold + 250, Gold.Value);
        // Enemies are still supplied after the last stage, so the game can go on.
        Assert.NotNull(stages.GetOneEnemyId());
    }

    /// <summary>What code asks for, no check of the content sees.</summary>
    [Fact]
    public void EveryPageHasItsWindow()
    {
        // Opens each page by code and looks for a window that is on screen and names that page; a
        // page without one is given in the message.
        foreach (var page in new[] { Page.Tower, Page.DailyBonus, Page.RemoveAds, Page.Roulette, Page.Equipment, Page.SkinOffer, Page.Settings, Page.ExitMenu, Page.Seasons, Page.NewSeason, Page.Battle, Page.BattleContinue, Page.Result, Page.ChestOpen })
        {
            Pages.Open(page);
            _host.Run(0.2);
            Assert.True(World.FindAll<Window>().Exists(window => window.OnScreen && window.pages.Contains(page)), $"{page}");
        }

        Assert.Empty(_host.Errors);
    }
}
