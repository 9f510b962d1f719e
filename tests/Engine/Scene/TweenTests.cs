/*
 * Checks the tweens of a world by moving its clock by hand and reading what they wrote. Most tests
 * animate the one field _value through the helper To, advance time with Step in frames of a tenth
 * of a second, and compare the value and the log _calls with what that many frames must give.
 * Durations are chosen as whole numbers of frames, so a changed frame length upsets the expected
 * numbers.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Content;
using Xunit;

namespace Varnok.Tests.Scene;

public sealed class TweenTests : IDisposable
{
    private readonly ContentFixture _content = new();
    private readonly List<string> _calls = [];
    private float _value;

    private World World => _content.World;

    public void Dispose() => _content.Dispose();

    /// <summary>
    /// Only hands over a getter and a setter for _value; the start value isn't read here but on the
    /// tween's first step.
    /// </summary>
    private ValueTween<float> To(float end, float seconds) => World.Tweens.To(() => _value, v => _value = v, end, seconds);

    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++) World.Step(0.1);
    }

    [Fact]
    public void StartsFromTheValueOfItsFirstStepAndWaitsInEveryRound()
    {
        var tween = To(20, 0.2f);
        tween.Delay = 0.1f;
        tween.Loops = 2;
        tween.Completed = () => _calls.Add("round");
        // Set after the tween was made: had the start been read at creation, it would be 0 and the
        // halfway value 10, not 15.
        _value = 10;
        Step(1);
        Assert.Equal(10, _value);
        Step(1);
        Assert.Equal(15, _value, 3);
        Step(1);
        Assert.Equal(20, _value, 3);
        // The second round waits again for one frame and then stands halfway from 10 to 20. Its
        // end comes on frame 6, so the last of the seven frames is to spare.
        Step(2);
        Assert.Equal(15, _value, 3);
        Step(2);
        Assert.Equal(20, _value, 3);
        Assert.True(tween.IsDone);
        Assert.Equal(["round", "round"], _calls);
    }

    [Fact]
    public void SequencePlaysItsPartsInTurnAndAgain()
    {
        var up = To(10, 0.2f);
        var down = To(0, 0.1f);
        up.Completed = () => _calls.Add("up");
        down.Completed = () => _calls.Add("down");
        var sequence = World.Tweens.Sequence(up).AppendPause(0.1f).Append(down);
        sequence.Loops = 2;
        sequence.Completed = () => _calls.Add("all");
        // Duration counts the rounds: 0.2 + 0.1 + 0.1 is 0.4, and twice that is 0.8, the eight
        // frames stepped below.
        Assert.Equal(0.8f, sequence.Duration, 3);
        var seen = new List<float>();
        for (var i = 0; i < 8; i++)
        {
            Step(1);
            seen.Add(MathF.Round(_value));
        }

        Assert.Equal([5, 10, 10, 0, 5, 10, 10, 0], seen);
        Assert.Equal(["up", "down", "all", "up", "down", "all"], _calls);
    }

    [Fact]
    public void PingPongComesBackAndAGoneObjectEndsTheTweenSilently()
    {
        var item = new SceneObject("item");
        var pulse = World.Tweens.Scale(item.Transform, new Vector3(2), 0.2f);
        pulse.PingPong = true;
        pulse.Loops = -1;
        pulse.Completed = () => _calls.Add("round");
        Step(2);
        Assert.Equal(2, item.Transform.LocalScale.X, 3);
        // A round is there and back, so Completed is heard once after four frames, not at the
        // turning point.
        Step(2);
        Assert.Equal(1, item.Transform.LocalScale.X, 3);
        item.Destroy();
        Step(10);
        Assert.True(pulse.IsDone);
        Assert.Equal(["round"], _calls);
    }

    [Fact]
    public void CompleteGoesToTheEndAndCallsKillDoesNeither()
    {
        var completed = To(5, 1);
        completed.Completed = () => _calls.Add("completed");
        completed.Complete();
        Assert.Equal(5, _value);
        var killed = To(9, 1);
        killed.Completed = () => _calls.Add("killed");
        killed.Kill();
        // 1.1 seconds, longer than either tween would have run, so a killed one that still moved
        // would show.
        Step(11);
        Assert.Equal(5, _value);
        Assert.Equal(["completed"], _calls);
    }

    [Fact]
    public void EveryEaseRunsFromStartToEndWithoutAJump()
    {
        foreach (var ease in Enum.GetValues<Easing>())
        {
            // Starting from 0 also holds the first sample, At(0), to within 0.05 of 0.
            var last = 0f;
            for (var i = 0; i <= 1000; i++)
            {
                var now = ease.At(i / 1000f);
                Assert.True(MathF.Abs(now - last) < 0.05f, $"{ease} jumps from {last} to {now} at {i / 1000f}");
                last = now;
            }

            Assert.Equal(1, last);
        }
    }

    [Fact]
    public void RunningTweensAllocateNothing()
    {
        var tween = To(1, 0.3f);
        tween.Loops = -1;
        tween.PingPong = true;
        World.Tweens.Sequence(To(1, 0.3f), To(0, 0.3f)).Loops = -1;
        // Two seconds to warm up, so that what is allocated once is done before measuring. Both
        // windows are long enough for several turns and restarts, which must be free too.
        for (var i = 0; i < 200; i++) World.Step(0.01);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 200; i++) World.Step(0.01);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
