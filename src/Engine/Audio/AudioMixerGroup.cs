namespace Varnok.Engine;

/// <summary>Sounds whose volume is set together: music, interface, effects.</summary>
public sealed class AudioMixerGroup
{
    internal AudioMixerGroup(string name) => Name = name;

    public string Name { get; }

    /// <summary>The group's volume; 0 leaves its sounds as loud as they are.</summary>
    public float Decibels { get; set; }

    /// <summary>Factor on the volume of the group's sources.</summary>
    public float Gain => MathF.Pow(10, Decibels / 20);
}
