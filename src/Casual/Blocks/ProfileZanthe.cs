namespace Varnok.ZANTHE;

/// <summary>The player of the block toy, who remembers the chosen kind.</summary>
public class ProfileZanthe : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("blocks", new DataBlocks())];
}
