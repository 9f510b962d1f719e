namespace Varnok;

/// <summary>Opens a page.</summary>
public class UIButtonSetPage : UIButtonBase
{
    public Page page;

    /// <summary>Where the opened window leads when it closes; if none is given, the window decides.</summary>
    public Page returningPage;

    public Page Page
    {
        get => page;
        set => page = value;
    }

    public override void OnTweenComplete()
    {
        base.OnTweenComplete();
        if (returningPage == Page.None) Pages.Open(page);
        else Pages.Open(page, returningPage);
    }
}
