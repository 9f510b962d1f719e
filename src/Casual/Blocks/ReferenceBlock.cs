namespace Varnok.ZANTHE;

/// <summary>A kind of block.</summary>
public class ReferenceBlock : Reference
{
    /// <summary>The kind with which a new player begins.</summary>
    public bool isDefault;

    public bool IsDefault => isDefault;
}

public class ReferenceBlocks() : ReferenceTable<ReferenceBlock>(ReferenceType.Blocks);
