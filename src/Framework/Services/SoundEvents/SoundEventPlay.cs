using Varnok.Engine;

namespace Varnok;

/// <summary>Plays another node as it is. No game uses it.</summary>
public class SoundEventPlay : SoundEventSimple
{
    public override AudioSource? Play(params object?[] parameters) => output?.Play(parameters);
}
