namespace Varnok;

/// <summary>The way to open a page.</summary>
public static class Pages
{
    /// <summary>Opens a page; a second one says where closing leads, and whatever follows goes to the page's windows.</summary>
    public static void Open(Page page, params object?[] others) => ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, [page, .. others]);

    /// <summary>
    /// Opens a page when its turn comes, so that pop-ups follow one another: at the end of this frame if <paramref name="now"/>
    /// is set, otherwise when the next window closes.
    /// </summary>
    public static void Queue(bool now, Page page, params object?[] others) =>
        VelmoreBase.EventsQueue?.AddToQueue(StaticType.UI, Message.RequestPage, now, [page, .. others]);
}
