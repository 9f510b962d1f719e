using Varnok.Engine;

namespace Varnok;

/// <summary>Plays its sound a little higher or lower each time. No game uses it.</summary>
public class SoundEventRandomPitch : SoundEventSimple
{
    public MinMaxRandomize pitch = new(0.95f, 1.05f);

    public override AudioSource? Play(params object?[] parameters)
    {
        var source = output?.Play(parameters);
        source?.Pitch = pitch.Random;
        return source;
    }
}
