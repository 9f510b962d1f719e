using Varnok.Engine;

namespace Varnok;

/// <summary>Plays its sound without end. No game uses it.</summary>
public class SoundEventLoop : SoundEventSimple
{
    public override AudioSource? Play(params object?[] parameters)
    {
        var source = output?.Play(parameters);
        source?.Loop = true;
        return source;
    }
}
