using System.Collections;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Plays the clips of the hands that belong to a weapon's model, a moment after they were asked for.</summary>
public class HandsAnimation : VelmoreBase, IAnimatorSubscriber
{
    private const float Delay = 0.25f;
    private const float BlendSeconds = 0.3f;

    public ClipPlayer? animation;
    public AnimationClips[] clips = [];

    private Dictionary<HandsAnimationType, AnimationClips>? _clipsDictionary;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    /// <summary>Of two entries for the same type the first counts.</summary>
    public Dictionary<HandsAnimationType, AnimationClips> ClipsDictionary =>
        _clipsDictionary ??= clips.DistinctBy(static entry => entry.type).ToDictionary(static entry => entry.type);

    public void Init() => animation = GetComponent<ClipPlayer>();

    /// <summary>A weapon's own request names no clip and means the reload.</summary>
    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.AnimationRequest && IsActive) StartRoutine(Play(Delay, parameters.Get<HandsAnimationType>()));
    }

    public void TryPlayAnimation(HandsAnimationType type)
    {
        if (ClipsDictionary.TryGetValue(type, out var entry) && entry.clips.RandomElement() is { } clip) animation?.Blend(clip, 1, BlendSeconds);
    }

    protected override void OnStart()
    {
        foreach (var entry in clips)
            foreach (var clip in entry.clips) animation?.SetLayer(clip, entry.layer);
        TryPlayAnimation(HandsAnimationType.Idle);
    }

    private IEnumerator Play(float delay, HandsAnimationType type)
    {
        yield return new WaitSeconds(delay);
        TryPlayAnimation(type);
    }
}
