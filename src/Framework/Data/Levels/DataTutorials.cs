namespace Varnok;

/// <summary>How far the player has come with each tutorial.</summary>
public class DataTutorials() : DataCollection<DataTutorial>(ReferenceType.Tutorials)
{
    /// <summary>Whether the player is still in a tutorial; games without it have none.</summary>
    public static bool IsRunning(string id) =>
        ExtensionsBase.GetDatas<DataTutorials>(ReferenceType.Tutorials)?.Dictionary.GetValueOrDefault(id) is DataTutorial { IsCompleted: false };
}
