namespace Varnok;

/// <summary>Things of which the player picks one.</summary>
public class DataSelectableObjects : DataCollection
{
    public DataSelectableObjects() { }

    /// <summary>For games that keep such things in a table of their own.</summary>
    public DataSelectableObjects(ReferenceCollection? reference) : base(reference) { }

    public override ReferenceType ReferenceType => ReferenceType.Selectable;

    /// <summary>The picked one, if any. Picking one drops the one before.</summary>
    public DataSelectableObject? Current
    {
        get => Items.Find(record => record is DataSelectableObject { IsCurrent: true }) as DataSelectableObject;
        set
        {
            foreach (var record in Items.ToArray()) (record as DataSelectableObject)?.SetCurrent(record == value);
            Send();
        }
    }

    public DataSelectableObject? Random => Items.RandomElement() as DataSelectableObject;

    /// <summary>A random one that is not excluded; nothing when all are.</summary>
    public DataSelectableObject? GetRandom(List<DataSelectableObject> excluded) =>
        Items.FindAll(record => !excluded.Contains(record)).RandomElement() as DataSelectableObject;

    public override Data? Create(JsonMap dictionary) => new DataSelectableObject(dictionary);

    public override Data? Create(IReference row) => row is ReferenceSelectableObject thing ? new DataSelectableObject(NextId(), thing) : null;
}
