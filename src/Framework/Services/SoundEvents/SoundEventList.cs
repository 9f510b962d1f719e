/*
 * Keeps one index for all callers, which moves on even when the chosen event gives no source.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Plays its events in turn. No game uses it.</summary>
public class SoundEventList : SoundEventBase
{
    public List<SoundEventBase> events = [];

    private int _index;

    public override AudioSource? Play(params object?[] parameters)
    {
        if (!HasEvents()) return null;
        // With three events the picks run 0, 1, 2, 0. Wrapping before the read also covers a list
        // that got shorter.
        if (_index >= events.Count) _index = 0;
        return events[_index++].Play(parameters);
    }

    protected bool HasEvents()
    {
        if (events.Count > 0) return true;
        Log.Error($"{name} events is null!");
        return false;
    }
}
