using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Removes its object after a while.</summary>
public class DestroyByTimer : Component
{
    public float timer = 1.5f;

    protected override void OnStart() => StartRoutine(End());

    private IEnumerator End()
    {
        yield return new WaitSeconds(timer);
        Object.Destroy();
    }
}
