/*
 * Plays the skirmish in the headless "range" world through its pages, keys and taps, and checks
 * what a match leaves in the profile, the windows and the world. Most tests begin with
 * OpenSkirmish, which loads the place but opens no battle page, so that they can shorten waitTime
 * and gameTime first. Opening Page.Battle then brings the player in, and the phases go from
 * WaitingForStart through Game to Result. Each test owns its host and disposes of it at its end,
 * while the services are fetched anew through ExtensionsBase and VelmoreBase.
 */
using Varnok.Engine;
using Varnok.UI;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Match;

public sealed class SkirmishTests
{
    [Fact]
    public void WhoKnocksSomebodyOutIsPaidOnceAndReadsIt()
    {
        using var range = OpenSkirmish();
        var rules = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!;
        (rules.waitTime, rules.gameTime) = (3, 3);
        Pages.Open(Page.Battle);
        while (rules.Phase != GamePhase.Game) range.Step();
        var profile = ExtensionsBase.Instance<IProfile>(StaticType.Profile)!;
        // Read once the game runs and before the hit, so the difference below holds only what came
        // in afterwards.
        var before = profile.Credits;
        var units = range.World.FindAll<LocalSync>();
        var (own, other) = (units.First(static unit => unit.IsMine), units.First(unit => unit.Team == 1));
        // The hit is put down to the own unit by its ViewID. Its 100 points are what the last line
        // of the news must show.
        other.GetComponent<HitPointsSystem>()!.Damage(own.ViewID, ColliderType.Body, 100);
        while (rules.Phase != GamePhase.Result) range.Step();
        // The result phase has only just begun here; this second leaves time for the payment and
        // the news.
        range.Run(1);

        var paid = profile.Credits - before;
        Assert.True(paid > 0);
        var lines = range.World.Find<RANGE.MatchNews>()!.values!.Value.Split('\n');
        Assert.Equal(["1", "1", "100"], lines);
        Assert.Empty(range.Errors);
    }

    [Fact]
    public void AMatchCanBePlayedAgain()
    {
        using var range = OpenSkirmish();
        var rules = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!;
        (rules.waitTime, rules.gameTime) = (1, 4);
        // The second visit shows that the first left nothing that hinders a new match. Waiting and
        // playing take 1 + 4 seconds, so the 26 seconds of a visit also cover the result and the
        // way back to the base page.
        for (var i = 0; i < 2; i++)
        {
            Pages.Open(Page.Battle);
            range.Run(1);
            Assert.True(VelmoreBase.GameManager!.Current is { IsMine: true }, $"visit {i}: nobody to play with");
            range.Run(25);
            Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
            Assert.Empty(range.World.FindAll<LocalSync>());
        }

        Assert.Empty(range.Errors);
    }

    [Fact]
    public void WhoLooksAtTheMenuPlaysOnUnlessTheMatchWasOver()
    {
        using var range = OpenSkirmish();
        var rules = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!;
        (rules.waitTime, rules.gameTime) = (4, 4);
        Pages.Open(Page.Battle);
        // Each pair names the phase in which the menu is opened and the phase wanted after it is
        // closed. Both run in the same visit, so the second begins with the match that the first
        // left running.
        foreach (var (phase, next) in new[] { (GamePhase.Game, GamePhase.Game), (GamePhase.Result, GamePhase.WaitingForStart) })
        {
            while (rules.Phase != phase) range.Step();
            // The first Escape opens the menu and the second closes it. That takes one second,
            // well within the four of the game, so a running game must still be running.
            for (var i = 0; i < 2; i++)
            {
                range.Hand.Press(Key.Escape);
                range.Run(0.5);
            }

            Assert.Equal(next, rules.Phase);
            Assert.True(VelmoreBase.GameManager!.Current is { IsMine: true });
        }
    }

    [Fact]
    public void PaintFillsAnEmptyWeaponAndTheDisplayTellsIt()
    {
        using var range = OpenSkirmish();
        Pages.Open(Page.Battle);
        range.Run(1);
        var unit = VelmoreBase.GameManager!.Current!;
        var shots = unit.WeaponSwitcher!.CurrentWeapon!.SettingsContainer;
        // Both stores are emptied, so the 12 and the 72 on the display can only come from the
        // paint.
        foreach (var name in new[] { SettingName.Cage, SettingName.Ammunition }) shots.GetSetting(name).current = 0;
        // Standing on the bonus is enough to take it; the half second below is for the pick-up and
        // the display.
        unit.Transform.Position = range.World.FindAll<PickUpBonus>().First(static bonus => bonus.Object.Name == "Paint").Transform.Position;
        range.Run(0.5);

        Assert.Equal("12/72", range.World.Find<Ammunition>()!.shells!.Value);
    }

