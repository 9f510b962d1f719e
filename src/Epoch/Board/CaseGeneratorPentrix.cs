using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Brings eggs. Each epoch has its own clock: when its time is up, eggs come onto the board by themselves, or wait until
/// the player takes them. The clocks go on while the game is closed.
/// </summary>
public class CaseGeneratorPentrix : StaticBehaviour, ICaseGenerator
{
    /// <summary>Who has to wait longer than this many seconds is reminded,</summary>
    private const float ReminderFrom = 1800;

    /// <summary>so many minutes after the egg is there.</summary>
    private const int ReminderDelay = 12;

    private const float BoostedShare = 0.5f;

    /// <summary>No eggs come by themselves before the main tutorial is beyond this step.</summary>
    public int minTutorialStep = 6;

    private DataTutorial? _dataTutorial;
    private DataEpochsPentrix? _dataEpochs;
    private DataUnitsPentrix? _dataUnits;
    private (DataEpochPentrix Epoch, bool Enabled)? _timerState;

    public override StaticType StaticType => StaticType.CaseGenerator;

    public override string Description
    {
        get => $"[StaticPattern] {Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>Hears every frame how long the next egg of the present epoch takes, and how many wait.</summary>
    public Action<Clamper, Clamper>? OnTimer { get; set; }

    /// <summary>Hears whether that time runs.</summary>
    public Action<bool>? OnEnableTimer { get; set; }

    /// <summary>False while the boost runs that brings eggs sooner.</summary>
    private bool IsUsual => Payer is not { } payer || _dataEpochs?.Reference?.requirementTimeBoostAction.Check(payer) != false;

    private bool IsTaught => _dataTutorial == null || _dataTutorial.Step > minTutorialStep;

    /// <summary>Lets a waiting egg of the present epoch hatch at once.</summary>
    public void Generate()
    {
        if (_dataEpochs?.Current is { } epoch) Generate(epoch, UnitState.Normal);
    }

    public bool Generate(DataEpochPentrix epoch, UnitState state) =>
        epoch.Available && epoch.Generate(state, IsUsual ? UnitAction.Generated : UnitAction.GeneratedSpeed);

    public bool Generate(long epochNumber, UnitState state) =>
        _dataEpochs?.GetEpochByNumber(epochNumber) is { } epoch && Generate(epoch, state);

    /// <summary>Nobody orders boxes in this game.</summary>
    public void AddToQueue(int kind) { }

    /// <summary>Seconds from one egg to the next.</summary>
    public float GetMax(DataEpochPentrix epoch) =>
        GetTimer(epoch).max * (epoch.Reference is { autoSpawn: true } && !IsUsual ? BoostedShare : 1);

    public Clamper GetTimer(DataEpochPentrix epoch) => epoch.UnitGenerationTimer;

    /// <summary>One more egg, which hatches where eggs do so by themselves.</summary>
    public void Spawn(DataEpochPentrix epoch)
    {
        epoch.IncrementUnit(1);
        if (epoch.Reference is { autoSpawn: true }) Generate(epoch, UnitState.None);
    }

    public void SetTimerEnabled(DataEpochPentrix epoch, bool enabled)
    {
        if (_timerState == (epoch, enabled)) return;
        // Who begins to listen later must hear it too.
        _timerState = OnEnableTimer == null ? null : (epoch, enabled);
        OnEnableTimer?.Invoke(enabled);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded && _dataEpochs == null) Init();
    }

    protected override void OnStart() => Listen(StaticType.ProfileCommon);

    private void Init()
    {
        _dataTutorial = GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main");
        _dataEpochs = GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);
        _dataUnits = GetDatas<DataUnitsPentrix>(ReferenceType.Units);
        foreach (var epoch in _dataEpochs?.All ?? []) StartRoutine(Run(epoch));
        Log.Info("Case generator inited!", this);
    }

    private IEnumerator Run(DataEpochPentrix epoch)
    {
        while (true)
        {
            while (epoch.DataPermanentBonusAmount is not { IsBought: true }) yield return null;
            if (_dataUnits?.GetUnitByLevel(1) is { OwnNumber: 0 } && epoch.UnitGenerationAmount.current < 1)
            {
                epoch.IncrementUnit(1);
                yield return null;
            }

            var timer = NewPeriod(epoch);
            Remind(epoch, timer.current);
            while (timer.current > 0)
            {
                if (!IsTaught)
                {
                    epoch.Restart();
                    if (epoch.IsCurrent) SetTimerEnabled(epoch, false);
                }
                else if (epoch.UnitGenerationAmount is { max: > 0 } count && (count.current == 0 || epoch.Reference!.autoSpawn))
                {
                    if (epoch.IsCurrent) SetTimerEnabled(epoch, true);
                    // A better bonus or a boost counts for the egg that is on its way.
                    timer.max = GetMax(epoch);
                    if (Due(epoch, timer) is >= 1 and var due)
                    {
                        for (var left = Lay(epoch, due); left > 0 && Generate(epoch, UnitState.None); left--) yield return null;
                        timer = NewPeriod(epoch);
                    }

                    // The period ends above, where it is counted exactly: rounding must not end it here.
                    timer.current = MathF.Max(timer.max - (float)Waited(epoch), float.Epsilon);
                }
                else if (epoch.IsCurrent)
                {
                    SetTimerEnabled(epoch, false);
                }

                if (epoch.IsCurrent) OnTimer?.Invoke(timer, epoch.UnitGenerationAmount);
                yield return null;
            }

            if (Waited(epoch) > timer.max) Spawn(epoch);
            yield return null;
        }
    }

    private Clamper NewPeriod(DataEpochPentrix epoch) => new(GetMax(epoch));

    /// <summary>How many periods have passed since the last egg.</summary>
    private static long Due(DataEpochPentrix epoch, Clamper timer) => (long)(Waited(epoch) / timer.max);

    /// <summary>A clock that was set back stops no egg: the time begins afresh.</summary>
    private static double Waited(DataEpochPentrix epoch)
    {
        var waited = ExtensionMethods.CurrentTime() - epoch.LastGenerationTime;
        if (waited < 0) epoch.Restart();
        return Math.Max(0, waited);
    }

    /// <summary>Adds the eggs that are due, as many as there is room for. Gives how many hatch by themselves.</summary>
    private static long Lay(DataEpochPentrix epoch, long due)
    {
        var isAuto = epoch.Reference!.autoSpawn;
        var eggs = Math.Min(isAuto ? due : (long)epoch.UnitGenerationAmount.max, epoch.DataSlots.Free);
        epoch.IncrementUnit(eggs);
        return isAuto ? eggs : 0;
    }

    private static void Remind(DataEpochPentrix epoch, float seconds)
    {
        if (seconds <= ReminderFrom) return;
        var id = $"notifications.egg.epoch.{epoch.Epoch}";
        ExtensionsBase.Instance<INotifications>(StaticType.NotificationsQuarnel)?.Shedule(id, id + ".title", id + ".text", (int)(seconds / 60) + ReminderDelay);
    }
}
