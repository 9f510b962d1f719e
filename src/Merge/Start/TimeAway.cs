using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Works out what the ships have earned while nobody played. It has to be done after every such time: a ship at sea would
/// be paid in full for all of it. While the machine sleeps, that time passes in the running game.
/// </summary>
public class TimeAway : VelmoreBase
{
    /// <summary>Seconds by which the clock may run ahead of the game in one frame.</summary>
    private const double Jump = 60;

    private double _clock = double.MaxValue;

    /// <summary>Uses up the time away. True if there is something to show; less than one piece of gold is kept for the next time.</summary>
    public static bool Settle() =>
        GetDatas<DataSlots>(ReferenceType.Slots)?.GetOfflineEarningValue() >= 1 && !DataTutorials.IsRunning("tutorials.main");

    protected override void OnStart()
    {
        World.Woke += OnWoke;
        WhenDestroyed(() => World.Woke -= OnWoke);
    }

    /// <summary>A clock that is set forward in play brings no more than the same time away. It is told at the next start.</summary>
    protected override void OnFrame()
    {
        var now = ExtensionMethods.CurrentTime();
        if (now - _clock > Jump) Settle();
        _clock = now;
    }

    private static void OnWoke(double seconds)
    {
        // The clock of records still stands where the machine fell asleep.
        ExtensionsBase.CurrentTime(force: true);

        // A window that tells it already, or will, counts on.
        if (!Settle() || UI?.CurrentPage == Page.OfflineEarning) return;
        EventsQueue?.RemoveFromQueue(Page.OfflineEarning);
        Pages.Queue(now: MainPage.IsOpen, Page.OfflineEarning);
    }
}
