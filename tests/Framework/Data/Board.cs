/*
 * Builds a player with units, slots and resources for merge tests, which can then lay out levels
 * in one line and read them back in another. The constructor fills the tables and resources; Start
 * must follow, as it starts the player and makes the store. Slots, Units and the amounts are
 * looked up at each call, so they need no renewing after Restart, while the store is made anew.
 */
using Varnok.Engine;

namespace Varnok.Tests.Records;

/// <summary>A player with a ladder of ships and a board to merge them on.</summary>
internal sealed class Board : IDisposable
{
    /// <summary>
    /// Levels run from 1 to the given number, without gaps. Gems start at 10 and the two
    /// advertisement counters at 0.
    /// </summary>
    public Board(int levels = 5, double gold = 1000, string? data = null)
    {
        Player = new(data, () => new Profile());
        var tables = Player.Tables;
        tables[ReferenceType.Units] = new ReferenceUnits { items = [.. Enumerable.Range(1, levels).Select(Ship)] };
        tables[ReferenceType.Slots] = Table = new ReferenceSlots
        {
            items = [new() { id = "slots.usual" }],
            offLineEarningAdsPrice = new() { resourceId = "resources.ads", amount = -1 },
            offLineEarningGemsPrice = new(ReferenceType.Resources, "resources.gems", 5) { category = "test" },
        };
        Player.WithResource("resources.gold", gold).WithResource("resources.gems", 10).WithResource("resources.ads", 0)
            .WithResource("resources.timeUnitLevelUpAds", 0);
    }

    public Player Player { get; }
    public ReferenceSlots Table { get; }
    /// <summary>
    /// Null until Start has run, in spite of its type.
    /// </summary>
    public StoreFront Store { get; private set; } = null!;
    public ProfileBase Payer => Player.Profile;
    public DataSlots Slots => Payer.GetDatas<DataSlots>(ReferenceType.Slots)!;
    public DataUnitsMerge Units => Payer.GetDatas<DataUnitsMerge>(ReferenceType.Units)!;
    public double Gold => Player.Resource("resources.gold").Value;
    public double Gems => Player.Resource("resources.gems").Value;

    public Board Start()
    {
        Player.Start();
        Store = new SceneObject("store").AddComponent<StoreFront>();
        return this;
    }

    /// <summary>Starts again on what is on the disk, after a time.</summary>
    public void Restart(double away)
    {
        // The clock moves first, so that the restarted player finds the time away already gone by.
        Player.Host.Device.UtcNow += TimeSpan.FromSeconds(away);
        Player.Restart();
        Store = new SceneObject("store").AddComponent<StoreFront>();
    }

    public DataSlot Slot(int index) => (DataSlot)Slots.Items[index];

    public DataUnitMerge Unit(int level) => Units.ItemsByLevel[level];

    /// <summary>Puts opened ships of these levels on the board, 0 for an empty slot.</summary>
    public void Place(params int[] levels)
    {
        // Starts at slot 0 and leaves the slots beyond the list as they are: Place(1, 1, 0) fills
        // two, empties the third and touches no other.
        for (var i = 0; i < levels.Length; i++) Slot(i).SetUnit(levels[i] == 0 ? "" : Id(levels[i]), UnitAction.BoughtFast);
    }

    /// <summary>The levels on the board, slot by slot.</summary>
    public long[] Levels() => [.. Slots.All.Select(slot => slot.DataUnit?.Level ?? 0)];

    public void Dispose() => Player.Dispose();

    /// <summary>
    /// Padded to three digits, so level 7 is units.ship007. Ship and Place both go through here,
    /// which keeps table and board in step.
    /// </summary>
    public static string Id(int level) => $"units.ship{level:000}";

    /// <summary>Earns twice its level in gold per second.</summary>
    private static ReferenceUnit Ship(int level)
    {
        // Level 3, for example, earns 6, asks for unit level 3 to be sold for gold and for level 4
        // to be had for an advertisement.
        var ship = new ReferenceUnit
        {
            id = Id(level), level = level,
            settings = new(new Dictionary<SettingName, Clamper> { [SettingName.Earning] = new(2 * level), [SettingName.Speed] = new(1) }),
            price = new() { resourceId = "resources.gold", amount = 100, q = 2 },
            priceInGems = new(ReferenceType.Resources, "resources.gems", 4),
            requirementGoldPrice = new() { unitLevel = level },
            requirementAdsPriceUnit = new() { unitLevel = level + 1 },
        };
        // Called last, when the fields are set.
        ship.OnFilled();
        return ship;
    }

    private sealed class Profile : ProfileBase
    {
        /// <summary>
        /// Adds the two collections to those of the base class. Field initializers run before the
        /// base constructor, so both exist even if that constructor asks for them.
        /// </summary>
        protected override List<(string Key, DataCollection Collection)> GetCollections() =>
            [.. base.GetCollections(), ("units", _units), ("slots", _slots)];

        private readonly DataUnitsMerge _units = new();
        private readonly DataSlots _slots = new();
    }
}
