namespace Varnok;

/// <summary>How far the player has come with each tutorial.</summary>
public class DataTutorials : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Tutorials;

    public override Data? Create(JsonMap dictionary) => new DataTutorial(dictionary);

    public override Data? Create(IReference row) => row is ReferenceTutorial tutorial ? new DataTutorial(NextId(), tutorial) : null;

    /// <summary>Whether the player is still in a tutorial; games without it have none.</summary>
    public static bool IsRunning(string id) =>
        ExtensionsBase.GetDatas<DataTutorials>(ReferenceType.Tutorials)?.Dictionary.GetValueOrDefault(id) is DataTutorial { IsCompleted: false };
}
