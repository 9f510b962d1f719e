using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>A light that warns of what comes: it swells, shines and sounds.</summary>
public class SignalLogic : VelmoreBase
{
    private const float Swollen = 1.25f;
    private const float SwellTime = 0.25f;

    [ContentKey("sound")]
    public int signalSound = -1;

    /// <summary>Seconds for which it shines.</summary>
    public float lightTime = 2;

    /// <summary>How near the listener must be to hear it.</summary>
    public float distanceSound = 50;

    private Routine? _shine;

    /// <summary>What it warns of has come to a stand there: it shines until this is taken back.</summary>
    public bool IsHeld
    {
        get;
        set
        {
            field = value;
            StopRoutine(_shine);
            Light?.SetActive(value);
            Transform.TweenScale(null, 1, SwellTime, TweenMode.OneWay, 1);
        }
    }

    private SceneObject? Light => Object.Find("prop_Light");

    public void Play(Transform? listener) => Transform.TweenScale(() => Begin(listener), Swollen, SwellTime, TweenMode.OneWay, 1);

    protected override void OnDestroy() => Transform.StopAllTweens();

    private void Begin(Transform? listener)
    {
        StopRoutine(_shine);
        _shine = StartRoutine(Shine(listener));
    }

    private IEnumerator Shine(Transform? listener)
    {
        Light?.SetActive(true);
        if (signalSound >= 0 && (distanceSound <= 0 || listener == null || Vector3.Distance(listener.Position, Transform.Position) < distanceSound))
            Sounds?.Play(signalSound, Transform.Position);
        yield return new WaitSeconds(lightTime);
        Light?.SetActive(IsHeld);
        Transform.TweenScale(null, 1, SwellTime, TweenMode.OneWay, 1);
    }
}
