using System.Diagnostics;

namespace Varnok.Engine;

/// <summary>Runs a world in its window until the player or the game closes it.</summary>
public sealed class WindowLoop
{
    /// <summary>While the game loads, a picture this often is enough to follow it.</summary>
    private static readonly TimeSpan LoadingPicture = TimeSpan.FromSeconds(0.05);

    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private readonly World _world;
    private readonly RaylibWindow _window;
    private readonly DesktopWindow _desktop = new();
    private readonly RaylibInput _input;
    private TimeSpan _last;
    private DateTime _lastDate = DateTime.UtcNow;
    private bool _focused = true;

    public WindowLoop(World world, RaylibWindow window)
    {
        _world = world;
        _window = window;
        _input = new RaylibInput(world.Input, _desktop);
        world.Window = _desktop;
        world.Audio.Output = RaylibAudio.Open();
        world.Stage.IsDraft = GraphicsCard.IsSoftware;
    }

    /// <summary>Shows a picture as the window's icon.</summary>
    public Sprite? Icon
    {
        set
        {
            if (value != null) WindowIcon.Set(value);
        }
    }

    /// <summary>Returns when the window is closed and the game has ended. The stop token closes it from outside.</summary>
    public void Run(CancellationToken stop)
    {
        while (!_window.ShouldClose && !_desktop.IsClosed && !stop.IsCancellationRequested) Step();
        _world.Quit();
    }

    /// <summary>Runs and shows one frame. While the game loads, frames that nobody sees follow it.</summary>
    public void Step()
    {
        _input.Feed();
        WatchFocus();
        if (!_focused && !_desktop.RunsInBackground)
        {
            DesktopWindow.Rest();
            return;
        }

        _desktop.KeepCursor();
        _window.BeginFrame();
        _world.Step(Passed());
        _window.EndFrame();
        for (var shown = _clock.Elapsed; _world.IsLoading && _clock.Elapsed - shown < LoadingPicture;) _world.Step(Passed(), draws: false);
    }

    /// <summary>Seconds since the last call.</summary>
    private double Passed()
    {
        var now = _clock.Elapsed;
        var date = DateTime.UtcNow;
        var passed = (now - _last).TotalSeconds;
        // The stopwatch stands still while the machine sleeps; the date does not.
        var away = (date - _lastDate).TotalSeconds;
        if (away >= GameTime.SleepSeconds) passed = Math.Max(passed, away);
        (_last, _lastDate) = (now, date);
        return passed;
    }

    private void WatchFocus()
    {
        if (_window.IsFocused == _focused) return;
        _focused = !_focused;
        // What is let go of while another window has the keyboard is never heard here.
        if (!_focused) _world.Input.ReleaseAll();
        _world.SetFocus(_focused);
    }
}
