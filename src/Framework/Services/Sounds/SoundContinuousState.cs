using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The sound of a band of values. It fades in when the value enters the band and out when it leaves.</summary>
public class SoundContinuousState
{
    public string name = "";

    /// <summary>The band: above the minimum, up to the maximum.</summary>
    public Clamper value = new();

    /// <summary>One of these sounds is taken.</summary>
    public int[] clips = [];

    public float fadeIn = 0.5f;
    public float fadeOut = 0.5f;

    private AudioSource? _source;
    private bool _played;
    private Routine? _fadeRoutine;

    public void Play(bool should, Component owner, bool loop)
    {
        if (should == _played) return;
        _played = should;
        if (should && !Start(owner, loop)) return;

        // A sound that has ended went back to the service and may be somebody else's by now.
        _fadeRoutine?.Stop();
        if (_source.Exists() && _source.Object.Parent == owner.Object) _fadeRoutine = owner.StartRoutine(Fade(should ? fadeIn : fadeOut, should, _source));
    }

    public static void SetPitch(AudioSource source, float pitch) => source.Pitch = pitch;

    public static void SetVolume(AudioSource source, float volume) => source.Volume = volume;

    private bool Start(Component owner, bool loop)
    {
        _source = VelmoreBase.Sounds?.Play(clips.RandomElement(), owner.Transform.Position, loop ? _source : null, loop);
        if (_source == null) return false;
        _source.Loop = loop;
        _source.Object.SetParent(owner.Object);
        _source.Transform.LocalPosition = Vector3.Zero;
        return true;
    }

    private static IEnumerator Fade(float duration, bool starting, AudioSource source)
    {
        if (starting) source.Volume = 0;
        for (var left = duration; left > 0;)
        {
            left = MathF.Max(left - source.World.Time.Delta, 0);
            source.Volume = starting ? 1 - (left / duration) : left / duration;
            yield return null;
        }

        source.Volume = starting ? 1 : 0;
        if (!starting) source.Stop();
    }
}
