namespace Varnok;

/// <summary>The part of the device that vibrates.</summary>
public interface IVibrator
{
    void Vibrate(long milliseconds);

    /// <summary>Pauses and pulses by turns, in milliseconds, again from an index on; below 0 once.</summary>
    void Vibrate(long[] pattern, int repeat);
}
