using System.Collections;

namespace Varnok;

/// <summary>The loading screen of the merge game: tells the player, who comes back, what the ships have earned meanwhile.</summary>
public class WindowLoadingScreen : COMMON.WindowLoadingScreen
{
    private const float TimeToPlay = 90;

    public RateUsHelperSarvanes rateUsHelper = new();

    /// <summary>Goes on to the game, and tells what was earned unless something else comes first.</summary>
    public override void ToNext()
    {
        base.ToNext();
        if (!TimeAway.Settle() || UI?.CurrentPage != startPage) return;
        Pages.Queue(now: false, Page.OfflineEarning);
        Coroutines?.StartStaticCoroutine(new object(), ShowEarnings());
    }

    /// <summary>
    /// The windows of the game are made in the next frame. The earnings come first. Who comes back wants to play, so the
    /// question for a rating waits until he has done that for a while and holds nothing.
    /// </summary>
    private IEnumerator ShowEarnings()
    {
        var world = World;
        yield return null;
        EventsQueue?.SendFromQueue();
        for (var played = 0f; played < TimeToPlay || !MainPage.IsOpen || world.Input.PointerHeld(0); played += MainPage.IsOpen ? world.Time.Delta : 0) yield return null;
        if (Payer is { } payer) rateUsHelper.Init(payer);
    }
}
