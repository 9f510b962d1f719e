namespace Varnok;

/// <summary>How far the player has come with each tutorial.</summary>
public class DataTutorials : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Tutorials;

    public override Data? Create(JsonMap dictionary) => new DataTutorial(dictionary);

    public override Data? Create(IReference row) => row is ReferenceTutorial tutorial ? new DataTutorial(NextId(), tutorial) : null;
}
