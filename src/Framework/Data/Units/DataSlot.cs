namespace Varnok;

/// <summary>
/// A place on the board with at most one unit: a closed box, a unit that rests, or one that is at sea. Units come and go
/// through <see cref="SetUnit"/> only.
/// </summary>
public class DataSlot : Data
{
    private DataUnitMerge? _dataUnit;

    /// <summary>The id of the unit's row; empty for an empty slot.</summary>
    public string UnitId { get; private set; } = "";

    public UnitState State { get; private set; } = UnitState.Hidden;

    /// <summary>Up to when the unit has been paid, in seconds since 1970; 0 for never.</summary>
    public double LastEarnedTS { get; set; }

    public long Epoch { get; set; }

    /// <summary>After a restart every box is a usual one.</summary>
    [NotSaved]
    public UnitBoxType BoxType { get; private set; } = UnitBoxType.Usual;

    /// <summary>An advertisement runs whose reward comes into this slot; nothing else may be put here.</summary>
    [NotSaved]
    public bool Held { get; set; }

    public bool IsFree => UnitId.Length == 0 && !Held;

    public DataUnitMerge? DataUnit
    {
        get
        {
            if (UnitId.Length == 0) return null;
            if (_dataUnit?.ReferenceId != UnitId)
                _dataUnit = ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units)?.GetItem<DataUnitMerge>(UnitId);
            return _dataUnit;
        }
    }

    /// <summary>Puts a unit into the slot, or empties it with an empty id.</summary>
    public void SetUnit(string? unitId, UnitAction action)
    {
        UnitId = unitId ?? "";
        if (UnitId.Length == 0)
        {
            State = UnitState.Hidden;
        }
        else
        {
            SaveEarningTS();
            UnitBoxType? box = action switch
            {
                UnitAction.Bought => UnitBoxType.Shop,
                UnitAction.Generated => UnitBoxType.Usual,
                UnitAction.GeneratedGold => UnitBoxType.Gold,
                UnitAction.GeneratedSpeed => UnitBoxType.Speed,
                _ => null,
            };
            BoxType = box ?? BoxType;
            State = box == null ? UnitState.Normal : UnitState.Hidden;
            if (action is not (UnitAction.Moved or UnitAction.Removed)) DataUnit?.IncrementOwnNumber(action == UnitAction.Merged);
        }

        Send();
    }

    /// <summary>A unit that comes out of its box or puts to sea earns from now on.</summary>
    public void SetState(UnitState state)
    {
        if (state == UnitState.Busy || State == UnitState.Hidden) SaveEarningTS();
        State = state;
        Send();
    }

    /// <summary>
    /// Credits what the unit has earned since it was paid last. The slot is stamped before that and saved with the gold, so
    /// no time is paid twice; views hear nothing.
    /// </summary>
    public virtual double Earning(float k)
    {
        var since = LastEarnedTS;
        SaveEarningTS();
        DataCollection?.Changed = true;
        return since == 0 ? 0 : DataUnit?.Earning(since, k) ?? 0;
    }

    /// <summary>What the unit has earned while the game was closed. Whoever asks credits it.</summary>
    public double GetFullEarning()
    {
        var since = LastEarnedTS;
        var earned = since == 0 ? 0 : DataUnit?.GetEarning(since);
        if (earned == null) return 0;
        SaveEarningTS();
        Send();
        return earned.Value * (VelmoreBase.SummaryInfo?.GetSummary(SettingName.OfflineEarning)?.Bonus ?? 1);
    }

    public void SaveEarningTS() => LastEarnedTS = ExtensionMethods.CurrentTime();

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        if (State == UnitState.Busy && UnitId.Length == 0) SetState(UnitState.Hidden);
    }
}
