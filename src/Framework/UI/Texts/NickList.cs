namespace Varnok;

/// <summary>Names for players that the game makes up.</summary>
public sealed class NickList
{
    public List<string> items = [];
}
