using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Measures the way that somebody goes and tells the statistics of it now and then. No game uses it.</summary>
public class DistanceCalculator : SenderComponent
{
    private const float LeastGain = 0.1f;

    /// <summary>Seconds between two reports.</summary>
    public float timer = 1;

    private Vector3 _lastPosition;

    public float Distance { get; private set; }

    protected override void OnStart()
    {
        _lastPosition = Transform.Position;
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.Statistics) is { } statistics) AddSubscriber(statistics);
        StartRoutine(Report());
    }

    protected override void OnFrame()
    {
        var position = Transform.Position;
        Distance += Vector3.Distance(position, _lastPosition);
        _lastPosition = position;
    }

    private IEnumerator Report()
    {
        while (true)
        {
            var last = Distance;
            yield return new WaitSeconds(timer);
            if (Distance - last > LeastGain) Event(Message.StatisticUpdate, StatisticParameter.Distance, Distance - last, true);
        }
    }
}
