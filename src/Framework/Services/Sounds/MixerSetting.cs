using Varnok.Engine;

namespace Varnok;

/// <summary>Lets an option of the player set the volume of groups of sounds.</summary>
public class MixerSetting
{
    public string name = "";
    public OptionType parameter = OptionType.None;
    public AudioMixerGroup[] mixers = [];

    /// <summary>The minimum is the quietest that can be heard. An option at 0 is silence.</summary>
    public Clamper decibelsConstraint = new(-40, 0, 0);

    /// <summary>The option's value that leaves the sounds as loud as they are.</summary>
    public float fullValue = 1;

    public void Set(float value)
    {
        var level = value > 0 ? MathF.Max(10 * MathF.Log(value / fullValue), decibelsConstraint.min) : float.NegativeInfinity;
        foreach (var group in mixers) group.Decibels = level;
    }
}
