/*
 * Plays the game through taps and drags for tests that need a lived-in state. Play loops until its
 * time is up: Act looks for one deed, the host runs on for a moment, and new levels and epochs go
 * into the Diary. Act first deals with whatever covers the board, then tries the deeds in a fixed
 * order of preference. Its answer tells Play whether the game offered something, and from that
 * LongestWait is measured. State is read from the data, but it is changed by the pointer.
 */
using Varnok.Engine;
using Varnok.UI.PENTRIX;

namespace Varnok.Tests;

/// <summary>Plays with the pointer alone, as somebody who knows only what the screen says.</summary>
internal sealed class Visitor(HeadlessHost host)
{
    /// <summary>
    /// Seconds that the host runs after each turn, and so also the grain in which waits are
    /// measured.
    /// </summary>
    private const float Thinking = 0.6f;

    /// <summary>The mark on the lasting bonuses is looked at once in a while.</summary>
    private const double Curiosity = 90;

    private double _lastDeed;
    /// <summary>
    /// Starts at 0, so the first look comes after 90 seconds of world time at the earliest.
    /// </summary>
    private double _lastLook;
    /// <summary>
    /// Set when Improve opens the bonuses and cleared when Leave buys one. If none can be bought it
    /// stays set, and Leave tries again at its next call.
    /// </summary>
    private bool _wantsBonus;

    /// <summary>The longest time without an egg to open, a pair to merge or a friend to buy, and when it ended.</summary>
    public (double Seconds, double At) LongestWait { get; private set; }

    /// <summary>What was new, with the seconds after which it came.</summary>
    public List<string> Diary { get; } = [];

