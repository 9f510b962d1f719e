namespace Varnok;

/// <summary>Whether a list shows player records or design rows.</summary>
public enum CollectionType
{
    None = 0,
    Datas = 1,
    Refs = 2,
}
