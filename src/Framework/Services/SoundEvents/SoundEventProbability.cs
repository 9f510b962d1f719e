using Varnok.Engine;

namespace Varnok;

/// <summary>Plays its sound only now and then. No game uses it.</summary>
public class SoundEventProbability : SoundEventSimple
{
    public float probability = 1;

    public override AudioSource? Play(params object?[] parameters) =>
        Has(output) && World.Current.Random.Value <= probability ? output.Play(parameters) : null;
}
