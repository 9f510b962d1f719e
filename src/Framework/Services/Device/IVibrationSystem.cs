namespace Varnok;

/// <summary>Short pulses of the device, if the player wants them.</summary>
public interface IVibrationSystem
{
    void Vibrate(long milliseconds);

    /// <summary>A sequence of pauses and pulses, in place of one that still runs.</summary>
    void Vibrate(List<VibroPattern>? patterns);
}
