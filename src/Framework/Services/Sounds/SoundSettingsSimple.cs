/*
 * Turns a moment of the object into sounds: each selector filed under that moment goes to the
 * sound service, directly or through a routine that waits. Requests that come as messages take the
 * same path as direct calls.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Short sounds of an object: which ones belong to which of its moments.</summary>
public class SoundSettingsSimple : VelmoreBase, ISoundSettings, ISubscriber
{
    public SoundPositioner[] selectors = [];

    private ILookup<EffectTarget, SoundPositioner>? _dictionary;

    /// <summary>
    /// Grouped on first use, so later changes to the selectors are not seen. A moment without
    /// selectors gives an empty group, and nothing plays.
    /// </summary>
    private ILookup<EffectTarget, SoundPositioner> Dictionary => _dictionary ??= selectors.ToLookup(static selector => selector.target);

    public virtual void Play(EffectTarget target)
    {
        foreach (var selector in Dictionary[target])
        {
            // The position is read before the wait, so a delayed sound comes from where the object
            // was at the call.
            if (selector.delay != 0) StartRoutine(PlayDelay(selector, Transform.Position));
            else Play(selector, Transform.Position);
        }
    }

    public virtual void Play(EffectTarget target, Vector3 position)
    {
        foreach (var selector in Dictionary[target]) StartRoutine(PlayDelay(selector, position));
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SoundRequest) Play(parameters.Get<EffectTarget>());
    }

    private static IEnumerator PlayDelay(SoundPositioner selector, Vector3 position)
    {
        yield return new WaitSeconds(selector.delay);
        Play(selector, position);
    }

    private static void Play(SoundPositioner selector, Vector3 position)
    {
        // Without the service the selector is not asked at all, so its pause between plays does
        // not begin.
        if (Sounds is { } sounds) selector.Play(sounds, position);
    }
}
