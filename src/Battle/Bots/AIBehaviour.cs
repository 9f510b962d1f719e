namespace Varnok;

/// <summary>What a bot does in one mood: its actions, the lowest priority first.</summary>
public class AIBehaviour(AIStatus status)
{
    private readonly SortedList<int, AIActionBase> actions = [];

    public AIActionBase? PriorityAction => actions.Count > 0 ? actions.Values[0] : null;

    /// <summary>Files the action under the first free priority from its own on.</summary>
    public void AddAction(AIActionBase action)
    {
        while (actions.ContainsKey(action.priority)) action.priority++;
        actions.Add(action.priority, action);
    }

    public void RemoveAction(AIActionBase action)
    {
        if (actions.GetValueOrDefault(action.priority) == action) actions.Remove(action.priority);
    }

    public void ClearActions() => actions.Clear();

    public override string ToString() => $"{{Behavior for {status}, Actions: {actions.Count}}}";
}
