using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>
/// The rhythm of a crossing: so many cars behind each other, then a gap. All its lanes share it, so whoever waits gets
/// through.
/// </summary>
public class Traffic : VelmoreBase
{
    /// <summary>Cars in each wave.</summary>
    public int cars = 1;

    /// <summary>Seconds in which the road is free between two waves.</summary>
    public float pause = 2;

    /// <summary>Where in its rhythm the traffic is when a ride begins, in seconds.</summary>
    public Clamper busyFor = new(1, 3, 5);

    /// <summary>Of the cars, alike on all lanes.</summary>
    public Clamper speed = new(8, 9, 10);

    /// <summary>Each ride begins at another moment.</summary>
    public void Apply()
    {
        var (pace, start) = (speed.RandomValue(), -busyFor.RandomValue());
        foreach (var spawn in Object.GetComponentsInChildren<SpawnDromlet>())
        {
            spawn.count = cars;
            spawn.cycleDelay = new Clamper(pause, pause, pause);
            spawn.startDelay = new Clamper(start, start, start);
            spawn.speed = new Clamper(pace, pace, pace);
        }
    }
}
