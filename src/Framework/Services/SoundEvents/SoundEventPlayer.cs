using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Plays a described sound for as long as its object lives. No game uses it.</summary>
public class SoundEventPlayer : VelmoreBase, ISubscriber
{
    private const float FadeTime = 0.5f;

    public SoundEventBase? soundEvent;

    private AudioSource? _source;
    private AudioClip? _clip;

    public override string Description { get; set; } = "";

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) Play();
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Exists(StaticType.Sounds)) Play();
    }

    protected override void OnDestroy()
    {
        // A sound that has ended is the service's again, which may use its source for another one.
        if (_source is { IsPlaying: true } source && source.Clip == _clip && source.Exists()) Coroutines?.StartStaticCoroutine(this, FadeOut(source));
    }

    private void Play()
    {
        if (_source != null) return;
        _source = soundEvent?.Play(Transform, Transform.Position);
        _clip = _source?.Clip;
    }

    private static IEnumerator FadeOut(AudioSource source)
    {
        var volume = source.Volume;
        for (var left = FadeTime; left > 0;)
        {
            yield return null;
            if (!source.Exists()) yield break;
            left -= source.World.Time.Delta;
            source.Volume = volume * MathF.Max(left, 0) / FadeTime;
        }

        source.Object.Destroy();
    }
}
