namespace Varnok.DIRKON;

/// <summary>Whether the player has a ball, and plays with it.</summary>
public class DataUnitDirkon : Data<ReferenceUnitDirkon>
{
    public bool IsCurrent { get; private set; }

    public bool IsOwn { get; private set; }

    /// <summary>Tells nobody: the collection does when all its records are right.</summary>
    public void SetCurrent(bool value) => IsCurrent = value;

    public void SetOwn() => IsOwn = true;

    protected override void OnCreated() => IsCurrent = IsOwn = Reference!.isDefault;
}

public class DataUnitsDirkon() : DataCollection<DataUnitDirkon>(ReferenceType.Units)
{
    /// <summary>The ball that the player plays with.</summary>
    public DataUnitDirkon? Current
    {
        get => Items.Find(static record => record is DataUnitDirkon { IsCurrent: true }) as DataUnitDirkon;
        set
        {
            foreach (var record in Items) (record as DataUnitDirkon)?.SetCurrent(record == value);
            Send();
        }
    }

    /// <summary>The ball that comes next; nothing when the player has all.</summary>
    public DataUnitDirkon? Next => All.Where(static ball => !ball.IsOwn).MinBy(static ball => ball.Reference?.stars);

    /// <summary>Gives the next ball if the player has stars enough for it.</summary>
    public DataUnitDirkon? Unlock(long stars)
    {
        if (Next is not { Reference: { } row } ball || stars < row.stars) return null;
        ball.SetOwn();
        Send();
        return ball;
    }
}
