using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets a script of the command line open any page, as soon as the game has come so far.</summary>
public class PageOpener : VelmoreBase
{
    protected override void OnCreate() => World.OpenPage = Open;

    private bool Open(string name)
    {
        if (!Enum.TryParse<Page>(name, ignoreCase: true, out var page) || !Enum.IsDefined(page)) return false;
        StartRoutine(Open(page));
        return true;
    }

    private static IEnumerator Open(Page page)
    {
        while (UI is not { CurrentPage: not Page.None }) yield return null;
        if (UI.CurrentPage == page) yield break;
        if (UI.CurrentPage is Page.PrivacyPolicy or Page.LoadingScreen) Pages.Open(Page.Base);

        // The windows are made after the request for the base page, and listen from the next frame on.
        yield return null;
        yield return null;
        if (page != Page.Base) Pages.Open(page, [Page.Base, .. PageSamples.Take()]);
        else if (UI.CurrentPage != page) Pages.Open(page);
    }
}
