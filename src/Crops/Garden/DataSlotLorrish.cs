using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>
/// A plot: what grows on it, how many seeds, and the gold that waits. One interval's gold waits to be collected; an
/// automated plot goes on counting.
/// </summary>
public partial class DataSlotLorrish : Data<ReferenceSlotLorrish>
{
    private int _lastIntervalMod = -1;
    private int _lastProfitMod = -1;
    [Saved]
    private double _incomeIntervalMod = 1;
    [Saved("incomeValueMod")]
    private int _profitsModSeedsCount = 1;

    /// <summary>Grows past every whole number in the long run.</summary>
    private double _profitsModBonuses = 1;

    private DataPlant? _dataPlant;

    public event Action? OnStateChange;
    public event Action? OnLocalIntervalModChanged;
    public event Action? OnLocalProfitsModChanged;
    public event Action? OnLocalBonusesModChanged;
    public event Action? OnPlantAdded;
    public event Action? OnSeedsAdded;
    public event Action? OnClear;

    public static ReferencePlants RefPlants => (ReferencePlants)Lorrish.Plants.Reference!;

    public static DataLorrish Lorrish => DataLorrish.Current;

    /// <summary>The crop that grows here; empty without one.</summary>
    public string PlantId { get; set; } = "";

    /// <summary>A crop that the game no longer knows leaves the plot empty.</summary>
    public DataPlant? DataPlant => PlantId.Length == 0
        ? null
        : _dataPlant?.ReferenceId == PlantId ? _dataPlant : _dataPlant = Lorrish.Plants.Plants.FirstOrDefault(plant => plant.ReferenceId == PlantId);

    public ReferencePlant? RefPlant => DataPlant?.Reference;

    public bool IsFilled => DataPlant != null;

    public long SeedsCount { get; private set; }

    public bool Automation { get; private set; }

    [NotSaved]
    public SlotState State
    {
        get;
        set
        {
            field = value;
            OnStateChange?.Invoke();
        }
    } = SlotState.Disabled;

    public override long PriceDependenceValue => Math.Max(0, SeedsCount - 1);

    public ReferencePriceResource CurrentPrice => SeedsCount == 0 ? Reference!.startPrice : Reference!.price;

    public double AddSeedsPrice(IPayer payer, long count) => CurrentPrice.GetAmount(payer, count);

    /// <summary>How many of the wanted seeds can be paid together.</summary>
    public long AffordableSeeds(IPayer payer, long wanted)
    {
        long least = 0;
        while (least < wanted)
        {
            var middle = (least + wanted + 1) / 2;
            if (AddSeedsPrice(payer, middle) <= Lorrish.Gold.Value) least = middle;
            else wanted = middle - 1;
        }

        return least;
    }

    /// <summary>Plants a crop with its first seed, if that can be paid.</summary>
    public bool SetPlant(string plantId, IPayer payer)
    {
        if (IsFilled || !CurrentPrice.Check(payer)) return false;
        PlantId = plantId;
        AddSeeds(1, payer, false);
        Lorrish.Resource("resources.cropsTotal").Increment(1);
        State = SlotState.Normal;
        SaveCollectedTS(true);
        OnPlantAdded?.Invoke();
        VelmoreBase.Analytics?.SendEvent("plants", new()
        {
            ["category"] = "plants",
            ["slot"] = Reference!.group,
            ["plantID"] = PlantId,
            ["harvests"] = Lorrish.Resource("resources.market").Value,
        });
        return true;
    }

    /// <summary>Sows more seeds; <paramref name="direct"/> ones are a present.</summary>
    public bool AddSeeds(long count, IPayer payer, bool direct)
    {
        if (!direct && !CurrentPrice.Pay(payer, null, count)) return false;
        Lorrish.Resource("resources.seedsPlantedTotal").Increment(count);
        SeedsCount += count;
        UpdateIncomeIntervalMod(false);
        UpdateProfitsModSeedsCount(false);
        Send();
        OnSeedsAdded?.Invoke();
        return true;
    }

    /// <summary>From a number of seeds on, each threshold halves the interval.</summary>
    public void UpdateIncomeIntervalMod(bool silent)
    {
        if (Reached(RefPlants.plantCountIntervalsMods, ref _lastIntervalMod, out var count) && !silent) OnLocalIntervalModChanged?.Invoke();
        _incomeIntervalMod = Math.Pow(0.5, count);
    }

