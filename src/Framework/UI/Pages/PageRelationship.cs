/*
 * Holds a pair of pages and a flag as plain data; the page properties write straight to the public
 * fields, the flag's property only reads.
 */
namespace Varnok;

/// <summary>Where the cancel button leads from a page.</summary>
public sealed class PageRelationship
{
    public Page currentPage;
    public Page previousPage;
    public bool isBattleRelation;

    public Page CurrentPage
    {
        get => currentPage;
        set => currentPage = value;
    }

    public Page PreviousPage
    {
        get => previousPage;
        set => previousPage = value;
    }

    public bool IsBattleRelation => isBattleRelation;
}
