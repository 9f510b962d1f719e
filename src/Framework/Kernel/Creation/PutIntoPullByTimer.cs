using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Gives a visual effect back to its service some time after it was last shown.</summary>
public class PutIntoPullByTimer : VelmoreBase
{
    /// <summary>Number of the effect.</summary>
    public int id = -1;

    public float timer = 1.5f;

    public ParticleEffect? particleSystem;

    // The wait runs on the routine host: it must go on when the effect is hidden meanwhile.
    protected override void OnEnable() => Coroutines?.StartStaticCoroutine(this, PutBack());

    private IEnumerator PutBack()
    {
        yield return new WaitSeconds(timer);
        if (particleSystem.Exists()) Effects?.PutIntoPool(id, particleSystem);
    }
}
