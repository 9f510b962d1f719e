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

    /// <summary>In an older file a ball that everybody has may still be locked.</summary>
    public override void Initialization()
    {
        base.Initialization();
        foreach (var ball in All)
            if (ball.Reference is { isDefault: true }) ball.SetOwn();
    }
}
