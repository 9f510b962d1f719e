using System.Collections;

namespace Varnok;

/// <summary>The loading screen of the merge game: tells the player, who comes back, what the ships have earned meanwhile.</summary>
public class WindowLoadingScreen : COMMON.WindowLoadingScreen
{
    public RateUsHelperSarvanes rateUsHelper = new();

    /// <summary>Goes on to the game. What was earned is worked out once for each start, because that uses up the time.</summary>
    public override void ToNext()
    {
        base.ToNext();
        if (UI?.CurrentPage != startPage || DataTutorial is not { IsCompleted: true }) return;

        // Less than one piece of gold is kept for the next time.
        if (GetDatas<DataSlots>(ReferenceType.Slots)?.GetOfflineEarningValue() < 1) return;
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
