using System.Numerics;

namespace Varnok.ZANTHE;

/// <summary>Whether the player builds with a kind of block, and where its blocks stand.</summary>
public class DataBlock : Data<ReferenceBlock>
{
    public bool Used { get; private set; }

    public List<Vector3> Cells { get; private set; } = [];

    public void SetUse(bool value)
    {
        Used = value;
        Send();
    }

    protected override void OnCreated() => Used = Reference!.isDefault;
}

public class DataBlocks() : DataCollection<DataBlock>(ReferenceType.Blocks)
{
    /// <summary>The chosen kind, else the first one.</summary>
    public ReferenceBlock? Current => ((Items.Find(static record => record is DataBlock { Used: true }) ?? Items.FirstOrDefault()) as DataBlock)?.Reference;

    /// <summary>A block was put down.</summary>
    public void Put(string prefab, Vector3 cell)
    {
        if (Find(prefab) is not { } kind) return;
        kind.Cells.Add(cell);
        kind.Send();
    }

    /// <summary>A block was taken away.</summary>
    public void Take(string prefab, Vector3 cell)
    {
        if (Find(prefab) is { } kind && kind.Cells.Remove(cell)) kind.Send();
    }

    private DataBlock? Find(string prefab) => All.FirstOrDefault(kind => kind.Reference?.prefab == prefab);
}
