/*
 * Runs a game on a simulated player for tests of bonuses, ranks, quests, levels and leaderboards.
 * The constructor registers the starting resources and fills the tables; Start then builds the
 * hub, its listener and the store, calls the services and starts the player last. Restart saves,
 * restarts the host, moves the clock, refills the tables and goes through Start again. Hub, Heard
 * and Store are replaced on each start, so a reference kept from before a restart points to the
 * old object.
 */
using Varnok.Engine;

namespace Varnok.Tests.Records;

/// <summary>A player with room for bonuses, ranks, quests, levels and leaderboards; each test fills the tables that it needs.</summary>
internal sealed class Career : IDisposable
{
    private readonly Func<IEnumerable<ReferenceCollection>> _tables;
    private Action? _services;

    /// <summary>The tables are made anew for every start, as the program does it.</summary>
    public Career(Func<IEnumerable<ReferenceCollection>> tables)
    {
        _tables = tables;
        Player.WithResource("resources.gold", 100).WithResource("resources.gems", 10).WithResource("resources.ads", 0)
            .WithResource("resources.experience", 0).WithResource("stamp", 0);
        FillTables();
    }

    public Player Player { get; } = new(profile: () => new Profile());
    public Hub Hub { get; private set; } = null!;
    public Listener Heard { get; private set; } = null!;
    public StoreFront Store { get; private set; } = null!;
    public ProfileBase Payer => Player.Profile;
    public double Gold => Player.Resource("resources.gold").Value;
    public double Gems => Player.Resource("resources.gems").Value;

    /// <summary>Starts the game; <paramref name="services"/> makes what has to be there before the records are loaded.</summary>
    public Career Start(Action? services = null)
    {
        Hub = new SceneObject("hub").AddComponent<Hub>();
        Hub.AddSubscriber(Heard = new Listener());
        Store = new SceneObject("store").AddComponent<StoreFront>();
        // The services are remembered because Restart calls Start without an argument; they have
        // to be made again for the new run.
        _services = services ?? _services;
        _services?.Invoke();
        Player.Start();
        return this;
    }

    /// <summary>Saves, lets hours pass and starts again.</summary>
    public void Restart(double hours = 0)
    {
        // The save comes before the host restarts, so that the next start finds the progress made
        // up to this moment.
        Payer.SaveImmediate();
        Player.Host.Restart();
        Player.Host.Device.UtcNow += TimeSpan.FromHours(hours);
        FillTables();
        Start();
    }

    public T Record<T>(ReferenceType type, string id) where T : Data => Player.Record<T>(type, id);

    public void Pass(double seconds) => Player.Host.Sleep(TimeSpan.FromSeconds(seconds));

    public void Dispose() => Player.Dispose();

    private void FillTables()
    {
        // Tables are stored by type, so a later table of the same type takes the place of an
        // earlier one.
        foreach (var table in _tables()) Player.Tables[table.type] = table;
    }

    private sealed class Profile : ProfileBase
    {
        private readonly DataPermanentBonuses _permanentBonuses = new();
        private readonly DataTimeBonuses _timeBonuses = new();
        private readonly DataRandomBonuses _randomBonuses = new();
        private readonly DataUnitsMerge _units = new();
        private readonly DataLevels _levels = new();
        private readonly DataTops _tops = new();
        private readonly DataQuests _quests = new();

        /// <summary>
        /// The collections of the base profile stay in the list; leaving them out would drop the
        /// resources that Gold and Gems read.
        /// </summary>
        protected override List<(string Key, DataCollection Collection)> GetCollections() =>
        [
            .. base.GetCollections(), ("permanentBonuses", _permanentBonuses), ("timeBonuses", _timeBonuses), ("randomBonuses", _randomBonuses),
            ("units", _units), ("levels", _levels), ("tops", _tops), ("quests", _quests),
        ];
    }
}
