namespace Varnok.Engine;

/// <summary>Sounds whose volume is set together: music, interface, effects.</summary>
public sealed class AudioMixerGroup
{
    internal AudioMixerGroup(AudioMixer mixer, string name, string parameter)
    {
        Mixer = mixer;
        Name = name;
        Parameter = parameter;
    }

    public AudioMixer Mixer { get; }
    public string Name { get; }

    /// <summary>The mixer's parameter that holds this group's volume.</summary>
    public string Parameter { get; }

    /// <summary>Factor on the volume of the group's sources.</summary>
    public float Gain => MathF.Pow(10, Mixer.GetFloat(Parameter) / 20);
}
