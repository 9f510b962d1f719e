using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>A kick: rises quickly to its power and falls back three times as slowly.</summary>
public class Recoil
{
    public float power = 5;

    /// <summary>Rise in a second.</summary>
    public float speed = 30;

    private Routine? _routine;

    public float Value { get; private set; }

    /// <summary>A new kick goes on from where the last one is.</summary>
    public void Start(Component host, float power)
    {
        this.power = power;
        _routine?.Stop();
        _routine = host.StartRoutine(Kick(host.World.Time));
    }

    private IEnumerator Kick(GameTime time)
    {
        while (Value < power)
        {
            Value += time.Delta * speed;
            yield return null;
        }

        Value = power;
        while (Value > 0)
        {
            Value -= time.Delta * speed / 3;
            yield return null;
        }

        Value = 0;
    }
}
