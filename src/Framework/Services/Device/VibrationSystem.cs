using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets the device vibrate, unless the player has switched that off.</summary>
public class VibrationSystem : StaticBehaviour, IVibrationSystem
{
    private const long UsualPulse = 100;

    public string dataBoolId = "bools.settings.vibration";

    private DataBool? _dataBool;
    private Routine? _vibroPatterns;

    public override StaticType StaticType => StaticType.VibrationSystem;

    private bool IsWanted => _dataBool is not { Value: false };

    public virtual void Vibrate(long milliseconds)
    {
        if (IsWanted) OutsideClients.Vibrator.Vibrate(milliseconds);
    }

    public virtual void Vibrate(List<VibroPattern>? patterns)
    {
        if (patterns == null)
        {
            Vibrate(UsualPulse);
            return;
        }

        StopRoutine(_vibroPatterns);
        _vibroPatterns = StartRoutine(Play(patterns));
    }

    /// <summary>Pauses and pulses by turns, again from an index on; below 0 once.</summary>
    public void Vibrate(long[] pattern, int repeat)
    {
        if (IsWanted) OutsideClients.Vibrator.Vibrate(pattern, repeat);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) _dataBool = GetData<DataBool>(ReferenceType.Bools, dataBoolId);
    }

    protected override void OnStart() => Listen(StaticType.ProfileCommon);

    /// <summary>A pulse that has begun ends by itself, also when another sequence takes over.</summary>
    private IEnumerator Play(List<VibroPattern> patterns)
    {
        foreach (var pattern in patterns) yield return StartRoutine(Pulse(pattern));
    }

    private IEnumerator Pulse(VibroPattern pattern)
    {
        yield return new WaitSeconds(pattern.Pause / 1000);
        Vibrate((long)pattern.Length);
        yield return new WaitSeconds(pattern.Length / 1000);
    }
}
