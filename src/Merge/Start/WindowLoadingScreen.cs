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
        EventsQueue?.AddToQueue(StaticType.UI, Message.RequestPage, false, Page.OfflineEarning);
        Coroutines?.StartStaticCoroutine(new object(), ShowEarnings());
    }

    /// <summary>
    /// The windows of the game are made in the next frame. The earnings come first; whatever else greets the player waits
    /// behind them.
    /// </summary>
    private IEnumerator ShowEarnings()
    {
        yield return null;
        if (Payer is { } payer) rateUsHelper.Init(payer);
        EventsQueue?.SendFromQueue();
    }
}
