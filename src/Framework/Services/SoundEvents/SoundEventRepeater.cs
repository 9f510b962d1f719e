using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Plays its sound again and again, until it is played anew or no sound comes. No game uses it.</summary>
public class SoundEventRepeater : SoundEventSimple
{
    public override AudioSource? Play(params object?[] parameters)
    {
        var source = output?.Play(parameters);
        if (source != null) VelmoreBase.Coroutines?.StartStaticCoroutine(this, Repeat(source, parameters));
        return source;
    }

    private IEnumerator Repeat(AudioSource? source, object?[] parameters)
    {
        while (source?.Clip is { } clip)
        {
            yield return new WaitSeconds(clip.Length);
            source = output?.Play(parameters);
        }
    }
}
