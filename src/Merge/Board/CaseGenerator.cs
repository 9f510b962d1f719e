using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Hands out free boxes: a usual one every few seconds, golden ones when a bonus grants them. Boxes wait in line until
/// the board has an empty place.
/// </summary>
public class CaseGenerator : StaticBehaviour, ICaseGenerator
{
    private const float QueueInterval = 0.667f;
    private const int Usual = 0;
    private const int Gold = 1;

    /// <summary>More golden boxes than these wait for the next start.</summary>
    private const int LongestQueue = 1000;

    /// <summary>No boxes come by themselves before this step of the main tutorial.</summary>
    public int minTutorialStep = 6;

    /// <summary>Counts the golden boxes in the line: the player has paid for them, so they outlast the game.</summary>
    [ContentKey("row")]
    public string goldBoxesId = "resources.goldBoxes";

    private readonly List<int> _unitsQueue = [];
    private ReferenceSettingsLevelHelper? _settingsLevelHelper;
    private DataTutorial? _dataTutorial;
    private bool _inited;

    public override StaticType StaticType => StaticType.CaseGenerator;

    public override string Description
    {
        get => $"[StaticPattern] {Object.Name}";
        set => Object.Name = value;
    }

    public Action<Clamper, Clamper>? OnTimer { get; set; }

    public Action<bool>? OnEnableTimer { get; set; }

    private DataResource? GoldBoxes => GetData<DataResource>(ReferenceType.Resources, goldBoxesId);

    public void Generate() => Generate(gold: false);

    public void AddToQueue(int kind)
    {
        if (kind == Gold || (kind == Usual && _unitsQueue.Count == 0)) _unitsQueue.Add(kind);
        if (kind == Gold) GoldBoxes?.Increment(1);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded && !_inited) Init();
    }

    protected override void OnStart() => Listen(StaticType.ProfileCommon);

    private void Init()
    {
        _inited = true;
        _settingsLevelHelper = new ReferenceSettingsLevelHelper();
        _dataTutorial = GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main");
        _unitsQueue.AddRange(Enumerable.Repeat(Gold, (int)Math.Clamp(GoldBoxes?.Value ?? 0, 0, LongestQueue)));
        StartRoutine(Timer());
        StartRoutine(QueueTick());
        Log.Info("Case generator inited!", this);
    }

    private IEnumerator Timer()
    {
        while (true)
        {
            yield return new WaitSeconds(_settingsLevelHelper?.CurrentSettings?.UsualTimer ?? new ReferenceSettingsUnitLevel().UsualTimer);
            if (_dataTutorial == null || _dataTutorial.Step >= minTutorialStep) AddToQueue(Usual);
        }
    }

    private IEnumerator QueueTick()
    {
        while (true)
        {
            yield return new WaitSeconds(QueueInterval);
            if (_unitsQueue.Count == 0 || !Generate(_unitsQueue[0] == Gold)) continue;
            if (_unitsQueue[0] == Gold) GoldBoxes?.Increment(-1);
            _unitsQueue.RemoveAt(0);
        }
    }

    /// <summary>Puts a box on the board; false if it has to wait.</summary>
    private bool Generate(bool gold)
    {
        if (_settingsLevelHelper?.CurrentSettings is not { GeneratorEnabled: true } settings) return false;
        if (settings.Generate(gold) is not { } content)
        {
            Log.Error("Case is null!", this);
            return true;
        }

        if (GetDatas<DataSlots>(ReferenceType.Slots)?.GetFree() is not { } slot) return false;
        if (GetRefs<ReferenceUnits>(ReferenceType.Units)?.ItemsByLevel.GetValueOrDefault(content.Level) is not { } unit) return false;
        slot.SetUnit(unit.Id, gold ? UnitAction.GeneratedGold : UnitAction.Generated);
        return true;
    }
}
