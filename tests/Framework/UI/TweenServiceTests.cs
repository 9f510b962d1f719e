/*
 * Checks the tween service on a headless host, whose Run moves the time by the given seconds.
 * Tweens and sequences are made through ITweenAnimation and play as the host runs, without a call
 * to start them. The tests compare the box or the values halfway and at the end with what the
 * durations give, and count completions in _ends.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class TweenServiceTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly ITweenAnimation _tweens;
    private readonly Transform _box;
    private int _ends;

    public TweenServiceTests()
    {
        _tweens = new SceneObject("Tweens").AddComponent<TweenServiceAPI>();
        _box = new SceneObject("Box").Transform;
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void SequencePlaysItsPartsAndPausesAndCanBePlayedAgain()
    {
        var sequence = _tweens.CreateSequence("wave", true);
        _tweens.SetTarget(sequence, _box);
        _tweens.AppendInterval(sequence, 0.5f);
        var away = _tweens.MoveLocalX(_box, 10, 1);
        _tweens.Append(sequence, away);
        var more = _tweens.MoveLocalX(_box, 5, 0.5f);
        // Relative means that 5 is added to where the first move ends: 10 + 5 = 15.
        _tweens.SetRelative(more, true);
        _tweens.Append(sequence, more);
        _tweens.OnComplete(sequence, () => _ends++);
        // 0.5 s of pause, 1 s for the first move and 0.5 s for the second.
        Assert.Equal(2, _tweens.GetDuration(sequence), 4);

        _host.Run(1);
        // The pause took 0.5 s, so the move to 10 is half done and X is near 5.
        Assert.InRange(_box.LocalPosition.X, 4.5f, 5.5f);
        _host.Run(1.1);
        Assert.Equal((1, 15f), (_ends, _box.LocalPosition.X));

        // The box goes back to its start, so after 1 s it is near 5 again and not beyond 15. Kill
        // then stops the sequence without completing it, and _ends stays at 1.
        _tweens.Restart(sequence);
        _host.Run(1);
        Assert.InRange(_box.LocalPosition.X, 4.5f, 5.5f);
        _tweens.Kill(sequence);
        _host.Run(2);
        Assert.Equal(1, _ends);
    }

    [Fact]
    public void ListedTweensRepeatUntilTheirObjectIsGone()
    {
        var up = _tweens.ScaleY(_box, 2, 0.1f);
        _tweens.OnComplete(up, () => _ends++);
        // A sequence made from a list starts over by itself. At 0.1 s a round, 1 s gives about ten
        // completions, and the range allows for the length of a step.
        _tweens.CreateSequence([up]);
        _host.Run(1);
        Assert.InRange(_ends, 9, 10);
        Assert.Equal((1f, 1f), (_box.LocalScale.X, _box.LocalScale.Z));
        // With its object gone the tween stops quietly; otherwise this second would add about ten
        // more completions.
        _box.Object.Destroy();
        _host.Run(1);
        Assert.InRange(_ends, 9, 10);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void ValuesOfManyKindsReachTheirEnd()
    {
        var (number, text, colour, turn) = (3L, "old", Color.Black, Quaternion.Identity);
        _tweens.To(() => (int)number, value => number = value, 9, 0.2f);
        _tweens.To(() => text, value => text = value, "brand new", 0.2f);
        _tweens.To(() => colour, value => colour = value, Color.White, 0.2f);
        _tweens.To(() => turn, value => turn = value, new Vector3(0, 0, 90), 0.2f);
        _host.Run(0.1);
        // Halfway from 3 to 9 is 6, give or take a step.
        Assert.InRange(number, 5, 7);
        _host.Run(0.2);
        Assert.Equal((9, "brand new", Color.White, 90f), (number, text, colour, MathF.Round(Angles.ToEuler(turn).Z)));
        // A type that the service cannot blend is refused when the tween is made, not while it
        // plays.
        Assert.Throws<NotSupportedException>(() => _tweens.To(() => this, _ => { }, this, 1));
    }

    /// <summary>
    /// Fast takes the short way to 270, which is 90 degrees backwards from 360, so halfway is 315.
    /// The other two modes turn the full 270 forwards and pass 135.
    /// </summary>
    [Theory]
    [InlineData(RotateMode.Fast, 315)]
    [InlineData(RotateMode.FastBeyond360, 135)]
    [InlineData(RotateMode.LocalAxisAdd, 135)]
    public void RotationTakesItsWay(RotateMode mode, float halfway)
    {
        _tweens.RotateLocal(_box, new Vector3(0, 0, 270), 1, mode);
        _host.Run(0.5);
        Assert.InRange(_box.LocalEuler.Z, halfway - 6, halfway + 6);
        _host.Run(0.6);
        Assert.Equal(270, _box.LocalEuler.Z, 1);
    }
}
