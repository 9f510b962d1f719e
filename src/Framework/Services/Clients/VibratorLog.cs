using Varnok.Engine;

namespace Varnok;

/// <summary>A desktop does not vibrate; the log tells what would be felt.</summary>
public sealed class VibratorLog : IVibrator
{
    public void Vibrate(long milliseconds) => Log.Info($"Vibration: {milliseconds} ms");

    public void Vibrate(long[] pattern, int repeat) => Log.Info($"Vibration: {string.Join(' ', pattern)} ms, again from {repeat}");
}
