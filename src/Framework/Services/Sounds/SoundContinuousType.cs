namespace Varnok;

/// <summary>What drives a continuous sound. No game uses it.</summary>
public enum SoundContinuousType
{
    None = 0,
}
