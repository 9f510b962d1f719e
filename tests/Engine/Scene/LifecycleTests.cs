/*
 * Pins down when a world calls the hooks of its components, how routines wait and end, how time is
 * counted and how rectangles are laid out. The world advances only when a test calls Step, so
 * frames are exact and no real time enters. Probe components write their hook calls into the
 * shared list _calls, and Taken hands over what was written and empties it. A list compared
 * through Taken therefore covers just the stretch since the last call of it.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Scene;

public sealed class LifecycleTests : IDisposable
{
    private readonly World _world = new(new FixedDevice());
    private readonly List<string> _calls = [];

    public void Dispose() => _world.Close();

    [Fact]
    public void ObjectsMadeTogetherAreAllCreatedBeforeOneStarts()
    {
        var root = SceneObject.Build(_world, "root", rect: false);
        Add(root, "a");
        Add(new SceneObject("child", root), "b");
        Assert.Empty(_calls);

        // Until this call no hook runs, so the whole tree is in place first. Create and enable
        // then run component by component, parent before child, while the starts wait for the next
        // frame and all precede its frame hooks.
        root.FinishBuilding(null);
        Assert.Equal(["a create", "a enable", "b create", "b enable"], Taken());

        _world.Step(0.02);
        Assert.Equal(["a start", "b start", "a frame", "b frame"], Taken());
    }

    [Fact]
    public void HookRunsOnlyWhileActiveAndStartRunsOnce()
    {
        var item = new SceneObject("item");
        item.SetActive(false);
        Add(item, "a");
        _world.Step(0.02);
        // An object that is inactive when its component is added gets not even the create hook;
        // that is made up for on first activation.
        Assert.Empty(_calls);

        item.SetActive(true);
        _world.Step(0.02);
        item.SetActive(false);
        _world.Step(0.02);
        item.SetActive(true);
        _world.Step(0.02);
        // The second activation brings enable alone: create and start are not repeated, and the
        // step spent hidden leaves no frame entry.
        Assert.Equal(["a create", "a enable", "a start", "a frame", "a disable", "a enable", "a frame"], Taken());
    }

    [Fact]
    public void WhatAStartHookMakesStartsInTheSameFrameAndWhatAFrameHookMakesInTheNext()
    {
        var first = Add(new SceneObject("first"), "a");
        first.Started = () => Add(new SceneObject("second"), "b");
        _world.Step(0.02);
        Assert.Equal(["a create", "a enable", "a start", "b create", "b enable", "b start", "a frame", "b frame"], Taken());

        first.Framed = () =>
        {
            // Frame hooks run on every step, so this one removes itself to make just one third
            // object.
            first.Framed = null;
            Add(new SceneObject("third"), "c");
        };
        _world.Step(0.02);
        // Taken also empties the list, so index 0 below is the first call of the next step: starts
        // come ahead of frame hooks.
        Assert.DoesNotContain("c start", Taken());
        _world.Step(0.02);
        Assert.Equal("c start", _calls[0]);
    }

    [Fact]
    public void DestroyedObjectLeavesLookupsAtOnceAndRunsOnUntilTheFrameEnds()
    {
        var parent = new SceneObject("parent");
        var item = new SceneObject("item", parent);
        var probe = Add(item, "a");
        _world.Step(0.02);
        Taken();
        probe.Framed = () =>
        {
            // Destroy takes the object out of Find and Exists immediately but leaves its Parent
            // readable; the disable and destroy hooks run only after this hook has returned. An
            // assertion failing in here would be logged as a fault rather than thrown, yet the
            // missing last entry would then fail the comparison below.
            item.Destroy();
            Assert.Null(parent.Find("item"));
            Assert.Null(_world.Find<Probe>());
            Assert.False(probe.Exists());
            _calls.Add("goes on below " + item.Parent!.Name);
        };
        _world.Step(0.02);
        Assert.Equal(["a frame", "goes on below parent", "a disable", "a destroy"], Taken());
    }

    [Fact]
    public void FaultInOneHookIsLoggedAndTheFrameGoesOn()
    {
        var errors = new List<LogLine>();
        void Hear(LogLine line) => errors.Add(line);
        // Written is static and would keep this handler beyond the test, so it is taken off again
        // after the step.
        Log.Written += Hear;
        // This object is added first, so "b frame" shows that the frame went on after the
        // exception.
        Add(new SceneObject("bad"), "a").Framed = () => throw new InvalidOperationException("broken");
        Add(new SceneObject("good"), "b");
        _world.Step(0.02);
        Log.Written -= Hear;
        Assert.Contains("b frame", _calls);
        Assert.Contains("bad: broken", Assert.Single(errors).Text);
    }

    [Fact]
    public void RoutineRunsItsFirstStepAtOnceAndWaitsForWhatItYields()
    {
        var probe = Add(new SceneObject("item"), "a");
        IEnumerator Inner()
        {
            _calls.Add("inner");
            yield return null;
        }

        IEnumerator Steps()
        {
            _calls.Add("first");
            yield return null;
            _calls.Add("next frame");
            yield return new WaitSeconds(0.05f);
            _calls.Add("after seconds");
            yield return probe.StartRoutine(Inner());
            yield return EndOfFrame.Wait;
            _calls.Add("end of frame");
        }

        Taken();
        var routine = probe.StartRoutine(Steps());
        Assert.Equal(["first"], Taken());
        // One entry for each 0.02 step. The 0.05 wait is over after three more frames, at 0.06,
        // hence two empty ones. Inner's first step runs within StartRoutine, in the same frame as
        // the entry before it. The fifth frame is empty while Inner gets past its yield, and the
        // last entry comes in the sixth.
        string[] expected = ["next frame", "", "", "after seconds,inner", "", "end of frame"];
        foreach (var calls in expected)
        {
            _world.Step(0.02);
            // The space in "a " matters: it drops the probe's own entries but keeps "after
            // seconds".
            Assert.Equal(calls, string.Join(",", Taken().Where(c => !c.StartsWith("a "))));
        }

        Assert.True(routine.IsDone);
    }

    [Theory]
    [InlineData("hide")]
    [InlineData("hide while switched off")]
    [InlineData("destroy")]
    [InlineData("stop")]
    public void RoutineEndsWithItsOwner(string how)
    {
        var probe = Add(new SceneObject("item"), "a");
        IEnumerator Steps()
        {
            // The loop never finishes by itself, so the finally block runs only when the
            // enumerator is disposed; "ended" thus shows that every way of stopping disposes it.
            try
            {
                while (true) yield return null;
            }
            finally
            {
                _calls.Add("ended");
            }
        }

        var routine = probe.StartRoutine(Steps());
        _world.Step(0.02);
        // Switching the component off does not stop the routine, as the check below shows; hiding
        // the object does, even in that state.
        probe.Enabled = how != "hide while switched off";
        _world.Step(0.02);
        Assert.False(routine.IsDone);
        if (how.StartsWith("hide")) probe.Object.SetActive(false);
        else if (how == "destroy") probe.Object.Destroy();
        else probe.StopRoutine(routine);
        _world.Step(0.02);
        Assert.True(routine.IsDone);
        Assert.Contains("ended", _calls);
    }

    [Fact]
    public void AHitchCountsAsATenthOfASecondAndASleepIsTold()
    {
        double slept = 0;
        _world.Woke += seconds => slept = seconds;
        // Both steps move the clock by only 0.1, which gives the 0.2 at the end. Five seconds
        // raise no Woke, while 3600 raise it with the full length.
        _world.Step(5);
        Assert.Equal(0, slept);
        _world.Step(3600);
        Assert.Equal(3600, slept);
        Assert.Equal(0.2, _world.Time.Now, 6);
    }

    [Fact]
    public void RectangleFollowsAnchorsAndKeepsItsPlaceUnderANewParent()
    {
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Rect.Pivot = Vector2.Zero;
        canvas.Rect.SizeDelta = new Vector2(800, 600);
        canvas.Transform.LocalScale = new Vector3(2, 2, 1);
        var panel = new SceneObject("panel", canvas, rect: true);
        // 800 less 100 on both sides leaves 600, and 600 less 50 twice leaves 500. The panel's
        // upper right is then (700, 550), doubled by the canvas scale to (1400, 1100).
        panel.Rect.Stretch(left: 100, bottom: 50, right: 100, top: 50);
        var corner = new SceneObject("corner", panel, rect: true);
        corner.Rect.AnchorMin = corner.Rect.AnchorMax = corner.Rect.Pivot = Vector2.One;
        Assert.Equal(new Vector2(600, 500), panel.Rect.Size);
        Assert.Equal(new Vector3(1400, 1100, 0), corner.Transform.Position);

        // The stretched panel widens by the same 100, which moves the corner by 200 in world
        // units.
        canvas.Rect.SizeDelta = new Vector2(900, 600);
        Assert.Equal(new Vector3(1600, 1100, 0), corner.Transform.Position);

        corner.SetParent(canvas);
        Assert.Equal(new Vector3(1600, 1100, 0), corner.Transform.Position);
        // With its pivot at the upper right, the rectangle reaches left and down from (1600,
        // 1100), so 1500 is inside and 1300 too far left.
        Assert.True(corner.Rect.Contains(new Vector2(1500, 1000)));
        Assert.False(corner.Rect.Contains(new Vector2(1300, 1000)));
    }

    /// <summary>
    /// The set-up has to run before OnCreate; otherwise the create entry would lack its name and go
    /// to the probe's own list.
    /// </summary>
    private Probe Add(SceneObject item, string name) => item.AddComponent<Probe>(p =>
    {
        p.Name = name;
        p.Calls = _calls;
    });

    private List<string> Taken()
    {
        var taken = _calls.ToList();
        _calls.Clear();
        return taken;
    }

    /// <summary>
    /// Writes its entry before calling the delegate, so what a test does inside a hook is recorded
    /// after the hook itself.
    /// </summary>
    private sealed class Probe : Component
    {
        public string Name = "";
        public List<string> Calls = [];
        public Action? Started;
        public Action? Framed;

        protected override void OnCreate() => Calls.Add(Name + " create");
        protected override void OnEnable() => Calls.Add(Name + " enable");

        protected override void OnStart()
        {
            Calls.Add(Name + " start");
            Started?.Invoke();
        }

        protected override void OnFrame()
        {
            Calls.Add(Name + " frame");
            Framed?.Invoke();
        }

        protected override void OnDisable() => Calls.Add(Name + " disable");
        protected override void OnDestroy() => Calls.Add(Name + " destroy");
    }

    /// <summary>
    /// A constant clock and the invariant culture keep runs alike on any machine; the world's time
    /// comes from the seconds given to Step.
    /// </summary>
    private sealed class FixedDevice : IDevice
    {
        public DateTime UtcNow => DateTime.UnixEpoch;
        public DateTime LocalNow => DateTime.UnixEpoch;
        public CultureInfo Culture => CultureInfo.InvariantCulture;
        public string DataFolder => "";
        public string ContentFolder => "";
        public void OpenAddress(string address) { }
    }
}
