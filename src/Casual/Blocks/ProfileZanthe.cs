namespace Varnok.ZANTHE;

/// <summary>The player of the block toy, who remembers the chosen kind.</summary>
public class ProfileZanthe : ProfileBase
{
    private readonly DataBlocks _blocks = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("blocks", _blocks)];
}
