namespace Varnok.LORRISH;

/// <summary>The clock that turns time into gold.</summary>
public partial class DataSlotLorrish
{
    private double _currentIntervalStart;
    [Saved]
    private bool _notAutomatedIntervalCompleted;
    [Saved("timeWarp")]
    private double _additionalProfits;
    private double _incomeReady;

    public event Action? OnIncomeIncreased;

    /// <summary>From here on intervals are counted.</summary>
    public double LastCollectedTS { get; set; }

    /// <summary>The gold that waits. It is worth twice as much while the sun shines.</summary>
    public double IncomeReady => (_incomeReady + _additionalProfits) * (Lorrish.IsBonusSunActive ? 2 : 1);

    /// <summary>How much of the running interval has passed, from 0 to 1.</summary>
    [NotSaved]
    public double IncomeProgressPercent { get; private set; }

    public double IncomeInterval => Reference!.incomeInterval * _incomeIntervalMod * Lorrish.Plants.IncomeIntervalGlobalMod;

    /// <summary>What one plant of a crop without levels gives here in an interval.</summary>
    public double SeedValue => Reference!.incomeValue * Lorrish.Plants.IncomeProfitGlobalMod;

    public double IncomeValue => IsFilled
        ? SeedValue * DataPlant!.ProfitsLevelBonus * _profitsModSeedsCount * _profitsModBonuses * SeedsCount
        : 0;

    /// <summary>Only an automated plot earns by itself.</summary>
    public double IncomePerSecond => Automation ? IncomeValue / IncomeInterval : 0;

    public double GetIncomeForCustomIntervalsNumber(double count) => IncomeValue * count;

    public double GetIncomeSince(double timeStamp) => IncomePerSecond * Math.Max(0, ExtensionMethods.CurrentTime() - timeStamp);

    public double GetReadyIncome() => GetIncomeSince(LastCollectedTS);

    /// <summary>Counts the intervals since the last harvest. Whoever shows a planted plot calls it in every frame.</summary>
    public void UpdateIncome()
    {
        var now = ExtensionMethods.CurrentTime();
        // A clock that was set back owes nothing.
        LastCollectedTS = Math.Min(LastCollectedTS, now);
        var interval = IncomeInterval;
        var elapsed = now - LastCollectedTS;
        var count = Math.Floor(elapsed / interval);
        _currentIntervalStart = LastCollectedTS + (interval * count);
        if (count >= 1 && !Automation)
        {
            IncomeProgressPercent = 0;
            _notAutomatedIntervalCompleted = true;
            count = 1;
        }
        else
        {
            IncomeProgressPercent = Math.Clamp((elapsed - (interval * count)) / interval, 0, 1);
            if (Automation && _notAutomatedIntervalCompleted) count++;
        }

        var previous = _incomeReady;
        _incomeReady = IncomeValue * count;
        if (_incomeReady > previous) OnIncomeIncreased?.Invoke();
    }

    /// <summary>Takes the gold that waits. An automated plot keeps the interval that is running.</summary>
    public double CollectReadyIncome()
    {
        var total = IncomeReady;
        _notAutomatedIntervalCompleted = false;
        _additionalProfits = 0;
        _incomeReady = 0;
        Lorrish.AddGold(total);
        SaveCollectedTS(!Automation);
        return total;
    }

    /// <summary>Starts the clock afresh, or at the beginning of the running interval.</summary>
    public void SaveCollectedTS(bool update)
    {
        if (update || _currentIntervalStart < 1) _currentIntervalStart = ExtensionMethods.CurrentTime();
        LastCollectedTS = _currentIntervalStart;
        Send();
    }

    /// <summary>An interval that waits already stays counted.</summary>
    public void SetAutomation(bool on)
    {
        if (on == Automation) return;
        Automation = on;
        SaveCollectedTS(_notAutomatedIntervalCompleted);
    }

    /// <summary>Adds gold that waits with the rest; -1 doubles what waits.</summary>
    public void AddAdditionalProfit(double value)
    {
        if (value == -1) value = _additionalProfits + _incomeReady;
        _additionalProfits += value;
        if (value != 0) OnIncomeIncreased?.Invoke();
        Send();
    }

    /// <summary>The sun has come or gone.</summary>
    private void OnSun()
    {
        if (IncomeReady > 0) OnIncomeIncreased?.Invoke();
    }

    private void ClearIncome()
    {
        _additionalProfits = _incomeReady = _currentIntervalStart = LastCollectedTS = IncomeProgressPercent = 0;
        _notAutomatedIntervalCompleted = false;
    }
}
