namespace Varnok.ZANTHE;

/// <summary>The design tables of the block toy.</summary>
public class ReferencesContainerZanthe : ReferencesContainerBase
{
    public ReferenceBlocks? blocks;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type == ReferenceType.Blocks ? blocks : base.GetTable(type);
}
