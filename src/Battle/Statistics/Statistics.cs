/*
 * Gathers a match's figures as one line per parameter, driven by the messages it hears from
 * Master. The waiting phase empties the list, the game phase starts the clock, and statistic
 * updates set or raise lines. A result that is to be shown first gets its derived lines, then the
 * whole list goes on to subscribers, among them Awards, which pays by it.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Counts what the player does in a match, and works out the lines of its result.</summary>
public class Statistics : StaticBehaviour, IStatistics
{
    private readonly List<StatisticItem> _items = [];
    private double _start;

    public override StaticType StaticType => StaticType.Statistics;

    public override string Description
    {
        get => $"[Statisctics] {Object.Name}";
        set => Object.Name = value;
    }

    public List<StatisticItem> Items => _items;

    /// <summary>The whole part of a line, or what is given where there is none.</summary>
    public int GetItem(StatisticParameter parameter, int defaultValue) => Find(parameter) is { } item ? (int)item.Value : defaultValue;

    /// <summary>Sets a line, or adds to it.</summary>
    public void AddNewItem(StatisticParameter parameter, float value, bool addition)
    {
        // The search comes first, so a parameter never gets a second line.
        if (Find(parameter) is { } item) item.Value = addition ? item.Value + value : value;
        else _items.Add(new StatisticItem(parameter, value));
    }

    public void CalculateResultParameters(BattleResult result)
    {
        // Needs both lines. StatisticItem keeps the share and shows percent: 10 hits of 40 shots
        // are stored as 0.25 and read as 25. Without shots it is 0, since 0 / 0 would give NaN.
        if (Find(StatisticParameter.Shots) is { } shots && Find(StatisticParameter.Hits) is { } hits)
            AddNewItem(StatisticParameter.Accuracy, shots.Value > 0 ? hits.Value / shots.Value : 0, false);
        // Set, not added, so a second result in the same match still leaves 1 here.
        AddNewItem(StatisticParameter.Battles, 1, false);
        if (result == BattleResult.Victory) AddNewItem(StatisticParameter.Victories, 1, false);
        AddNewItem(StatisticParameter.Time, (float)(World.Time.Now - _start), false);
    }

    public void Clear() => _items.Clear();

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.GamePhase when parameters.Get<int>() == (int)GamePhase.WaitingForStart:
                Clear();
                break;
            case Message.GamePhase when parameters.Get<int>() == (int)GamePhase.Game:
                _start = World.Time.Now;
                break;
            case Message.StatisticUpdate:
                AddNewItem(parameters.Get<StatisticParameter>(), parameters.Get<float>(), parameters.Get<bool>());
                break;
            case Message.Result:
                var (show, result) = (parameters.Get<bool>(), parameters.Get<BattleResult>());
                if (show) CalculateResultParameters(result);
                // The list itself is passed on, not a copy: Awards appends its payment to it and
                // knows by the experience line that the match is paid.
                Event(Message.Result, show, result, _items, parameters.Get<ResultContext>());
                break;
        }
    }

    protected override void OnStart() => Listen(StaticType.Master);

    private StatisticItem? Find(StatisticParameter parameter) => _items.Find(item => item.Parameter == parameter);
}
