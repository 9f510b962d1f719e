/*
 * Plays the game "shooter" from sign-in to battle and back, and checks what must survive on the
 * way: language, name, pay, experience, maps, unit, weapon, clothes and settings. Each test drives
 * a headless host with taps and keys, lets game time run, and reads windows, world objects or
 * services. Most sign in first and enter a battle with "fight"; some send messages to services or
 * set values directly where playing would take too long. Results are read from what the windows
 * show where possible, and a restart stands for closing and reopening the game. The helpers at the
 * end hold the shared steps, and Marksman plays the one battle that has to be won.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;
using Varnok.Fighters;
using Varnok.MORTHEL;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class RoadTests : IDisposable
{
    /// <summary>
    /// A new instance of the class is made for each test, so no test sees the world of another;
    /// Dispose closes the host afterwards.
    /// </summary>
    private readonly HeadlessHost _host = new("shooter");

    public RoadTests() => _host.Run(2);

    /// <summary>
    /// Looked up anew on each read, so that a value taken before a battle can be compared with one
    /// taken after it.
    /// </summary>
    private static double Credits => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.credits")!.Value;

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("shooter")]
    [InlineData("drumbel")]
    [InlineData("range")]
    public void AChosenLanguageIsThereAgainAtTheNextStart(string game)
    {
        // The game under test gets a host of its own beside the one from the constructor, and is
        // closed when this method ends, before Dispose closes the other.
        using var host = new HeadlessHost(game);
        host.Run(2);
        VelmoreBase.Localizator!.SetSystemLanguage(Language.German);
        // The game runs on for a second before the restart, so the choice is there to be kept.
        host.Run(1);
        host.Restart();
        host.Run(2);
        Assert.Equal(Language.German, VelmoreBase.Localizator!.CurrentLanguage);
    }

    [Fact]
    public void FromTheNameOverAVictoryToThePayAndOverADefeatBack()
    {
        SignIn();
        _host.Tap("fight");
        _host.Run(4);
        Assert.Equal(Page.Battle, VelmoreBase.UI!.CurrentPage);
        Assert.Equal(CursorMode.Locked, _host.World.Window.Cursor);
        Assert.True(Shows("waiting"));

        var rules = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!;
        // Waits at most 20 seconds of game time for the warm-up to end. The steps are short so
        // that the loop stops right at the change of phase, while the timer still reads the full
        // 04:00.
        for (var i = 0; i < 200 && rules.Processor!.Phase != GamePhase.Game; i++) _host.Run(0.1);
        Assert.Equal("label_Game".Translate(), _host.World.Find<WindowAnnoncement>()!.label!.Value);
        Assert.Equal("04:00", _host.World.Find<BattleInfo>()!.timer!.Value);
        // Three against three is the size of a battle started with "fight" when no other was
        // chosen before.
        Assert.Equal(6, rules.Teams!.Values.Sum(static team => team.Players.Count));
        Assert.False(Shows("waiting"));

        // The pause lets the pointer go and gives it back.
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(CursorMode.Free, _host.World.Window.Cursor);
        // The battle waits meanwhile, but not the menu.
        var time = _host.World.Find<BattleInfo>()!.timer!.Value;
        _host.Tap("back");
        _host.Hand.Press(Key.Escape);
        _host.Run(3);
        // After "back" and another Escape the pause menu is open again, and the three seconds that
        // follow leave the timer where it was.
        Assert.Equal((time, Page.ExitMenu), (_host.World.Find<BattleInfo>()!.timer!.Value, VelmoreBase.UI.CurrentPage));
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(CursorMode.Locked, _host.World.Window.Cursor);

        var before = Credits;
        var player = new Marksman(_host);
        // Plays in pieces of one second until the result table shows its "on" button. The limit of
        // 300 lies above the four minutes of a battle, so only a battle that doesn't end runs into
        // it.
        for (var i = 0; i < 300 && !Shows("on"); i++) player.Play(1);
        Assert.Equal("result_victory".Translate(), _host.World.Find<WindowResult>()!.titleText!.Value);
        Assert.True(Earned(StatisticParameter.Frags) > 3);
        // The rank window may be hidden by the result table, so inactive objects are searched too.
        Assert.NotEqual($"{"iLevel".Translate()} 0", _host.World.Find<WindowBattleRankSystem>(includeInactive: true)!.level!.Value);
        Assert.True(Credits > before);
        // What he has learned and earned is his, and shown.
        Assert.Equal(Unit.Experience, Earned(StatisticParameter.Experience));
        Assert.Equal(Credits - before, Earned(StatisticParameter.Credits));
        // The key does what the button does.
        _host.Hand.Press(Key.Escape);
        _host.Run(3);
        Assert.Equal(Page.Base, VelmoreBase.UI.CurrentPage);
        Assert.Equal(CursorMode.Free, _host.World.Window.Cursor);
        // Back in the lobby there must be just one figure, not a second one left from before the
        // battle.
        Assert.Single(_host.World.FindAll<CustomizationParts>());

        // The window of the new scene still knows the name, and the password that was to be kept.
        _host.Tap("rename");
        Assert.Equal("Robin", _host.World.Find<WindowLogin>()!.Login);
        _host.Tap("go");
        Assert.Equal(Page.Base, VelmoreBase.UI.CurrentPage);

        // With friends who don't fire either, he loses.
        before = Credits;
        _host.Tap("fight");
        _host.Run(5);
        foreach (var friend in _host.World.FindAll<BotFighter>().Where(static bot => bot.GetComponent<LocalSync>()!.Team == 0)) friend.skill = new BotSkill { reaction = 1000 };
        // This time the host runs without Marksman, so the player neither moves nor shoots and his
        // team can't win.
        for (var i = 0; i < 300 && !Shows("on"); i++) _host.Run(1);
        Assert.Equal("result_defeat".Translate(), _host.World.Find<WindowResult>()!.titleText!.Value);
        Assert.Equal(0, Earned(StatisticParameter.Frags));
        // Who was there is paid a little for it.
        Assert.Equal(10_000, Credits - before);

        // Another day he is in at once, and a look at his name asks for no password.
        _host.Restart(TimeSpan.FromDays(1));
        _host.Run(2);
        _host.Tap("rename");
        Assert.Equal(Page.Login, VelmoreBase.UI!.CurrentPage);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);
        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void InAMatchOneJumpsAndComesBackFromALookAtTheLanguages()
    {
        SignIn();
        _host.Tap("fight");
        _host.Run(5);
        var own = VelmoreBase.GameManager!.CurrentTransform!;
        // The height at rest is the zero for the jump and also what he must come back to.
        var (ground, top) = (own.Position.Y, 0f);
        _host.Hand.Press(Key.Space);
        // Single steps are needed to catch the peak, which a longer run would jump over. After 90
        // of them he has landed again.
        for (var frame = 0; frame < 90; frame++)
        {
            _host.Step();
            top = MathF.Max(top, own.Position.Y - ground);
        }

        Assert.Equal(1.5f, top, 0.1f);
        Assert.Equal(ground, own.Position.Y, 0.05f);

        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("settings");
        // The second look is as harmless as the first.
        for (var look = 0; look < 2; look++)
        {
            _host.Tap("choose");
            // The language page is opened from the settings, so the first Escape must lead back
            // there, or the second tap on "choose" would find nothing.
            Assert.Equal(Page.Language, VelmoreBase.UI!.CurrentPage);
            _host.Hand.Press(Key.Escape);
            _host.Run(0.5);
        }

        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.ExitMenu, VelmoreBase.UI!.CurrentPage);

        // From the lobby they lead to the lobby again.
        _host.Tap("base");
        // The longer wait covers the change of scene from the battle to the lobby.
        _host.Tap("yes", seconds: 3);
        _host.Tap("settings");
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.Base, VelmoreBase.UI.CurrentPage);
        Assert.Empty(_host.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLeavesEarlyKeepsWhatHeHasDone(bool closesTheGame)
    {
        SignIn();
        _host.Tap("fight");
        _host.Run(14);
        // Two frags are entered straight into the statistics, so the expected pay is known without
        // a fight.
        ExtensionsBase.Reaction(StaticType.Statistics, Message.StatisticUpdate, StatisticParameter.Frags, 2f, true);
        var paid = ExtensionsBase.Instance<Awards>(StaticType.Awards)!.For(StatisticParameter.Frags, 2).Experience;
        // The two cases part here. One leaves the battle for the lobby before the restart, the
        // other restarts in the middle of the battle; both must keep the same experience.
        if (!closesTheGame) ExtensionsBase.Reaction(StaticType.UI, Message.Disconnect);
        if (!closesTheGame) _host.Run(3);
        _host.Restart();
        _host.Run(3);
        // Without this check, an award of 0 would let the comparison below pass with nothing kept.
        Assert.True(paid > 0);
        Assert.Equal(paid, Unit.Experience);
    }

    [Fact]
    public void WeaponClothesAndMapAreThoseThatThePlayerChose()
    {
        SignIn();
        _host.Tap("weapons");
        Choose(_host.World.FindAll<ItemWeaponMorthel>().Find(static row => row.title!.Value == "RocketLauncher".Translate())!);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);

        _host.Tap("clothes");
        // The slot is held, not the item, so that CurrentItem can be read again after the button
        // has changed it.
        var head = _host.World.Find<CustomizationParts>()!.DictionarySlots[CustomizeType.Head];
        var before = head.CurrentItem;
        Choose(_host.World.Find<ItemCustomizationSlot>()!.nextButton!);
        Assert.NotEqual(before, head.CurrentItem);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);

        // The last one stays on: there has to be a place to go to.
        _host.Tap("maps");
        // Each tap switches a map off. The first three go off, and the fourth, being the last one
        // left, refuses.
        foreach (var map in _host.World.FindAll<ItemMap>()) Choose(map);
        Assert.Equal([false, false, false, true], _host.World.FindAll<ItemMap>().Select(static map => map.toggle!.IsOn));
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);

        _host.Tap("fight");
        _host.Run(4);
        // The only map still switched on is the one that must be loaded.
        Assert.Equal("Pond", _host.World.Scenes.ActiveName);
        Assert.Equal("RocketLauncher", VelmoreBase.GameManager!.CurrentTransform!.Object.GetComponentInChildren<WEAPONS.WeaponBehavior>()!.Object.Name);
        // The weapon comes from the lobby, what it fires from the battle.
        _host.Hand.Hold(Key.MouseLeft);
        var isFired = false;
        // Looks after every step, for at most 60, because a shell may be gone again by the end of
        // a longer run.
        for (var i = 0; i < 60 && !isFired; i++)
        {
            _host.Step();
            isFired = _host.World.Find<WEAPONS.ShellBehavior>() != null;
        }

        Assert.True(isFired);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void AUnitFightsWithItsOwnNumbersAndNotBeforeItIsThePlayers()
    {
        SignIn();
        var fight = _host.World.FindByName("fight")!.GetComponent<Button>()!;
        // The question about leaving is opened and dismissed with Escape first; choosing a unit
        // must work as usual after that.
        _host.Tap("exit");
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        ChooseUnit("Tinker");
        Assert.False(fight.Interactable);
        // The lock names the experience that the unit asks for, here 650.
        Assert.Contains("650", _host.World.Find<WindowLock>()!.label!.Value, StringComparison.Ordinal);

        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!.Set(900);
        // Going to the Scout and back makes the Tinker a new choice, so the lock is judged again,
        // now with 900 against the 650 needed.
        ChooseUnit("Scout");
        ChooseUnit("Tinker");
        Assert.Null(_host.World.Find<WindowLock>());
        // One weapon model belongs to the figure in the lobby. In battle there must be none, which
        // is checked again below.
        Assert.Single(_host.World.FindAll<ModelWeapon>());

        // Four against four.
        _host.Tap("chart");
        _host.Tap("four");
        _host.Run(4);
        Assert.Equal(8, _host.World.FindAll<LocalSync>().Count);
        var unit = VelmoreBase.GameManager!.CurrentTransform!.Object;
        // Name and hit points together show that the chosen unit came into battle with its own
        // values and not those of a common one.
        Assert.Equal(("Tinker", 130), (unit.Name, unit.GetComponent<SettingsContainer>()!.GetSetting(SettingName.HP).max));
        Assert.Empty(_host.World.FindAll<ModelWeapon>());

        // Before the start no shot counts.
        var other = _host.World.FindAll<LocalSync>().Find(static player => player.Team != 0)!.GetComponent<HitPointsSystem>()!;
        var numbers = unit.GetComponentInChildren<WEAPONS.WeaponBehavior>()!.SettingsContainer.GetSettings();
        // Sends a hit with the numbers of the player's weapon straight to an opponent. The same
        // call is made before and after the start, so the phase of the game alone decides whether
        // it hurts.
        void Hit() => other.Process(unit.GetComponent<LocalSync>()!.ViewID, other.Dependencies.Keys.First(), numbers, default, 0);
        Hit();
        Assert.Equal(other.HitPoints.max, other.HitPoints.current);
        // Waits at most 10 seconds of game time for the game phase.
        for (var i = 0; i < 20 && ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!.Phase != GamePhase.Game; i++) _host.Run(0.5);
        Hit();
        Assert.True(other.HitPoints.current < other.HitPoints.max);

        // The next battle is as large.
        ExtensionsBase.Reaction(StaticType.UI, Message.Disconnect);
        _host.Run(3);
        // The plain button is used here, not "four", so eight players prove that the size was
        // remembered.
        _host.Tap("fight");
        _host.Run(4);
        Assert.Equal(8, _host.World.FindAll<LocalSync>().Count);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void MapsAndUnitAreKept()
    {
        SignIn();
        ChooseUnit("Soldier");
        _host.Tap("maps");
        // A tap on the first map switches it off, hence the false at the head of the list after
        // the restart.
        Choose(_host.World.FindAll<ItemMap>()[0]);
        _host.Restart();
        _host.Run(3);
        Assert.Equal([false, true, true, true], ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)!.GetMapsByType(MapType.Battle).Select(static map => map.IsAvailable));
        Assert.Equal("Soldier", _host.World.Find<CustomizationParts>()!.Object.Name);
    }

    [Fact]
    public void ThePlayerSaysWhichProgressIsHis()
    {
        SignIn();
        // Builds a saved progress as a dictionary. The rank is the same for both, so name and
        // credits tell them apart.
        static Dictionary<string, object?> Progress(string name, int credits) => new() { ["name"] = name, ["rank"] = 3, ["credits"] = credits };
        Pages.Open(Page.ServerData, Progress("Robin", 700), Progress("Captain", 20));
        _host.Run(0.5);
        // The first dictionary passed to the page fills serverView, in the order name, rank,
        // credits.
        Assert.Equal(["Robin", "3", "700"], _host.World.Find<WindowServerData>()!.serverView.dataTexts.Select(static text => text.Value));
        Choose(_host.World.Find<WindowServerData>()!.serverView.button!);
        // Once the choice is made no rank is current, and the player is in the lobby again.
        Assert.Null(VelmoreBase.RankSystem!.Current);
        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
    }

    [Fact]
    public void ABattleLeavesNobodyBehindWhoListens()
    {
        SignIn();
        List<string> first = [];
        // The listeners after the first battle are the measure, not those before it, since the
        // first one may set up things that stay for good. Whatever each battle adds and doesn't
        // take away would show after the third.
        for (var battle = 0; battle < 3; battle++)
        {
            _host.Tap("fight");
            _host.Run(4);
            // Makes sure that the battle really brought objects of its own, so that the comparison
            // at the end means something.
            Assert.NotEmpty(_host.World.FindAll<LoginContext>(includeInactive: true));
            ExtensionsBase.Reaction(StaticType.UI, Message.Disconnect);
            _host.Run(3);
            if (battle == 0) first = Listeners();
        }

        // The lists are sorted, so the order of subscribing doesn't matter. Services that aren't
        // senders add nothing to them.
        Assert.Equal(first, Listeners());
        Assert.Single(_host.World.FindAll<CameraSwitcher>(includeInactive: true));
        Assert.Empty(_host.Errors);
    }

    /// <summary>Who listens to each service.</summary>
    private static List<string> Listeners() =>
        [.. Enum.GetValues<StaticType>().Distinct().SelectMany(static service => (ExtensionsBase.Instance(service) as ISender)?.Subscribers.Select(listener => $"{service}: {listener.Description}") ?? []).Order(StringComparer.Ordinal)];

    private void ChooseUnit(string name) => Choose(_host.World.FindAll<ItemUnit>().Find(item => item.title!.Value == name)!);

    [Fact]
    public void WhatLiesAboutHelpsInABattle()
    {
        SignIn();
        // Leaves a single map available, so the battle has to take place where the stands, the
        // heart and the paint are.
        foreach (var map in ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)!.GetMapsByType(MapType.Battle)) map.IsAvailable = map.Path == "Harbour";
        _host.Tap("fight");
        _host.Run(3.5);
        var own = VelmoreBase.GameManager!.CurrentTransform!;
        // Puts the unit on the ground just beside the stand, 0.9 from its middle. The height is
        // set to 0 because the unit must stand on the floor, wherever the stand has its origin.
        own.Position = _host.World.FindByName("stand0")!.Transform.Position with { Y = 0 } + new Vector3(0.9f, 0, 0);
        _host.Run(0.5);
        // Two weapons in the line show that the one from the stand was added, and the sniper is
        // now the one in hand.
        Assert.Equal(2, _host.World.FindAll<ItemWeaponBattle>().Count);
        Assert.Equal("Sniper", own.Object.GetComponent<WEAPONS.WeaponSwitcher>()!.InHand!.Name);

        // Through a scope one sees nothing else.
        _host.Hand.Hold(Key.MouseRight);
        _host.Run(0.5);
        Assert.NotNull(_host.World.Find<WindowCamera>());
        Assert.NotNull(_host.World.Find<PanelCrosshair>());
        _host.Hand.Release(Key.MouseRight);
        _host.Run(0.1);
        // The view through the scope lasts only as long as the button is held.
        Assert.Null(_host.World.Find<WindowCamera>());

        var body = own.Object.GetComponent<HitPointsSystem>()!;
        // Takes all but 5 hit points, few enough for the advice to appear.
        body.Damage(-1, ColliderType.Body, body.HitPoints.current - 5);
        var advice = _host.World.Find<WindowBattleInformation>()!.label!;
        Assert.True(advice.Object.ActiveInHierarchy);
        // The advice gives a distance in whole metres, for example " 12 m ", and not just a
        // general hint.
        Assert.Matches(@" \d+ m ", advice.Value);
        own.Position = _host.World.FindByName("Heart")!.Transform.Position;
        _host.Run(0.5);
        // From 5 points to over 40 means that the heart healed him, and with that the advice must
        // vanish.
        Assert.True(body.HitPoints.current > 40);
        Assert.False(advice.Object.ActiveInHierarchy);

        // Nobody stays without paint until he is out.
        var reserve = own.Object.GetComponentInChildren<WEAPONS.WeaponBehavior>()!.SettingsContainer.GetSetting(SettingName.Ammunition);
        // Empties the reserve directly, so that a full one afterwards can only come from the paint
        // he is placed on.
        reserve.current = 0;
        own.Position = _host.World.FindByName("Paint")!.Transform.Position;
        _host.Run(0.5);
        Assert.Equal(reserve.max, reserve.current);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void ARocketPassesThePostsOfTheStallBehindWhichOneStands()
    {
        var stall = _host.World.Templates.Create("Bazaar/Stall").Transform;
        // The stall stands 50 up, away from whatever else the scene holds, so that only its own
        // posts can stop the rocket.
        stall.Position = new Vector3(0, 50, 0);
        // One step lets the world take in the moved stall before the rocket flies.
        _host.Step();
        var numbers = new Settings();
        // Each value serves as all three arguments of its Clamper. At speed 30, 0.6 seconds cover
        // about 18 units, and a life of 4 seconds isn't over by then.
        foreach (var (name, value) in new[] { (SettingName.Speed, 30), (SettingName.LifeTime, 4) }) numbers.Set(name, new Clamper(value, value, value));
        var rocket = WEAPONS.Shells.Instance!.Create(0, 0, stall.FindRecursively("left")!.Position - new Vector3(0, 0, 2), Quaternion.Identity, null, new Vector3(-1, 52, 90), null, numbers, 0)!;
        _host.Run(0.6);
        // The rocket starts 2 units in front of the left post. If it still exists and is beyond 2
        // on the z axis, it has flown past the stall instead of bursting on it.
        Assert.True(rocket.Exists() && rocket.Transform.Position.Z > 2);
    }

    [Fact]
    public void WhoIsOutWatchesAndNeitherTakesNorFiresAWeapon()
    {
        SignIn();
        // Only the harbour stays available, because the stand used below is there.
        foreach (var map in ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)!.GetMapsByType(MapType.Battle)) map.IsAvailable = map.Path == "Harbour";
        _host.Tap("fight");
        _host.Run(3.5);
        var own = VelmoreBase.GameManager!.CurrentTransform!;
        own.Position = _host.World.FindByName("stand0")!.Transform.Position with { Y = 0 } + new Vector3(0.9f, 0, 0);
        _host.Run(0.5);
        var hands = own.Object.GetComponent<WEAPONS.WeaponSwitcher>()!;
        // A second weapon is taken first, so that the key for weapon 1 would have something to
        // change to later.
        Assert.Equal(2, hands.Weapons.Count);
        var eye = ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)!.Camera;
        // The begin of the game shuts all tables.
        for (var i = 0; i < 40 && ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!.Phase != GamePhase.Game; i++) _host.Run(0.2);
        // Far more than a unit can bear, so one blow puts him out.
        own.Object.GetComponent<HitPointsSystem>()!.Damage(-1, ColliderType.Body, 1000);
        // A pause holds the fall, too.
        _host.Run(0.3);
        _host.Hand.Press(Key.Escape);
        _host.Run(2);
        // Two seconds of pause have brought no result window, so the time he is out stands still
        // as well.
        Assert.Null(_host.World.Find<WindowResult>());
        _host.Hand.Press(Key.Escape);
        _host.Run(1.5);
        Assert.True(eye.IsActive);
        _host.Tap("hide");
        Assert.True(eye.IsActive);
        // The key switches away from the main camera, which lets the later check show that it
        // comes back by itself.
        _host.Hand.Press(Key.V);
        Assert.False(eye.IsActive);

        // The sum over all weapons is taken, so a shot from any of them would be noticed.
        var shots = hands.Weapons.Sum(Shots);
        _host.Hand.Press(Key.D1);
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(1);
        _host.Hand.Release(Key.MouseLeft);
        Assert.Equal(shots, hands.Weapons.Sum(Shots));
        // The method reports failure by returning false, so a weapon lying about can't be taken
        // while he is out.
        Assert.False(hands.GetWeapon(_host.World.FindAll<PickUpWeapon>().Find(static weapon => weapon.playerOnly)!.Object, false));

        // Runs the full waiting time, after which he is back whatever part of it had already
        // passed.
        _host.Run(HitPointsSystem.RespawnSeconds);
        Assert.True(eye.IsActive);
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(1);
        // The counterpart to the check above: the same button does cost charge once he is in
        // again.
        Assert.True(hands.Weapons.Sum(Shots) < shots);
        Assert.Empty(_host.Errors);

        // What is left in a weapon at the moment, read from its settings.
        static float Shots(SceneObject weapon) => weapon.GetComponent<SettingsContainer>()!.GetSetting(SettingName.Cage).current;
    }

    [Fact]
    public void EscapeAtTheLastTableLeadsToTheLobbyAndThereTheHubKnowsIt()
    {
        SignIn();
        _host.Tap("fight");
        _host.Run(14);
        // Ends the game through the rules directly, so that nobody has to win first.
        ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!.OnEndGame();
        _host.Run(1);
        // First one sees who has won. The key shortens that.
        Assert.False(Shows("on"));
        // The first Escape only brings the table forward; the second one, with the table on
        // screen, leaves for the lobby.
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.True(Shows("on"));
        _host.Hand.Press(Key.Escape);
        _host.Run(3);
        Assert.Equal((Page.Base, "Start"), (VelmoreBase.UI!.CurrentPage, _host.World.Scenes.ActiveName));

        // Who stays after all is told again what a locked unit lacks.
        ExtensionsBase.Reaction(StaticType.UI, Message.ApplyExitWindow, "Leave?", Page.None);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.Base, VelmoreBase.UI.CurrentPage);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void TheWordsAtTheEndStandAlone()
    {
        SignIn();
        _host.Tap("fight");
        _host.Run(8);
        // An achievement is announced by message and must be fully visible before the end, or its
        // absence later would prove nothing.
        ExtensionsBase.Reaction(StaticType.UI, Message.BattleAchieveRequest, "iHelp", 25);
        _host.Run(2);
        var deed = _host.World.Find<WindowBattleAchievements>()!.group!;
        Assert.Equal(1, deed.Alpha);
        ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!.OnEndGame();
        _host.Run(0.5);
        Assert.True(_host.World.Find<WindowAnnoncement>()!.OnScreen);
        // While the closing words are on screen, the group with the achievement has to be wholly
        // transparent, not just fading.
        Assert.Equal(0, deed.Alpha);
    }

    [Fact]
    public void SettingsStayWhenTheyAreLeftWithEscape()
    {
        SignIn();
        _host.Tap("settings");
        // This is the first slider on the page, and the last line reads its value back as the
        // mouse sensitivity. No button confirms it, so leaving with Escape must be enough to save.
        _host.World.Find<ItemOptionSlider>()!.slider!.Value = 222;
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
        _host.Restart();
        _host.Run(1);
        // Read from the options service after the restart, so the value comes from what was stored
        // and not from the slider.
        Assert.Equal(222, ExtensionsBase.Instance<IOptions>(StaticType.Options)!.GetValue(OptionType.MouseSensitivity));
    }

    /// <summary>
    /// Taps the object that carries the component and gives the page time to react.
    /// </summary>
    private void Choose(Component item)
    {
        _host.Hand.Tap(item.Object);
        _host.Run(0.4);
    }

    /// <summary>
    /// Reads the number from the result table as the player sees it, so the table must be open.
    /// Spaces that group the digits are removed first: "10 000" becomes 10000.
    /// </summary>
    private float Earned(StatisticParameter parameter) =>
        float.Parse(_host.World.FindAll<ItemResult>().Find(line => line.Parameter == parameter)!.value!.Value.Replace(" ", "", StringComparison.Ordinal), CultureInfo.InvariantCulture);

    /// <summary>
    /// False both for an object that doesn't exist and for one that is hidden, so the waiting loops
    /// can call it before the window is there.
    /// </summary>
    private bool Shows(string name) => _host.World.FindByName(name) is { ActiveInHierarchy: true };

    /// <summary>
    /// Fills in name and password and confirms, which leads to the lobby. The name "Robin" is what
    /// later checks expect to find again.
    /// </summary>
    private void SignIn()
    {
        // Found by the end of its path, as the bare name could fit other objects too.
        _host.Hand.Tap(_host.World.FindObject(static item => item.Path.EndsWith("content/name", StringComparison.Ordinal))!);
        // Gives the field two steps to take the focus before the letters arrive.
        _host.Step(2);
        _host.Hand.Type("Robin");
        _host.Tap("password");
        _host.Hand.Type("paint");
        _host.Tap("go");
    }
}
