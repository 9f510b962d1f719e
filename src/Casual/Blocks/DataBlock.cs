namespace Varnok.ZANTHE;

/// <summary>Whether the player builds with a kind of block.</summary>
public class DataBlock : Data
{
    public DataBlock(JsonMap? dictionary) => Deserealize(dictionary);

    public DataBlock(string id, ReferenceBlock row) : base(id, row) => Used = row.isDefault;

    public bool Used { get; private set; }

    public override ReferenceBlock? Reference => base.Reference as ReferenceBlock;

    public void SetUse(bool value)
    {
        Used = value;
        Send();
    }
}

public class DataBlocks : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Blocks;

    /// <summary>The chosen kind, else the first one.</summary>
    public ReferenceBlock? Current => ((Items.Find(static record => record is DataBlock { Used: true }) ?? Items.FirstOrDefault()) as DataBlock)?.Reference;

    public override Data? Create(JsonMap dictionary) => new DataBlock(dictionary);

    public override Data? Create(IReference row) => row is ReferenceBlock block ? new DataBlock(NextId(), block) : null;
}
