using Varnok.Engine;

namespace Varnok;

/// <summary>Plays another node as it is.</summary>
public class SoundEventPlay : SoundEventSimple
{
    public override AudioSource? Play(params object?[] parameters) => output?.Play(parameters);
}
