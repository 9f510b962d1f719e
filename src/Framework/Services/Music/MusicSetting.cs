using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>The music of an occasion.</summary>
public class MusicSetting
{
    /// <summary>Name of the occasion.</summary>
    public string placement = "";

    /// <summary>Pieces by the numbers of the sound table; each start draws one.</summary>
    public List<int> sounds = [];

    public AudioSource? source;

    /// <summary>Starts a piece and lets it grow to its volume in some seconds.</summary>
    public void Play(float time)
    {
        var id = sounds.RandomElement();
        if (VelmoreBase.Sounds?.GetClip(id) is not { } clip || source == null)
        {
            Log.Error($"clip '{id}' was not found!");
            return;
        }

        source.Clip = clip;
        source.Volume = 0;
        source.Play();
        SetVolume(source, 1, time);
    }

    public void Stop(float time)
    {
        if (source == null) return;
        source.Volume = 1;
        SetVolume(source, 0, time);
    }

    private void SetVolume(AudioSource target, float volume, float time)
    {
        if (time > 0)
        {
            VelmoreBase.Coroutines?.StartStaticCoroutine(this, Fade(target, volume, time));
            return;
        }

        target.Volume = volume;
        if (volume == 0) target.Stop();
    }

    /// <summary>The steps grow as the time runs out: the volume is there after two thirds of it.</summary>
    private static IEnumerator Fade(AudioSource target, float volume, float time)
    {
        var direction = volume < target.Volume ? -1 : 1;
        for (var left = time; left > 0;)
        {
            var step = target.World.Time.Delta;
            target.Volume = Math.Clamp(target.Volume + (step / left * direction), 0, 1);
            left -= step;
            yield return EndOfFrame.Wait;
        }

        target.Volume = volume;
        if (volume == 0) target.Stop();
    }
}
