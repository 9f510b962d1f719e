namespace Varnok.Engine;

/// <summary>The clock of the game: frames count at most a tenth of a second, so nothing overshoots after a hitch.</summary>
public sealed class GameTime
{
    public const float LongestFrame = 0.1f;
    public const double SleepSeconds = 60;

    /// <summary>Factor on the frame duration: 0 stands still, 8 runs eight times as fast.</summary>
    public float Scale { get; set; } = 1f;

    /// <summary>Scaled duration of this frame in seconds.</summary>
    public float Delta { get; private set; }

    /// <summary>Duration of this frame without the scale.</summary>
    public float UnscaledDelta { get; private set; }

    /// <summary>The frame for what the interface shows: its windows open and its buttons spring also while the game stands still.</summary>
    public float InterfaceDelta => Scale > 0 ? Delta : UnscaledDelta;

    /// <summary>Scaled seconds since the start.</summary>
    public double Now { get; private set; }

    public double UnscaledNow { get; private set; }

    /// <summary>Seconds since the start as the interface counts them.</summary>
    public double InterfaceNow { get; private set; }

    public long Frame { get; private set; }

    /// <summary>Within a physics step the frame lasts as long as the step. Returns what <see cref="EndStep"/> puts back.</summary>
    internal float BeginStep(float seconds)
    {
        var frame = Delta;
        Delta = seconds;
        return frame;
    }

    internal void EndStep(float frame) => Delta = frame;

    internal void Advance(double seconds)
    {
        UnscaledDelta = (float)Math.Clamp(seconds, 0, LongestFrame);
        Delta = UnscaledDelta * Scale;
        UnscaledNow += UnscaledDelta;
        Now += Delta;
        InterfaceNow += InterfaceDelta;
        Frame++;
    }
}
