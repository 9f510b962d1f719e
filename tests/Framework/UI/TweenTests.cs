/*
 * Runs tweens inside a headless host and checks where the object ends and how often the end
 * callback fires. xUnit builds a new instance of the class for each test, so the host, the box and
 * the counter start afresh. The constructor puts the two tween components into the scene before
 * the box, and the tests then start tweens and move simulated time on with Step and Run. Disposing
 * the instance ends its host.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly SceneObject _box;
    /// <summary>
    /// Raised by the end callbacks alone, so it tells how many presses or cycles have really ended.
    /// </summary>
    private int _ends;

    public TweenTests()
    {
        new SceneObject("Tweens").AddComponent<TweenAnimation>();
        new SceneObject("Container").AddComponent<TweenContainer>();
        _box = new SceneObject("Box", null, rect: true);
    }

    private Transform Box => _box.Transform;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void DoublePressActsOnceAndComesBackToRest()
    {
        Box.LocalScale = new Vector3(1.2f);
        Box.TweenScale(() => _ends++);
        _host.Step(2);
        // A scale already below 1.2 proves that the first press is still under way when the second
        // one comes.
        Assert.True(Box.LocalScale.X < 1.2f);
        // This press falls into the running one and is dropped with its callback: the count stays
        // at 1, and the scale returns to 1.2 and not to some value in between.
        Box.TweenScale(() => _ends++);
        _host.Run(0.3);
        Assert.Equal((1, new Vector3(1.2f)), (_ends, Box.LocalScale));

        Box.TweenScale(() => _ends++);
        _host.Run(0.3);
        Assert.Equal(2, _ends);
    }

    [Fact]
    public void StoppedPressIsAtRestAndCanBeRepeated()
    {
        Box.TweenScale(() => _ends++);
        _host.Step(2);
        // Stopping puts the scale back at once, with no step of the host, and does not count as an
        // end: the total of 1 below belongs to the second press.
        Box.StopAllTweens();
        Assert.Equal(Vector3.One, Box.LocalScale);
        Box.TweenScale(() => _ends++);
        _host.Run(0.3);
        Assert.Equal((1, Vector3.One), (_ends, Box.LocalScale));
    }

    /// <summary>
    /// Cycles of 0 still give one run. Two ping-pong cycles give two calls and end at 0, so a way
    /// there and back counts as one cycle. Three cycles of 0.1 s with delays of 0.1 s take about
    /// 0.6 s, well within the second that is run.
    /// </summary>
    [Theory]
    [InlineData(TweenMode.OneWay, 3, 0.1f, 3, 10)]
    [InlineData(TweenMode.PingPong, 2, 0, 2, 0)]
    [InlineData(TweenMode.OneWay, 0, 0, 1, 10)]
    public void EveryCycleCallsBack(TweenMode mode, int cycles, float delay, int ends, float x)
    {
        Box.TweenPosition(() => _ends++, Vector3.Zero, new Vector3(10, 0, 0), 0.1f, mode, cycles, delay);
        _host.Run(1);
        Assert.Equal((ends, x), (_ends, Box.LocalPosition.X));
    }

    [Fact]
    public void EndlessTweenRunsUntilItIsStoppedAndFinishesItsWayBack()
    {
        Box.TweenScale(null, 2, 0.1f, TweenMode.PingPong, -1);
        _host.Run(2);
        while (Box.LocalScale.X < 1.9f) _host.Step();
        _host.Step(3);
        // Stopped near the far end of its way, the scale must still arrive at 1 within the next
        // half second.
        Box.StopAllTweens();
        _host.Run(0.5);
        Assert.Equal(1, Box.LocalScale.X, 5);
    }

    [Fact]
    public void TweenOfADestroyedObjectEndsSilently()
    {
        Box.TweenScale(() => _ends++);
        _box.Destroy();
        _host.Run(0.3);
        Assert.Equal(0, _ends);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WithoutServiceThePressActsAtOnce()
    {
        // This host gets neither tween component. No time passes before the count is read, so both
        // callbacks must run inside the calls themselves.
        using var bare = new HeadlessHost();
        var box = new SceneObject("Box").Transform;
        box.TweenScale(() => _ends++);
        box.TweenScale(() => _ends++);
        Assert.Equal(2, _ends);
    }

    [Fact]
    public void BehaviourRunsWhileItsObjectIsActive()
    {
        var behaviour = _box.AddComponent<TweenBehaviour>(b =>
        {
            b.tweenScale = new TweenScale { use = true, transform = Box, targetValue = new Vector3(3), time = 0.2f };
            b.OnEndTween = () => _ends++;
        });
        _host.Run(0.6);
        Assert.Equal((1, Vector3.One), (_ends, Box.LocalScale));

        // Off and on again starts the tween anew. Three steps later it is switched off halfway, so
        // the scale stays between 1 and 3 and the count does not grow.
        _box.SetActive(false);
        _box.SetActive(true);
        _host.Step(3);
        _box.SetActive(false);
        _host.Run(0.6);
        Assert.Equal(1, _ends);
        Assert.InRange(Box.LocalScale.X, 1.1f, 2.9f);

        behaviour.tweenScale!.transform = null;
        _box.SetActive(true);
        Assert.Equal(["Transform is null! Id Script is 0", "'Box' can't start tweenScale"], _host.Errors);
    }
}
