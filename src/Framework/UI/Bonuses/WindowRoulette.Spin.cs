using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The way of the wheel from the payment to the prize.</summary>
public partial class WindowRoulette
{
    /// <summary>The wheel stops once the prize is less than this away from the top, in degrees.</summary>
    private const float Reached = 10;

    /// <summary>The last brake is so many times stronger than the first.</summary>
    private const float LastBrake = 5;

    /// <summary>Seconds in which the wheel swings back to the middle of the prize.</summary>
    private const float SwingTime = 0.3f;

    // Degrees per second: what the wheel speeds up to, and what it brakes to before the prize is drawn.
    public float rotationSpeed = 30;
    public float slowRotationSpeed = 50;

    // Degrees per second, gained and lost in a second.
    public float acceleration = 10;
    public float slow = 100;

    /// <summary>The least and the most seconds for which the wheel turns at full speed.</summary>
    public Clamper timer = new(1, 1, 2);

    private Routine? _spin;
    private IPrice? _drawn;

    private bool IsSpinning => _spin != null;

    /// <summary>Gives what was paid for, when the game ends before the wheel stops.</summary>
    private void FinishAtOnce()
    {
        if (_spin == null) return;
        StopRoutine(_spin);
        _spin = null;
        Grant(_drawn ?? _dataRoulette?.GetReward());
        Profile?.SaveImmediate();
    }

    /// <summary>An advertisement may end when the window is gone or the wheel turns already: its prize comes without a spin.</summary>
    private void Spin()
    {
        if (IsSpinning || !IsActive) Grant(_dataRoulette?.GetReward());
        else _spin = StartRoutine(SpinRoutine());
    }

    private static void Grant(IPrice? reward)
    {
        if (reward != null && Payer is { } payer) reward.Pay(payer);
    }

    private IEnumerator SpinRoutine()
    {
        var wheel = rewardsRoot ?? Rect;
        var start = wheel.LocalEuler;
        var angle = start.Z;
        var speed = 0f;
        var time = World.Random.Range(timer.min, timer.max);

        void Turn()
        {
            angle += speed * World.Time.Delta;
            wheel.LocalEuler = start with { Z = angle };
        }

        do
        {
            yield return null;
            speed += acceleration * World.Time.Delta;
            Turn();
        }
        while (speed < rotationSpeed);

        while (time > 0)
        {
            yield return null;
            time -= World.Time.Delta;
            Turn();
        }

        while (speed > slowRotationSpeed)
        {
            yield return null;
            speed -= slow * World.Time.Delta;
            Turn();
        }

        _drawn = _dataRoulette?.GetReward();
        var target = _drawn == null ? null : _rewards.GetValueOrDefault(_drawn);
        while (target != null && Angles.ToEuler(target.Rotation).Z > Reached)
        {
            yield return null;
            Turn();
        }

        while (speed > 0)
        {
            yield return null;
            speed = MathF.Max(speed - (LastBrake * slow * World.Time.Delta), 0);
            Turn();
        }

        if (target != null) yield return SwingTo(wheel, start, -Angles.ToEuler(Quaternion.Inverse(wheel.Rotation) * target.Rotation).Z);
        var reward = _drawn;
        _drawn = null;
        _spin = null;
        Grant(reward);
        Pages.Open(Page.CongratulationRoulette, Page.Roulette, reward);
    }

    /// <summary>Turns the wheel the short way until the prize points straight up.</summary>
    private IEnumerator SwingTo(RectTransform wheel, Vector3 start, float end)
    {
        var from = wheel.LocalEuler.Z;
        var way = MathF.IEEERemainder(end - from, 360);
        for (var time = 0f; time < SwingTime; time += World.Time.Delta)
        {
            var share = time / SwingTime;
            wheel.LocalEuler = start with { Z = from + (way * share * (2 - share)) };
            yield return null;
        }

        wheel.LocalEuler = start with { Z = end };
    }
}
