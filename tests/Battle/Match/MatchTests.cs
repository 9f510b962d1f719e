/*
 * Plays bot matches in a headless host and checks what comes of them: filled teams, scores,
 * reloading, battle royale and the bots' sight. The constructor opens the battle world, registers
 * the services, builds a floor and spawn points and creates the match; xUnit makes a new instance
 * for each test, so no test sees another's match. A test then drives the match with messages
 * through the hub or with direct calls on the connector, lets the host run for some seconds, and
 * reads the units, the teams or the last message that the hub received.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Match;

public sealed class MatchTests : IDisposable
{
    /// <summary>
    /// The constructor appends each name to "SystemInstantiator/" and creates the templates in this
    /// order, after the UI hub and the weapons loader have been registered.
    /// </summary>
    private static readonly string[] Services =
    [
        "Coroutines", "AssetBundlesLoader", "CollidersContainer", "HitPointsContainer", "WeaponStorage", "ActionsFactory", "GameManager", "RespawnController", "Navigation",
    ];

    private readonly HeadlessHost _host = new();
    private readonly Weapons.Ear _hub = new("UI") { Key = StaticType.UI };

    public MatchTests()
    {
        World.Open(GameInfo.Find("battle"));
        StaticContainer.Set(StaticType.UI, _hub);
        StaticContainer.Set(StaticType.WeaponsLoader, new Armoury());
        foreach (var service in Services) World.Templates.Create($"SystemInstantiator/{service}");
        Place("floor", new Vector3(0, -0.5f, 0)).AddComponent<BoxCollider>().Size = new Vector3(80, 1, 80);
        // The innermost call runs first, so this builds _StartPoints, then teams beneath it, then
        // point beneath teams. Both parents stand at the origin, so the point keeps its place at z
        // = -8.
        Place("point", new Vector3(0, 0.1f, -8), Place("teams", default, Place("_StartPoints", default)));
        // Even numbers give team 0 at z = -10, odd ones team 1 at z = 10: spawn 0 stands at x =
        // -14 for team 0, spawn 7 at x = 14 for team 1. Each team thus has four.
        for (var i = 0; i < 8; i++) Place("spawn", new Vector3((i * 4) - 14, 0.1f, i % 2 == 0 ? -10 : 10)).AddComponent<Spawn>(spawn => spawn.team = i % 2);
        World.Templates.Create("Battle/Match");
        _host.Run(0.2);
    }

    private World World => _host.World;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void BotsFillTheMatchAndFightItOut()
    {
        Place("UnitPoint", default);
        Tell(Message.SetPage, Page.Base);
        _host.Run(0.2);
        // The request is sent three times and LevelLoaded twice, yet the counts below allow six
        // units and one own player: repeated messages must not fill the match again.
        for (var i = 0; i < 3; i++) Tell(Message.ToBattle, GameMode.Solo, true);
        _host.Run(0.2);
        for (var i = 0; i < 2; i++) Tell(Message.LevelLoaded);
        _host.Run(20);

        var units = World.Roots.SelectMany(static root => root.GetComponentsInChildren<LocalSync>()).ToList();
        Assert.Equal(6, units.Count);
        Assert.Equal(3, units.Count(static unit => unit.Team == 0));
        Assert.Single(units, static unit => unit.IsMine);
        Assert.All(units, static unit => Assert.Single(unit.Object.GetComponentsInChildren<WEAPONS.WeaponBehavior>()));

        _host.Run(60);
        // This reference is kept across the disconnect. The last check on it demands that the
        // match empties this very collection; putting a new one in its place would not do.
        var teams = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Teams!;
        Assert.True(teams.Values.Sum(static team => team.Score) > 0, "nobody was shot in a minute");

        ExtensionsBase.Reaction(StaticType.Connector, Message.Disconnect);
        _host.Run(0.2);
        Assert.Empty(World.Roots.SelectMany(static root => root.GetComponentsInChildren<LocalSync>()));
        Assert.Empty(teams);
        Assert.Equal(Page.Base, _hub.Last(Message.RequestPage).Get<Page>());
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void ABotThatHasShotEverythingReloadsAndGoesOn()
    {
        var bot = ExtensionsBase.Instance<LocalMatch>(StaticType.Connector)!.SpawnWithTeam(true, "")!;
        _host.Run(0.2);
        var weapon = bot.GetComponentInChildren<WEAPONS.WeaponBehavior>()!;
        // With both stores at zero, moving rounds from one to the other could not fill the cage.
        // The bot must still have some in it eight seconds after the reload button.
        weapon.SettingsContainer.GetSetting(SettingName.Ammunition).current = 0;
        weapon.SettingsContainer.GetSetting(SettingName.Cage).current = 0;
        ((ISubscriber)weapon).Reaction(Message.Button, [ButtonKey.Reload, ButtonMode.Down]);
        _host.Run(8);
        Assert.True(weapon.SettingsContainer.GetSetting(SettingName.Cage).current > 0);
    }

    [Fact]
    public void WhoPutsHimselfOutScoresForNobody()
    {
        var room = ExtensionsBase.Instance<LocalMatch>(StaticType.Connector)!;
        int[] bots = [room.SpawnWithTeam(true, "")!.GetComponent<LocalSync>()!.ViewID, room.SpawnWithTeam(true, "")!.GetComponent<LocalSync>()!.ViewID];
        // The first ID is the one who is out, the second the one who did it. Here they are the
        // same, so only the next event may score, and the sum over the teams stays 1.
        room.RaiseEvent(NetEvent.PlayerDead, bots[0], bots[0]);
        room.RaiseEvent(NetEvent.PlayerDead, bots[0], bots[1]);
        Assert.Equal(1, ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Teams!.Values.Sum(static team => team.Score));
    }

    [Fact]
    public void InABattleRoyaleTheDeadAreOutUntilTheNextMatch()
    {
        var rules = new SceneObject("rules").AddComponent<GameRules>(static made => made.rules = Rules.BattleRoyale);
        _host.Step();
        var room = ExtensionsBase.Instance<LocalMatch>(StaticType.Connector)!;
        var (first, second) = (room.SpawnWithTeam(true, "")!, room.SpawnWithTeam(true, "")!);
        var players = rules.battleRoyaleProcessor.ActivePlayers;
        // The test puts the players in by hand and holds on to the list. The death must take the
        // first from it, and Stop must empty the same list.
        players.AddRange([first.GetComponent<INetPlayer>()!, second.GetComponent<INetPlayer>()!]);

        room.RaiseEvent(NetEvent.PlayerDead, first.GetComponent<LocalSync>()!.ViewID, second.GetComponent<LocalSync>()!.ViewID);
        Assert.Equal(second.GetComponent<INetPlayer>(), Assert.Single(players));
        Assert.Equal("label_kill", _hub.Last(Message.BattleMessageRequest)[2]);

        room.Stop();
        Assert.Empty(players);
    }

    /// <summary>
    /// The bot stands at the origin and looks along +Z, and place is the Z of the other one. So 8
    /// is in front and -8 behind, while -3 is behind too but near enough to be noticed.
    /// </summary>
    [Theory]
    [InlineData("before it", 8, false, true)]
    [InlineData("behind a wall", 8, true, false)]
    [InlineData("behind its back", -8, false, false)]
    [InlineData("close behind it", -3, false, true)]
    public void ABotSeesWhatAPersonWould(string where, float place, bool wall, bool seen)
    {
        var room = ExtensionsBase.Instance<IConnector>(StaticType.Connector)!;
        var (bot, other) = (room.SpawnWithTeam(true, "")!, room.SpawnWithTeam(true, "")!);
        _host.Step();
        foreach (var unit in new[] { bot, other })
        {
            // With the AI switched off, the look of both is set by the Aiming message below. The
            // other one therefore turns its back to the bot when it stands in front.
            unit.GetComponent<SimpleController>()!.AIEnabled = false;
            ((ISubscriber)unit.GetComponent<IUnitController>()!).Reaction(Message.Aiming, [new Ray(default, Vector3.UnitZ), Vector3.UnitZ]);
        }

        // The other one looks away, and does not startle the bot by a shot.
        other.GetComponent<BotFighter>()!.skill = new BotSkill { reaction = 1000 };
        // The wall is 6 wide, reaches from the ground to y = 3 and stands at z = 4, halfway
        // between the bot and the place at 8.
        if (wall) Place("wall", new Vector3(0, 1.5f, 4)).AddComponent<BoxCollider>().Size = new Vector3(6, 3, 0.4f);
        bot.Transform.Position = default;
        other.Transform.Position = new Vector3(0, 0, place);
        var sight = bot.GetComponent<BotFighter>()!;
        _host.Run(0.1);
        // Looks up to ten more times, so the bot has 1.1 seconds in all. Stopping at the first
        // sight keeps a later loss of the enemy from spoiling the result; an unseen enemy uses up
        // the whole time.
        for (var i = 0; i < 10 && sight.Enemy == null; i++) _host.Run(0.1);
        Assert.True(sight.Enemy != null == seen, where);
    }

    private static SceneObject Place(string name, Vector3 place, SceneObject? parent = null)
    {
        var item = new SceneObject(name, parent);
        item.Transform.Position = place;
        return item;
    }

    private void Tell(Message message, params object?[] parameters) => _hub.Event(message, parameters);

    /// <summary>
    /// Answers each weapon name with the pistol template, so the tests do not depend on which
    /// weapon a bot asks for. A model made ready for spawning becomes a primary item of weight 10
    /// that can be picked up.
    /// </summary>
    private sealed class Armoury : IWeaponsLoader, IStatic
    {
        public string Description { get; set; } = "";
        public bool IsEmpty => false;
        public StaticType StaticType => StaticType.WeaponsLoader;

        public Template? GetWeaponByName(string name) => World.Current.Templates.Find("bundles/weapons/pistol");

        public void PrepareModelToSpawn(SceneObject weapon)
        {
            weapon.AddComponent<PickUpWeapon>();
            weapon.AddComponent<InventoryItem>(static item => (item.weight, item.itemType) = (10, ItemShopType.ItemPrimary));
        }

        public void SaveInstance() { }

        public void DeleteInstance() { }
    }
}
