namespace Varnok;

/// <summary>The list that shows a quest.</summary>
public enum QuestSection
{
    DailyQuests = 0,
    Achievements = 1,
}