    /// <summary>From a number of seeds on, each threshold doubles the gold.</summary>
    public void UpdateProfitsModSeedsCount(bool silent)
    {
        if (Reached(RefPlants.plantCountProfitMods, ref _lastProfitMod, out var count) && !silent) OnLocalProfitsModChanged?.Invoke();
        _profitsModSeedsCount = 1 << count;
    }

    public void UpdateProfitsModBonuses()
    {
        var before = _profitsModBonuses;
        _profitsModBonuses = IsFilled ? Factor(Reference!.profitsBonusID) * Factor(Reference.profitsSeedsBonusID) : 1;
        if (_profitsModBonuses != before) OnLocalBonusesModChanged?.Invoke();

        static double Factor(string id) =>
            id.Length > 0 && Lorrish.Bonuses.Dictionary.GetValueOrDefault(id) is { } bonus ? Math.Truncate(bonus.GetBonus(SettingName.Earning)) + 1 : 1;
    }

    /// <summary>The thresholds below and above the present number of seeds; zeros when all are reached.</summary>
    public (int Previous, int Next) GetClosestModCount()
    {
        var previous = 0;
        foreach (var threshold in RefPlants.AllThresholds)
        {
            if (threshold > SeedsCount) return (previous, threshold);
            previous = threshold;
        }

        return (0, 0);
    }

    public void ChangeMode(GardenMode mode)
    {
        if (!IsFilled || mode == GardenMode.None) return;
        State = mode == GardenMode.AddPlants ? SlotState.PlantOff : SlotState.Normal;
    }

    /// <summary>The state that follows from the gold. An empty plot takes no crop while the sun shines.</summary>
    public void ToggleProperState(IPayer payer, long count)
    {
        var gold = Lorrish.Gold.Value;
        if (!IsFilled) State = !Lorrish.IsBonusSunActive && gold >= AddSeedsPrice(payer, 1) ? SlotState.Enabled : SlotState.Disabled;
        else if (State == SlotState.Normal) State = SlotState.Normal;
        else State = gold >= AddSeedsPrice(payer, count) ? SlotState.PlantOn : SlotState.PlantOff;
    }

    /// <summary>The season is over: bare earth.</summary>
    public void Clear()
    {
        ClearIncome();
        SeedsCount = 0;
        PlantId = "";
        _dataPlant = null;
        Automation = false;
        _incomeIntervalMod = 1;
        _profitsModSeedsCount = 1;
        _lastIntervalMod = _lastProfitMod = -1;
        Reference!.price.discountId = "";
        State = SlotState.Disabled;
        OnClear?.Invoke();
        Send();
    }

    /// <summary>Follows the bonuses of this plot once all records are there.</summary>
    public void Bind()
    {
        var row = Reference!;
        foreach (var id in new[] { row.profitsBonusID, row.profitsSeedsBonusID })
            if (Lorrish.Bonuses.Dictionary.GetValueOrDefault(id) is { } bonus) bonus.OnChangedItem += UpdateProfitsModBonuses;
        if (Lorrish.Bonuses.Dictionary.GetValueOrDefault(row.automationBonusID) is DataBonusLorrish automation)
            automation.OnChangedItem += () => SetAutomation(automation.Grade == 1);
        UpdateProfitsModBonuses();
        Lorrish.BonusSun.OnChangedItem += OnSun;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        _currentIntervalStart = LastCollectedTS;
    }

    /// <summary>The thresholds may have changed since the plot was saved, and so may the crops.</summary>
    protected override void OnLoaded()
    {
        if (!IsFilled)
        {
            PlantId = "";
            SeedsCount = 0;
        }

        UpdateIncomeIntervalMod(true);
        UpdateProfitsModSeedsCount(true);
        if (IsFilled) State = SlotState.Normal;
    }

    /// <summary>Counts the thresholds that are reached, and tells whether one of them is new.</summary>
    private bool Reached(List<int> thresholds, ref int last, out int count)
    {
        var next = thresholds.FindIndex(threshold => threshold > SeedsCount);
        count = next < 0 ? thresholds.Count : next;
        var isNew = count - 1 > last;
        last = Math.Max(last, count - 1);
        return isNew;
    }
}
