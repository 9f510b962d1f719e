namespace Varnok;

/// <summary>Things of which the player picks one.</summary>
public abstract class DataSelectableObjects<TRecord>(ReferenceType type) : DataCollection<TRecord>(type) where TRecord : DataSelectableObject
{
    /// <summary>The picked one, if any. Picking one drops the one before.</summary>
    public TRecord? Current
    {
        get => Items.Find(static record => record is DataSelectableObject { IsCurrent: true }) as TRecord;
        set
        {
            foreach (var record in All.ToArray()) record.SetCurrent(record == value);
            Send();
        }
    }

    public TRecord? Random => Items.RandomElement() as TRecord;

    /// <summary>A random one that is not excluded; nothing when all are.</summary>
    public TRecord? GetRandom(List<TRecord> excluded) => All.Except(excluded).ToList().RandomElement();
}

/// <summary>Such things in a game without a class of its own for them.</summary>
public class DataSelectableObjects() : DataSelectableObjects<DataSelectableObject>(ReferenceType.Selectable);
