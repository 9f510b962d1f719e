namespace Varnok;

/// <summary>Base of the nodes that wrap another one. No game uses it.</summary>
public abstract class SoundEventSimple : SoundEventBase
{
    public SoundEventBase? output;
}
