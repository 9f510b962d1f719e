using System.Diagnostics;

namespace Varnok.Engine;

/// <summary>Runs a world in its window until the player or the game closes it.</summary>
public sealed class WindowLoop
{
    private readonly World _world;
    private readonly RaylibWindow _window;
    private readonly DesktopWindow _desktop = new();
    private readonly RaylibInput _input;
    private bool _focused = true;

    public WindowLoop(World world, RaylibWindow window)
    {
        _world = world;
        _window = window;
        _input = new RaylibInput(world.Input);
        world.Window = _desktop;
        world.Audio.Output = RaylibAudio.Open();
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
        var clock = Stopwatch.StartNew();
        var last = clock.Elapsed.TotalSeconds;
        var lastDate = DateTime.UtcNow;
        while (!_window.ShouldClose && !_desktop.IsClosed && !stop.IsCancellationRequested)
        {
            _input.Feed();
            WatchFocus();
            if (!_focused && !_desktop.RunsInBackground)
            {
                DesktopWindow.Rest();
                continue;
            }

            var now = clock.Elapsed.TotalSeconds;
            var date = DateTime.UtcNow;
            var passed = now - last;
            // The stopwatch stands still while the machine sleeps; the date does not.
            var away = (date - lastDate).TotalSeconds;
            if (away >= GameTime.SleepSeconds) passed = Math.Max(passed, away);
            last = now;
            lastDate = date;

            _desktop.KeepCursor();
            _window.BeginFrame();
            _world.Step(passed);
            _window.EndFrame();
        }

        _world.Quit();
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
