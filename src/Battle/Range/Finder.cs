using System.Collections;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Lets the player's character carry what he finds, and shows how well he is.</summary>
public class Finder : Component
{
    protected override void OnStart()
    {
        Object.GetOrAdd<Inventory>().Init();
        var hitPoints = Object.GetOrAdd<HitPointsSystem>();
        hitPoints.Init();
        GetComponent<BuffInteractor>()?.AddSubscriber(hitPoints);
        StartRoutine(Show(hitPoints));
    }

    /// <summary>The display must be there first.</summary>
    private static IEnumerator Show(HitPointsSystem hitPoints)
    {
        yield return null;
        hitPoints.Reaction(Message.ImpactApplied, []);
    }
}
