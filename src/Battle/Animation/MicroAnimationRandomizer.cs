using Varnok.Engine;

namespace Varnok;

/// <summary>Starts an object's animation somewhere in its middle, so that many of a kind don't move in step. No game uses it.</summary>
public class MicroAnimationRandomizer : Component
{
    protected override void OnStart()
    {
        if (GetComponent<Animator>() is { } animator) animator.Play(animator.State().Id, 0, World.Random.Range(0f, 1f));
    }
}