    [Fact]
    public void WhoLeavesForTheBayFindsAShipThere()
    {
        using var range = OpenSkirmish();
        Pages.Open(Page.Battle);
        range.Run(3);
        // The match is still going on when the level changes. Its units have to disappear, and the
        // bay must put exactly one child under UnitPoint.
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, "bay", true);
        range.Run(2);

        Assert.Single(range.World.FindByName("UnitPoint")!.Children);
        Assert.Empty(range.World.FindAll<LocalSync>());
        Assert.Empty(range.Errors);
    }

    [Fact]
    public void AfterAMatchTheNextPlaceShowsItsSight()
    {
        using var range = OpenSkirmish();
        var rules = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!;
        (rules.waitTime, rules.gameTime) = (1, 4);
        Pages.Open(Page.Battle);
        // Long enough for the 1 + 4 seconds of the match, its result and the return to the list of
        // places.
        range.Run(25);
        var list = range.World.Find<RANGE.PlacesWindow>()!.list!.Object;
        range.Hand.Tap(list.Children.First(static place => place.GetComponentInChildren<Text>()?.Value == "Shooting lanes"));
        range.Run(3);

        // ActiveInHierarchy also asks the parents, so a sight that is switched on inside a hidden
        // panel would not pass.
        Assert.True(range.World.Find<RANGE.WeaponPanel>()!.armed!.ActiveInHierarchy);
        Assert.Empty(range.Errors);
    }

    [Fact]
    public void WhoTapsTwoPlacesAtOnceComesToAMatchThatBegins()
    {
        using var range = new HeadlessHost("range");
        range.Run(2);
        var places = range.World.Find<RANGE.PlacesWindow>()!.list!.Object.Children;
        // The second tap follows one step after the first, so two requests to load come almost
        // together. The match that remains must still be waiting for its start after three
        // seconds.
        foreach (var name in new[] { "Skirmish at the mill", "The skirmish" })
        {
            range.Hand.Tap(places.First(place => place.GetComponentInChildren<Text>()?.Value == name));
            range.Step();
        }

        range.Run(3);
        Assert.Equal(GamePhase.WaitingForStart, ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!.Phase);
    }

    [Fact]
    public void WhoStandsBeforeTheCameraIsLeftOutUntilHeGoes()
    {
        using var range = OpenSkirmish();
        Pages.Open(Page.Battle);
        range.Run(12);
        var own = VelmoreBase.GameManager!.CurrentTransform!;
        var other = range.World.FindAll<LocalSync>().First(static unit => !unit.IsMine);
        var eye = ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)!.Camera.Transform;
        // First the other one is put at 0.6 of the way from the own unit to the camera, where he
        // blocks the view. Then the factor -2 puts him twice that distance away on the far side,
        // and he must be visible again.
        foreach (var isBefore in (bool[])[true, false])
        {
            var place = own.Position + ((eye.Position - own.Position) * (isBefore ? 0.6f : -2));
            // The camera may be at another height, so only X and Z follow the line to it.
            other.Transform.Position = place with { Y = own.Position.Y };
            range.Step();
            Assert.Equal(isBefore, !other.GetComponent<ModelRenderer>()!.IsVisible);
        }
    }

    /// <summary>A match has other clothes than the places have.</summary>
    [Fact]
    public void AMatchKeepsTheColoursThatWereChosenElsewhere()
    {
        using var range = new HeadlessHost("range");
        range.Run(2);
        // The skin is chosen in the first place, before the skirmish with its other clothes is
        // loaded. Entering the match must not overwrite the saved 5.
        range.World.FindAll<CustomizationParts>().Find(static parts => parts.isMine)!.SetSkin(5);
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, "skirmish", true);
        range.Run(2);
        Pages.Open(Page.Battle);
        range.Run(1);
        Assert.Equal(5, SaveKey.Skin.Get(0));
    }

    /// <summary>
    /// The caller must dispose of the host. The first two seconds let the starting place come up
    /// before the request, the last two let the skirmish load, because callers ask for its
    /// GameRules at once.
    /// </summary>
    private static HeadlessHost OpenSkirmish()
    {
        var range = new HeadlessHost("range");
        range.Run(2);
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, "skirmish", true);
        range.Run(2);
        return range;
    }
}
