using Varnok.Engine;

namespace Varnok;

/// <summary>The board: its slots, how many units may be at sea, and what they earned while the game was closed.</summary>
public class DataSlots() : DataCollection<DataSlot>(ReferenceType.Slots)
{
    private const string UsualSlot = "slots.usual";
    private const long FirstSpawns = 2;

    /// <summary>Boards up to this size grow to the design's default when they are loaded.</summary>
    private const int SmallBoard = 3;

    // By the clock of the frames: while the machine sleeps nobody plays.
    private double _playedUntil;

    /// <summary>How many units may be at sea at once.</summary>
    [Saved]
    public long Spawns { get; private set; }

    /// <summary>Gold earned while the game was closed and not collected yet.</summary>
    [Saved]
    public double OfflineEarned { get; private set; }

    /// <summary>For how many seconds.</summary>
    [Saved]
    public double OfflineSeconds { get; private set; }

    public new ReferenceSlots? Reference => base.Reference as ReferenceSlots;

    /// <summary>The slots that hold a unit.</summary>
    public IEnumerable<DataSlot> Units => All.Where(slot => slot.UnitId.Length > 0);

    public long Free => All.Count(slot => slot.IsFree);

    /// <summary>Whether another unit may put to sea.</summary>
    public bool HasFreeWay => Units.Count(slot => slot.State == UnitState.Busy) < Spawns;

    /// <summary>Gold per second that comes in now. Ships at rest earn nothing, and faster ones are only paid more often.</summary>
    public double Income => Units.Where(slot => slot.State == UnitState.Busy).Sum(slot => slot.DataUnit?.CurrentEarning ?? 0);

    /// <summary>What a second is worth to a time warp: the earnings of all opened units, at rest or at sea. Their speed is in them already.</summary>
    public double EarningInSecond => Opened.Sum(static slot => slot.DataUnit?.CurrentEarning ?? 0);

    public override double EarningPerSecond => EarningInSecond;

    private IEnumerable<DataSlot> Opened => Units.Where(slot => slot.State != UnitState.Hidden);

    /// <summary>The first free slot; nothing when the board is full.</summary>
    public DataSlot? GetFree() => All.FirstOrDefault(slot => slot.IsFree);

    /// <summary>Adds what all opened units earned since they were paid last to the offline earnings, and gives these.</summary>
    public double GetOfflineEarningValue()
    {
        var now = ExtensionMethods.CurrentTime();
        OfflineSeconds += Opened.Where(static slot => slot.LastEarnedTS != 0).Select(slot => Math.Max(0, now - slot.LastEarnedTS)).DefaultIfEmpty().Max();
        foreach (var slot in Opened.ToArray()) OfflineEarned += slot.GetFullEarning();
        Send();
        return OfflineEarned;
    }

    /// <summary>
    /// Collects the offline earnings once, doubled for an advertisement that was watched, or tripled for gems. They stay
    /// where the payment fails. The callback hears how the advertisement ended.
    /// </summary>
    public bool GetOfflineEarning(IPayer payer, OfflineEarningGettingType type, Action<bool>? callback = null)
    {
        // Nobody pays for a multiple of nothing.
        if (OfflineEarned <= 0) return type == OfflineEarningGettingType.Usual;
        switch (type)
        {
            case OfflineEarningGettingType.Usual:
                Credit(1);
                return true;
            case OfflineEarningGettingType.Ads:
                return Reference?.offLineEarningAdsPrice.Pay(payer, watched =>
                {
                    Credit(watched ? 2 : 0);
                    callback?.Invoke(watched);
                }) ?? false;
            case OfflineEarningGettingType.Gems when Reference?.offLineEarningGemsPrice.Pay(payer) == true:
                Credit(3);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Adds slots up to the design's limit, or takes empty ones away, the last first. Units stay on the board.</summary>
    public void IncrementSlots(long delta)
    {
        var most = Reference?.maxSlots ?? 0;
        for (; delta > 0 && Items.Count < most; delta--) Add(UsualSlot);
        foreach (var slot in All.Reverse().Where(slot => slot.IsFree).Take((int)Math.Clamp(-delta, 0, Items.Count)).ToArray()) Remove(slot);
        Send();
    }

    /// <summary>Adds places at sea up to the design's limit, or takes some away.</summary>
    public void IncrementSpawns(long delta)
    {
        Spawns = Math.Min(Spawns + delta, Reference?.maxSpawns ?? long.MaxValue);
        CheckSlots();
        Send();
    }

    /// <summary>Merges all over the board, two by two, until no two equal units are left.</summary>
    public void MergeAll()
    {
        foreach (var slot in All.ToArray())
        {
            while (!slot.Held && slot.DataUnit is { } unit && Equal(slot, unit.Level) is { } other && unit.NextUnit is { } next)
            {
                other.SetUnit("", UnitAction.Removed);
                slot.SetUnit(next.ReferenceId, UnitAction.Merged);
            }
        }
    }

    public override void Load(JsonMap? document)
    {
        _playedUntil = World.Current.Time.UnscaledNow;
        base.Load(document);
    }

    public override void Init()
    {
        base.Init();
        if (Items.Count <= SmallBoard)
            while (Items.Count < Reference?.defaultSlots && Add(UsualSlot) != null) { }
        FreeLostUnits();
        // A damaged file must not ask for a million lanes.
        Spawns = Spawns <= 0 ? FirstSpawns : Math.Min(Spawns, Reference?.maxSpawns ?? FirstSpawns);
        CheckSlots();
    }

    /// <summary>
    /// Units at rest earn only while the game is closed: their stamps move on with the time of play, and what they earned
    /// before it stays theirs. A unit at sea is paid for its whole way when it arrives.
    /// </summary>
    protected internal override void BeforeSave()
    {
        var now = ExtensionMethods.CurrentTime();
        var frames = World.Current.Time.UnscaledNow;
        var played = frames - _playedUntil;
        _playedUntil = frames;
        foreach (var slot in Units.Where(slot => slot.State == UnitState.Normal && slot.LastEarnedTS != 0))
        {
            slot.LastEarnedTS = Math.Min(now, slot.LastEarnedTS + played);
            Changed = true;
        }
    }

    /// <summary>A unit that the design no longer has would fill its place for ever, unseen.</summary>
    private void FreeLostUnits()
    {
        if (ExtensionsBase.GetRefs<ReferenceCollection>(ReferenceType.Units) is not { Items.Count: > 0 } table) return;
        foreach (var slot in Units.Where(slot => !table.ItemsDict.ContainsKey(slot.UnitId)).ToArray())
        {
            Log.Warning($"'{slot.UnitId}' is no longer in the tables: its place is free again");
            slot.SetUnit("", UnitAction.Removed);
        }
    }

    private DataSlot? Equal(DataSlot slot, long level) =>
        Units.FirstOrDefault(other => other != slot && !other.Held && other.DataUnit?.Level == level);

    /// <summary>Brings back the units that the track has no place for.</summary>
    private void CheckSlots()
    {
        foreach (var slot in Units.Where(slot => slot.State == UnitState.Busy).Skip((int)Math.Max(0, Spawns)).ToArray())
            slot.SetState(UnitState.Normal);
    }

    private void Credit(double factor)
    {
        if (factor == 0 || OfflineEarned == 0) return;
        var earned = OfflineEarned * factor;
        OfflineEarned = 0;
        OfflineSeconds = 0;
        Send();
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")?.Increment(earned);
    }
}
