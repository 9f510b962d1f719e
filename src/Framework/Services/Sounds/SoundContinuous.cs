using Varnok.Engine;

namespace Varnok;

/// <summary>The sounds of one value, each for a band of it.</summary>
public class SoundContinuous
{
    public string name = "";
    public SoundContinuousType type;
    public SoundContinuousState[] states = [];
    public bool loop;

    public void Check(float value, Component owner)
    {
        foreach (var state in states) state.Play(state.value.min < value && value <= state.value.max, owner, loop);
    }
}
