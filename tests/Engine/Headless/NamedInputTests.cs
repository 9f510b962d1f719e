/*
 * Presses keys through the host's Hand and compares what a Probe component reads from the named
 * buttons and axes. The probe adds one string to Seen in each frame, so the list is a log of
 * frames and its last entry is the newest one. Each Hold and Release lets a frame pass.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class NamedInputTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose()
    {
        // Makes freedom from errors a condition of each test here.
        Assert.Empty(_host.Errors);
        _host.Dispose();
    }

    [Fact]
    public void AButtonIsPressedOnceHeldAndReleasedWithTheLastOfItsKeys()
    {
        var probe = new SceneObject("probe").AddComponent<Probe>();
        probe.Read = input => $"{(input.ButtonPressed("Sprint") ? "p" : "")}{(input.ButtonHeld("Sprint") ? "h" : "")}{(input.ButtonReleased("Sprint") ? "r" : "")}";
        _host.Hand.Hold(Key.LeftShift);
        _host.Hand.Hold(Key.RightShift);
        _host.Hand.Release(Key.LeftShift);
        _host.Hand.Release(Key.RightShift);
        _host.Step();
        // One entry for each frame: the second key presses the button anew while it is held,
        // letting go of the first key changes nothing, and only the last one releases it.
        Assert.Equal(["ph", "ph", "h", "r", ""], probe.Seen);

        probe.Read = input => $"{input.ButtonPressed("Fire1")} {input.PointerHeld(0)}";
        _host.Hand.Hold(Key.MouseLeft);
        Assert.Equal("True True", probe.Seen[^1]);
    }

    [Fact]
    public void AnAxisGlidesTurnsAtOnceAndIsRawWhenAskedTo()
    {
        var probe = new SceneObject("probe").AddComponent<Probe>();
        probe.Read = input => FormattableString.Invariant($"{input.Axis("Horizontal"):0.00} {input.AxisRaw("Horizontal")}");
        // With game time halted the axis must still glide, so it can't depend on scaled time.
        _host.World.Time.Scale = 0;
        _host.Step(2);
        _host.Hand.Hold(Key.D);
        Assert.Equal("0.08 1", probe.Seen[^1]);
        _host.Step(20);
        Assert.Equal("1.00 1", probe.Seen[^1]);
        _host.World.Input.SetKey(Key.A, true);
        _host.Hand.Release(Key.D);
        // A is alone once D is released. The axis stood at 1.00 and now reads -0.08, not 0.92: on
        // a change of side it starts again from zero.
        Assert.Equal("-0.08 -1", probe.Seen[^1]);
    }

    [Fact]
    public void ALockedCursorLooksAboutAndPointsAtNothing()
    {
        var canvas = new SceneObject("canvas", rect: true);
        canvas.AddComponent<Canvas>();
        var button = new SceneObject("button", canvas, rect: true);
        button.AddComponent<Image>();
        var taps = 0;
        button.AddComponent<Pointer>(p => p.Tap += _ => taps++);
        var probe = new SceneObject("probe").AddComponent<Probe>();
        probe.Read = input => FormattableString.Invariant($"{input.Axis("Mouse_X")} {input.Axis("Mouse_Y")} {input.ButtonPressed("Fire1")}");
        _host.Step();
        _host.Hand.Tap(button);
        Assert.Equal(1, taps);

        _host.World.Window.Cursor = CursorMode.Locked;
        var at = _host.World.Input.PointerPosition;
        _host.Hand.Look(40, -20);
        // A movement of 40 and -20 reads as 2 and -1, a twentieth of it.
        Assert.Equal("2 -1 False", probe.Seen[^1]);
        Assert.Equal(at, _host.World.Input.PointerPosition);
        _host.Hand.Hold(Key.MouseLeft);
        // The movement lasts one frame only. The mouse button still counts as Fire1, though the
        // button on the canvas gets no tap.
        Assert.Equal("0 0 True", probe.Seen[^1]);
        _host.Hand.Release(Key.MouseLeft);
        Assert.Equal(1, taps);
    }

    private sealed class Probe : Component
    {
        public Func<GameInput, string> Read { get; set; } = static _ => "";
        public List<string> Seen { get; } = [];

        protected override void OnFrame() => Seen.Add(Read(World.Input));
    }
}
