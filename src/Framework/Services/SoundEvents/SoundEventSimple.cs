namespace Varnok;

/// <summary>Base of the nodes that wrap another one.</summary>
public abstract class SoundEventSimple : SoundEventBase
{
    public SoundEventBase? output;
}
