using Varnok.Engine;

namespace Varnok.Balance;

/// <summary>What a hand does on the board. Every move goes the way that the game's own items take.</summary>
public sealed class Board(Harbour harbour)
{
    /// <summary>Seconds from the moment in which a box appears until it lies on the board, and until it opens by itself.</summary>
    private const double Fall = 1;
    private const double Opens = 5.5;

    private readonly Dictionary<DataSlot, double> _boxes = [];

    private static IEnumerable<DataSlot> Resting => Harbour.Slots.Units.Where(static slot => slot.State == UnitState.Normal);

    private static IEnumerable<DataSlot> Sailing => Harbour.Slots.Units.Where(static slot => slot.State == UnitState.Busy);

    /// <summary>Nothing fits on the board, and nothing on it fits together.</summary>
    public static bool IsStuck =>
        Harbour.Slots.Free == 0 && Harbour.Slots.Units.All(static slot => slot.State != UnitState.Hidden) && Pair(Harbour.Slots.Units) == null;

    /// <summary>Boxes that nobody has touched open by themselves.</summary>
    public void Pass()
    {
        foreach (var slot in Harbour.Slots.Units.Where(static slot => slot.State == UnitState.Hidden)) _boxes.TryAdd(slot, harbour.Played);
        foreach (var (slot, since) in _boxes.ToArray())
            if (slot.State != UnitState.Hidden || slot.UnitId.Length == 0) _boxes.Remove(slot);
            else if (harbour.Played - since >= Opens) Open(slot);
    }

    public bool OpenBox()
    {
        if (_boxes.FirstOrDefault(box => harbour.Played - box.Value >= Fall).Key is not { } slot) return false;
        Open(slot);
        return true;
    }

    /// <summary>Drops a ship on an equal one.</summary>
    public static bool Merge()
    {
        if (Pair(Resting) is not { } pair) return false;
        var (target, dragged) = (Touch(pair.Second), Touch(pair.First));
        target.OnDropForce(dragged);
        target.DestroySelf();
        dragged.DestroySelf();
        return true;
    }

    /// <summary>Calls a ship back that could be merged, or that a better one could replace.</summary>
    public static bool CallBack()
    {
        var back = Pair(Harbour.Slots.Units.Where(static slot => slot.State != UnitState.Hidden)) is { } pair
            ? pair.First.State == UnitState.Busy ? pair.First : pair.Second
            : Sailing.MinBy(Level) is { } worst && !Harbour.Slots.HasFreeWay && Resting.Any(slot => Level(slot) > Level(worst)) ? worst : null;
        back?.SetState(UnitState.Normal);
        return back != null;
    }

    /// <summary>Sends the best ship at rest to sea.</summary>
    public static bool Sail()
    {
        if (!Harbour.Slots.HasFreeWay || Resting.MaxBy(Level) is not { } best) return false;
        var ship = Touch(best);
        ship.PutIntoWay();
        ship.DestroySelf();
        return true;
    }

    /// <summary>Makes room by sinking the smallest ship at rest.</summary>
    public static bool Sink()
    {
        if (Harbour.Slots.Free > 0 || Resting.MinBy(Level) is not { } least) return false;
        least.SetUnit("", UnitAction.Removed);
        return true;
    }

    private static long Level(DataSlot slot) => slot.DataUnit?.Level ?? 0;

    private static (DataSlot First, DataSlot Second)? Pair(IEnumerable<DataSlot> slots)
    {
        var seen = new Dictionary<string, DataSlot>();
        foreach (var slot in slots)
        {
            if (slot.DataUnit?.NextUnit == null) continue;
            if (seen.TryGetValue(slot.UnitId, out var first)) return (first, slot);
            seen[slot.UnitId] = slot;
        }

        return null;
    }

    private static ItemUnitSarvanes Touch(DataSlot slot)
    {
        var item = new SceneObject("Ship", rect: true).AddComponent<ItemUnitSarvanes>();
        item.Initialize(slot);
        return item;
    }

    private void Open(DataSlot slot)
    {
        _boxes.Remove(slot);
        slot.SetState(UnitState.Normal);
        ExtensionsBase.Reaction(StaticType.UI, Message.OpenBox);
    }
}
