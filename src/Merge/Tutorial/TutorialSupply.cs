using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Keeps the tutorial from getting stuck. A player may sell, send off or spend what the present step needs; when it has
/// been missing for a moment, it is there again.
/// </summary>
public sealed class TutorialSupply(DataTutorial tutorial, DataSlots slots)
{
    private const float Interval = 1;

    /// <summary>How often in a row something must be missing: ships move and boxes fall in the meantime.</summary>
    private const int Patience = 2;

    private readonly ReferenceSettingsLevelHelper _helper = new();

    public IEnumerator Watch()
    {
        for (var missed = 0; !tutorial.IsCompleted;)
        {
            yield return new WaitSeconds(Interval);
            if (!MainPage.IsOpen || tutorial.CurrentStep is not { } step || Missing(step) is not { } supply)
            {
                missed = 0;
                continue;
            }

            if (++missed < Patience) continue;
            missed = 0;
            Log.Info($"The tutorial supplies what {step.Id} needs");
            supply();

            // What the step points at is another thing now.
            tutorial.Send();
        }
    }

    /// <summary>What to do about a step that cannot be done; nothing if it can.</summary>
    private Action? Missing(ReferenceTutorialStep step) => step.message switch
    {
        Message.OpenBox when Ship(UnitState.Hidden) == null => slots.GetFree() == null ? tutorial.IncrementStep : () => VelmoreBase.CaseGenerator?.Generate(),
        Message.MergeUnit when slots.GetPair(UnitState.Normal) == null => SupplyPair,
        // Who has sent ships to sea already knows how, and they stay there.
        Message.PutUnitToWay when Ship(UnitState.Busy) != null => tutorial.IncrementStep,
        Message.PutUnitToWay when Ship(UnitState.Normal) == null => () => Add(null),
        Message.Earnings when Ship(UnitState.Busy) == null => () => (Ship(UnitState.Normal) ?? Add(null))?.SetState(UnitState.Busy),
        // Whoever has filled the board knows how to come by ships, and nobody likes to lose one.
        Message.ItemShopBuy when slots.GetFree() == null => tutorial.IncrementStep,
        Message.ItemShopBuy when Price is { } price && Gold is { } gold && gold.Value < price => () => gold.Increment(price - gold.Value),
        _ => null,
    };

    private static DataResource? Gold => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold");

    private double? Price =>
        _helper.CurrentFastBuyUnitId is { } id && VelmoreBase.Payer is { } payer ? ExtensionsBase.GetRef<ReferenceUnit>(ReferenceType.Units, id)?.Price.GetAmount(payer) : null;

    /// <summary>Whether the player has bought as many ships as the lessons up to this one ask for.</summary>
    public bool IsBought(ReferenceTutorialStep step) =>
        tutorial.Reference?.steps.items.Count(other => other.message == Message.ItemShopBuy && other.Level <= step.Level) <= ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units)?.Items.OfType<DataUnitMerge>().Sum(static unit => unit.BuyNumber);

    private DataSlot? Ship(UnitState state) => slots.Units.FirstOrDefault(slot => slot.State == state);

    /// <summary>Two equal ships: new ones as long as there is room, so that those at sea stay there.</summary>
    private void SupplyPair()
    {
        if (Ship(UnitState.Normal) is { } resting && Add(resting.UnitId) != null) return;
        if (slots.Free > 1 && Add(null) is { } first && Add(first.UnitId) != null) return;
        if (slots.GetPair(UnitState.Normal, UnitState.Busy) is { } pair)
        {
            pair.First.SetState(UnitState.Normal);
            pair.Second.SetState(UnitState.Normal);
            return;
        }

        var ships = slots.Units.Where(slot => slot.State != UnitState.Hidden).OrderBy(slot => slot.DataUnit?.Level).ToArray();
        if (ships.Length == 0) Add(null);
        foreach (var ship in ships.Take(1)) ship.SetState(UnitState.Normal);
        if (Add(ships.FirstOrDefault()?.UnitId) != null || ships.Length < 2) return;

        // The board is full: the smallest ship becomes like the next one.
        ships[1].SetState(UnitState.Normal);
        ships[0].SetUnit(ships[1].UnitId, UnitAction.BoughtFast);
    }

    /// <summary>An open ship on a free place, the first one of the ladder unless another is named.</summary>
    private DataSlot? Add(string? unitId)
    {
        unitId ??= ExtensionsBase.GetRefs<ReferenceUnits>(ReferenceType.Units)?.ItemsByLevel.GetValueOrDefault(1)?.Id;
        if (slots.GetFree() is not { } free) return null;
        free.SetUnit(unitId, UnitAction.BoughtFast);
        return free;
    }
}
