using Varnok.Engine;

namespace Varnok;

/// <summary>What the player has of an epoch: its board, the eggs that wait, and the branch that was chosen in it.</summary>
public class DataEpochPentrix : DataSelectableObject
{
    private readonly Clamper _amount = Clamper.Zero;

    [Saved("units")]
    private long _waiting;

    /// <summary>The player has reached the epoch.</summary>
    [Saved("got")]
    public bool Available { get; private set; }

    /// <summary>What reaching the epoch pays was not paid yet.</summary>
    public bool IsRewardDue { get; private set; }

    [Saved("slots")]
    public DataSlots DataSlots { get; } = new();

    /// <summary>The player was told that the board is full, when no pair was left on it, and there was no room since.</summary>
    public bool IsRoomWanted { get; set; }

    /// <summary>When the last egg came or hatched, in seconds since 1970.</summary>
    public double LastGenerationTime { get; private set; }

    /// <summary>The branch to which the creatures of this epoch belong; empty until one is chosen.</summary>
    public string Branch { get; private set; } = "";

    public override ReferenceEpochPentrix? Reference => base.Reference as ReferenceEpochPentrix;

    public long Epoch => Reference?.epoch ?? 0;

    public Clamper UnitGenerationTimer => Reference?.UnitGenerationTimer ?? Clamper.Zero;

    /// <summary>The eggs that wait, and how many can. What waits is the record's own: a better grade only makes room for more.</summary>
    public Clamper UnitGenerationAmount
    {
        get
        {
            var limit = Reference?.UnitGenerationAmount ?? Clamper.Zero;
            (_amount.min, _amount.current, _amount.max) = (limit.min, _waiting, limit.max);
            return _amount;
        }
    }

    /// <summary>The level of what hatches.</summary>
    public long UnitGenerationLevel => (long)(Reference?.UnitGenerationLevel.current ?? 0);

    /// <summary>The bonus without which no egg comes.</summary>
    public DataPermanentBonus? DataPermanentBonusAmount => Reference?.bonusUnitAmount.GetData<DataPermanentBonus>();

    public List<DataUnitPentrix> DataUnits => Units?.GetUnitsByEpoch(Epoch) ?? [];

    private static DataUnitsPentrix? Units => ExtensionsBase.GetDatas<DataUnitsPentrix>(ReferenceType.Units);

    /// <summary>Eggs come or go. Either starts the time to the next one afresh.</summary>
    public void IncrementUnit(long delta)
    {
        var limit = UnitGenerationAmount;
        _waiting = (long)Math.Clamp(_waiting + delta, limit.min, Math.Max(limit.min, limit.max));
        Restart();
        Send();
    }

    /// <summary>The time to the next egg begins now.</summary>
    public void Restart() => LastGenerationTime = ExtensionMethods.CurrentTime();

    /// <summary>Puts a waiting egg on the board, closed or, with a state, as that says. False if none waits or there is no room.</summary>
    public bool Generate(UnitState state, UnitAction action)
    {
        if (_waiting <= 0 || DataSlots.GetFree() is not { } slot) return false;
        if (Units?.GetUnitByLevelAndEpoch(UnitGenerationLevel, Epoch) is not { } unit)
        {
            Log.Error($"unit == null: {UnitGenerationLevel}, {Epoch}");
            return false;
        }

        IncrementUnit(-1);
        slot.SetUnit(unit.ReferenceId, action);
        if (state != UnitState.None) slot.SetState(state);
        return true;
    }

    public void SetBranch(string branch)
    {
        Branch = branch;
        Send();
    }

    public void SetAvailable(bool value)
    {
        IsRewardDue |= value && !Available;
        Available = value;
        Send();
    }

    /// <summary>Opens the epoch and pays for it, once.</summary>
    public void Get(IPayer payer)
    {
        SetAvailable(true);
        if (!IsRewardDue) return;
        IsRewardDue = false;
        Reference?.rewards.Pay(payer);
        Send();
    }

    /// <summary>Whether two equal creatures on the board make a better one for which there is room.</summary>
    public bool CanMerge => FindPair() != null;

    /// <summary>Eggs lie in the nest, and there is room for one.</summary>
    public bool HasEggs => _waiting > 0 && Reference is { autoSpawn: false } && DataPermanentBonusAmount is { IsBought: true } && DataSlots.Free > 0;

    /// <summary>The picture of who waits for the player: an egg to open, or one of two of a kind. Empty when nobody does.</summary>
    public string CallerIcon
    {
        get
        {
            if (HasEggs || DataSlots.Units.Any(static slot => slot.State == UnitState.Hidden)) return Reference?.GetIcon("egg") ?? "";
            var pair = DataSlots.Units.GroupBy(static slot => slot.UnitId).FirstOrDefault(same => same.Count() > 1 && same.First().DataUnit?.Reference is ReferenceUnitPentrix { NextUnits.Count: > 0 } row && (CanMerge || row.NextUnits.Count > 1));
            return pair?.First().DataUnit?.Reference?.Icon ?? "";
        }
    }

    /// <summary>
    /// Merges all over the board, two by two, and is worth the same as doing it by hand. What belongs to the next epoch goes
    /// there while it has room.
    /// </summary>
    public void MergeAll()
    {
        while (FindPair() is var (first, second, target, next))
        {
            second.SetUnit("", UnitAction.Removed);
            if (target != first) first.SetUnit("", UnitAction.Removed);
            target.SetUnit(next.Id, UnitAction.Merged);
            next.Data?.Arrive();
        }

        WindowFinalePentrix.Announce();
    }

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["unitGenerationLevel"] = UnitGenerationLevel;
        return dictionary;
    }

    private (DataSlot First, DataSlot Second, DataSlot Target, ReferenceUnitPentrix Next)? FindPair()
    {
        foreach (var same in DataSlots.Units.Where(static slot => !slot.Held).GroupBy(static slot => slot.UnitId).Where(static same => same.Count() > 1))
        {
            if (same.First().DataUnit?.Reference is not ReferenceUnitPentrix { NextUnit: { } next }) continue;
            var target = next.epoch == Epoch ? same.First() : next.Data?.DataEpoch is { Available: true } other ? other.DataSlots.GetFree() : null;
            if (target != null) return (same.First(), same.ElementAt(1), target, next);
        }

        return null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var row = Reference!;
        Available = row.epoch == 0;
        LastGenerationTime = ExtensionMethods.CurrentTime();
        if (row.epoch > 0) _waiting = (long)row.UnitGenerationAmount.current;
    }

    /// <summary>The board grows with the design, and whatever happens on it is a change of the epoch.</summary>
    protected override void OnLoaded()
    {
        while (DataSlots.Items.Count < Reference?.slots && DataSlots.Add("slots.usual") != null) { }
        foreach (var slot in DataSlots.All) slot.Epoch = Epoch;
        DataSlots.OnChangedCollection += () => IsRoomWanted &= DataSlots.Free == 0;
        DataSlots.OnChangedCollection += Send;
    }
}
