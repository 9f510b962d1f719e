using Varnok.Engine;

namespace Varnok;

/// <summary>Counts the player's kills in a level and gives him a rank for it that lasts as long as the level.</summary>
public class BattleRankSystem : StaticBehaviour
{
    /// <summary>The kills that lead from each rank to the next.</summary>
    public int[] levels = [];

    private int _currentLevel;
    private int _currentFrags;

    public override StaticType StaticType => StaticType.BattleRankSystem;

    /// <summary>The kills that lead from the first rank to the next one.</summary>
    public int Summ => levels.Take(_currentLevel + 1).Sum();

    /// <summary>The kills that the present rank takes; 0 for the last one.</summary>
    public int GetData() => _currentLevel < levels.Length ? levels[_currentLevel] : 0;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.LevelLoaded) (_currentLevel, _currentFrags) = (0, 0);
        else if (message == Message.StatisticUpdate && parameters.Get<StatisticParameter>() == StatisticParameter.Frags) Count();
    }

    protected override void OnStart()
    {
        Listen(StaticType.SceneManager);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    private void Count()
    {
        if (_currentLevel >= levels.Length) return;
        _currentFrags++;
        Event(Message.FragUp, _currentFrags - levels.Take(_currentLevel).Sum());
        if (_currentFrags < Summ) return;
        _currentLevel++;
        Event(Message.RankUp, _currentLevel, GetData());
    }
}
