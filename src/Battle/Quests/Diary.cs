namespace Varnok.QUESTS;

/// <summary>The ids of the quests that the player knows, follows and has done. No game uses it.</summary>
public class Diary
{
    public List<int> Available { get; } = [];
    public List<int> Current { get; } = [];
    public List<int> Completed { get; } = [];

    /// <summary>Follows a quest, or no more.</summary>
    public void Switch(int id)
    {
        if (!Available.Contains(id)) Available.Add(id);
        if (!Current.Remove(id)) Current.Add(id);
    }

    public void Complete(int id)
    {
        Available.Remove(id);
        Current.Remove(id);
        Completed.Add(id);
    }
}
