using Varnok.Engine;

namespace Varnok;

/// <summary>Plays its sound a little louder or softer each time. This takes the place of the sound's own volume. No game uses it.</summary>
public class SoundEventVolume : SoundEventSimple
{
    public MinMaxRandomize volume = new(0.9f, 1);

    public override AudioSource? Play(params object?[] parameters)
    {
        var source = output?.Play(parameters);
        source?.Volume = volume.Random;
        return source;
    }
}
