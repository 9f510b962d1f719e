namespace Varnok.CASUAL;

/// <summary>A short way to the hub's pages for the windows of the small games.</summary>
internal static class Pages
{
    /// <summary>Opens a page; a second one says where closing leads, and whatever follows goes to the page's windows.</summary>
    public static void Open(Page page, params object?[] others) => ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, [page, .. others]);
}
