using System.Diagnostics.CodeAnalysis;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A node of a described sound. Nodes are configuration: what they remember is common to all who play them. Most wrap
/// another node and change what it plays.
/// </summary>
public abstract class SoundEventBase
{
    /// <summary>Names the node in log lines.</summary>
    public string name = "";

    public SoundEventBase Input => this;

    /// <summary>
    /// Plays the node and gives the source that plays, or null. Parameters are read by type: the id of an event, a parent
    /// (<see cref="Transform"/>), a position.
    /// </summary>
    public abstract AudioSource? Play(params object?[] parameters);

    /// <summary>True if an inner node is there; its absence is reported.</summary>
    protected bool Has([NotNullWhen(true)] SoundEventBase? output)
    {
        if (output == null) Log.Error($"{name} sound event is null!");
        return output != null;
    }
}
