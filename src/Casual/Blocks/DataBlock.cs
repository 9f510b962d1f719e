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
    /// <summary>The player has never been here.</summary>
    public bool IsNew { get; set; } = true;

    /// <summary>The chosen kind, else the first one.</summary>
    public ReferenceBlock? Current => ((Items.Find(static record => record is DataBlock { Used: true }) ?? Items.FirstOrDefault()) as DataBlock)?.Reference;

    /// <summary>Takes another kind in hand.</summary>
    public void Choose(DataBlock kind)
    {
        if (kind.Used) return;
        kind.SetUse(true);
        foreach (var other in All)
            if (other != kind && other.Used) other.SetUse(false);
    }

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

    public override void Extract(JsonMap document)
    {
        IsNew = false;
        base.Extract(document);
    }

    private DataBlock? Find(string prefab) => All.FirstOrDefault(kind => kind.Reference?.prefab == prefab);
}
