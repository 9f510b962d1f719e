using Varnok.Engine;

namespace Varnok;

/// <summary>Plays one of its events. No game uses it.</summary>
public class SoundEventRandomList : SoundEventList
{
    /// <summary>A pick differs from this many picks, itself included.</summary>
    public int uniqueRandomElementsCount = 1;

    private readonly List<SoundEventBase> _denyEvents = [];

    public override AudioSource? Play(params object?[] parameters) =>
        HasEvents() ? UniqueRandom.Pick(events, _denyEvents, uniqueRandomElementsCount)?.Play(parameters) : null;
}
