namespace Varnok;

/// <summary>How far a quest has come.</summary>
public enum QuestState
{
    Started = 0,
    Completed = 1,
    Collected = 2,
}
