namespace Varnok;

/// <summary>Finds ships that can be merged.</summary>
public static class SlotPairs
{
    /// <summary>The first two equal ships in one of the states that make a better one, in the order of the board.</summary>
    public static (DataSlot First, DataSlot Second)? GetPair(this DataSlots slots, params ReadOnlySpan<UnitState> states)
    {
        var seen = new Dictionary<string, DataSlot>();
        foreach (var slot in slots.Units)
        {
            if (!states.Contains(slot.State) || slot.DataUnit?.NextUnit == null) continue;
            if (seen.TryGetValue(slot.UnitId, out var first)) return (first, slot);
            seen[slot.UnitId] = slot;
        }

        return null;
    }
}
