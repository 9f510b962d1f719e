using System.Collections;

namespace Varnok;

/// <summary>The loading screen of the merge game: tells the player, who comes back, what the ships have earned meanwhile.</summary>
public class WindowLoadingScreen : COMMON.WindowLoadingScreen
{
    public RateUsHelperSarvanes rateUsHelper = new();

    /// <summary>Goes on to the game, and tells what was earned unless something else comes first.</summary>
    public override void ToNext()
    {
        base.ToNext();
        if (!TimeAway.Settle() || UI?.CurrentPage != startPage) return;
        Pages.Queue(now: false, Page.OfflineEarning);
        Coroutines?.StartStaticCoroutine(new object(), ShowEarnings());
    }

    /// <summary>The windows of the game are made in the next frame. The earnings come first, and the question for a rating follows them.</summary>
    private IEnumerator ShowEarnings()
    {
        yield return null;
        EventsQueue?.SendFromQueue();
        if (Payer is { } payer) rateUsHelper.Init(payer);
    }
}
