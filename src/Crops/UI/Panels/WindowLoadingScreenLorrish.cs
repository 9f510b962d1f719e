using System.Collections;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Waits for the player's records, opens the garden and then the page with which the season wants to begin.</summary>
public class WindowLoadingScreenLorrish : COMMON.WindowLoadingScreen
{
    public Image? progressBar;

    [ContentKey("text")]
    public string localized = "caption_loading";

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.SetStartPage) startPage = parameters.Get<Page>();
    }

    public override void LoadingProgress(float progress)
    {
        progressBar?.FillAmount = progress;
        percentText?.Value = $"{localized.Translate()}{(int)(progress * 100)}%";
    }

    protected override void OpenStartPage()
    {
        Pages.Open(Page.Base);
        if (startPage != Page.Base) Coroutines?.StartStaticCoroutine(this, Follow(startPage));
    }

    /// <summary>The garden's windows are made first.</summary>
    private static IEnumerator Follow(Page page)
    {
        yield return null;
        yield return new WaitSeconds(0.1f);
        Pages.Open(page);
    }
}
