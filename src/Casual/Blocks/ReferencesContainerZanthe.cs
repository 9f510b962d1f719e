namespace Varnok.ZANTHE;

/// <summary>The design tables of the block toy.</summary>
public class ReferencesContainerZanthe : ReferencesContainerBase
{
    public ReferenceBlocks? blocks;
}
