using Varnok.Engine;

namespace Varnok;

/// <summary>Marks a field that holds the number of a sound of certain channels. No game uses it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SoundMixerSelectorAttribute(params SoundMixer[] mixer) : ContentKeyAttribute("sound")
{
    public IReadOnlyList<SoundMixer> Mixer { get; } = mixer;
}
