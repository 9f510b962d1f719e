namespace Varnok;

/// <summary>Short pulses of the device, if the player wants them.</summary>
public interface IVibrationSystem
{
    void Vibrate(long milliseconds);
}
