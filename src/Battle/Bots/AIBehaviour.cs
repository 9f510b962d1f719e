namespace Varnok;

/// <summary>What a bot does in one mood: its actions, the lowest priority first.</summary>
public class AIBehaviour(AIStatus status)
{
    private readonly SortedList<int, AIActionBase> _actions = [];

    public AIActionBase? PriorityAction => _actions.Count > 0 ? _actions.Values[0] : null;

    /// <summary>Files the action under the first free priority from its own on.</summary>
    public void AddAction(AIActionBase action)
    {
        while (_actions.ContainsKey(action.priority)) action.priority++;
        _actions.Add(action.priority, action);
    }

    public void RemoveAction(AIActionBase action)
    {
        if (_actions.GetValueOrDefault(action.priority) == action) _actions.Remove(action.priority);
    }

    public void ClearActions() => _actions.Clear();

    public override string ToString() => $"{{Behavior for {status}, Actions: {_actions.Count}}}";
}
