using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Plays its sound a moment later. The delay must stay below a second, or the source is taken back meanwhile. No game uses it.</summary>
public class SoundEventDelay : SoundEventSimple
{
    public MinMaxRandomize delay = new(0.05f, 0.1f);

    public override AudioSource? Play(params object?[] parameters)
    {
        if (!Has(output) || output.Play(parameters) is not { } source) return null;
        if (VelmoreBase.Coroutines is not { } host) return source;

        // Each source waits for itself: with one wait for the node, a second play would leave the first one paused.
        source.Pause();
        host.StartStaticCoroutine(source, Start(source, delay.Random));
        return source;
    }

    private static IEnumerator Start(AudioSource source, float seconds)
    {
        yield return new WaitSeconds(seconds);
        if (source.Exists()) source.Play();
    }
}
