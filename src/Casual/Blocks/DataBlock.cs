namespace Varnok.ZANTHE;

/// <summary>Whether the player builds with a kind of block.</summary>
public class DataBlock : Data<ReferenceBlock>
{
    public bool Used { get; private set; }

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
}