    public static DataEpochsPentrix Epochs => ExtensionsBase.GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)!;
    public static DataUnitsPentrix Units => ExtensionsBase.GetDatas<DataUnitsPentrix>(ReferenceType.Units)!;

    private World World => host.World;

    private static DataEpochPentrix Epoch => Epochs.Current!;

    /// <summary>
    /// May be called again: the wait starts anew, while LongestWait and Diary go on from the call
    /// before.
    /// </summary>
    public void Play(double seconds)
    {
        _lastDeed = World.Time.Now;
        for (var end = World.Time.Now + seconds; World.Time.Now < end;)
        {
            // Taken before the deed and compared after the run, since a deed may need that time to
            // take effect. Two levels gained in one turn make one entry, with the higher one.
            var (level, epoch) = (Units.MaxLevel, Epochs.Max);
            // After a deed at 10.0, idle turns at about 10.6 and 11.2 make a wait of 1.2 seconds.
            if (Act()) _lastDeed = World.Time.Now;
            else if (World.Time.Now - _lastDeed > LongestWait.Seconds) LongestWait = (World.Time.Now - _lastDeed, World.Time.Now);
            host.Run(Thinking);
            if (Units.MaxLevel > level) Diary.Add($"level {Units.MaxLevel} after {World.Time.Now:0} s");
            if (Epochs.Max > epoch) Diary.Add($"epoch {Epochs.Max} after {World.Time.Now:0} s");
        }
    }

    /// <summary>True if the game had something to do.</summary>
    private bool Act()
    {
        // Must come first: Cells, which the next lines use, relies on the panel being there.
        if (World.Find<PanelSlotsPentrix>() == null || !MainPage.IsOpen) return Leave();
        if (Find(UnitState.Hidden) is { } egg) return Tap(egg);
        if (Pair is { } pair) return Drag(pair.First, pair.Second);
        // The first that succeeds ends the turn, so the order is the order of preference.
        if (Improve() || Buy() || TakeEgg() || Travel()) return true;
        // Nothing to do: the largest one gives coins for a tap.
        if (Cells.MaxBy(static cell => cell.DataSlot!.DataUnit!.Level) is { } friend) Tap(friend.Object);
        // False even after the tap for coins, so that tapping out of boredom counts as waiting.
        return false;
    }

    private bool Improve()
    {
        if (World.Time.Now - _lastLook < Curiosity || World.FindByName("boostMark") is not { ActiveInHierarchy: true }) return false;
        _lastLook = World.Time.Now;
        _wantsBonus = true;
        return Tap(World.FindByName("Boosts")!);
    }

    /// <summary>The way out of a window is its button; a choice is made by its first picture.</summary>
    private bool Leave()
    {
        if (_wantsBonus && World.FindAll<UI.ItemShopBoostPentrix>().Find(static row => row is { buyButton: { IsUsable: true } }) is { } bonus)
        {
            _wantsBonus = false;
            return Tap(bonus.buyButton!.Object);
        }

        if (World.Find<ItemUnitSelectorPentrix>() is { } choice) return Tap(choice.Object);
        // The order of the names decides, not the place on the screen: consent and rewards come
        // before later and close.
        foreach (var name in (string[])["agree", "picture", "great", "go", "take", "ok", "later", "close"])
        {
            if (World.FindAll<Button>().Find(button => button.Object.Name == name && button is { IsUsable: true, Object.ActiveInHierarchy: true }) is { } button) return Tap(button.Object);
        }

        return false;
    }

    /// <summary>
    /// Tap returns true, so the chain is true exactly when the button was tapped. Without a free
    /// slot the visitor doesn't try.
    /// </summary>
    private bool Buy() => World.Find<ButtonFastBuyUnitPentrix>() is { button: { IsUsable: true } button } && Epoch.DataSlots.Free > 0 && Tap(button.Object);

    /// <summary>
    /// Left alone where the epoch spawns by itself; elsewhere it takes a free slot and one whole
    /// egg in store.
    /// </summary>
    private bool TakeEgg() => Epoch is { Reference.autoSpawn: false, DataSlots.Free: > 0, UnitGenerationAmount.current: >= 1 } && World.Find<UI.ItemUnitsBank>() is { } nest && Tap(nest.Object);

    /// <summary>Looks into another epoch where something can be done.</summary>
    private bool Travel()
    {
        var other = Epochs.All.FirstOrDefault(static epoch => epoch is { Available: true, IsCurrent: false } && (epoch.DataSlots.Units.Any(static slot => slot.State == UnitState.Hidden) || HasPair(epoch)));
        return other != null && World.FindAll<ItemLevelLink>().Find(link => link.EpochNumber == other.Epoch) is { } link && Tap(link.Object);
    }

    /// <summary>
    /// Counts opened units of the same id: two of one kind and one of another are enough, one of
    /// each is not.
    /// </summary>
    private static bool HasPair(DataEpochPentrix epoch) =>
        epoch.DataSlots.Units.Where(static slot => slot.State == UnitState.Normal && slot.DataUnit!.Reference is ReferenceUnitPentrix { NextUnits.Count: > 0 } row && HasRoom(row)).GroupBy(static slot => slot.UnitId).Any(static same => same.Count() > 1);

    /// <summary>
    /// First throws on an empty list, so callers check NextUnits.Count beforehand. A product that
    /// stays in its epoch needs no free slot, as two units make way for one.
    /// </summary>
    private static bool HasRoom(ReferenceUnitPentrix row) => row.NextUnits.Values.First() is var next && (next.epoch == row.epoch || Epochs.GetEpochByNumber(next.epoch)!.DataSlots.Free > 0);

    private IEnumerable<ItemSlotPentrix> Cells => World.Find<PanelSlotsPentrix>()!.GetItems((int)Epoch.Epoch).Values.Where(static cell => cell.DataSlot is { UnitId.Length: > 0 });

    /// <summary>
    /// Of all kinds with two or more, the one with the highest level wins. Without any, MaxBy gives
    /// null, the list pattern doesn't match and the result is null.
    /// </summary>
    private (SceneObject First, SceneObject Second)? Pair => Cells.Where(static cell => cell.DataSlot is { State: UnitState.Normal, DataUnit.Reference: ReferenceUnitPentrix { NextUnits.Count: > 0 } row } && HasRoom(row))
        .GroupBy(static cell => cell.DataSlot!.UnitId).Where(static same => same.Count() > 1).MaxBy(static same => same.First().DataSlot!.DataUnit!.Level)?.Take(2).ToArray() is [var first, var second] ? (first.Object, second.Object) : null;

    private SceneObject? Find(UnitState state) => Cells.FirstOrDefault(cell => cell.DataSlot!.State == state)?.Object;

    private bool Tap(SceneObject item)
    {
        host.Hand.Tap(item);
        return true;
    }

    private bool Drag(SceneObject from, SceneObject to)
    {
        host.Hand.Drag(ScriptedHand.MiddleOf(from), ScriptedHand.MiddleOf(to));
        return true;
    }
}
