using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A process-wide value that lasts as long as the running world: a new world (the next test) starts without it, so
/// nothing has to be reset by hand. Make one for every static that remembers something of the game.
/// </summary>
public sealed class PerWorld<T>
{
    private World? _world;
    private T? _value;

    public T? Value
    {
        get => _world == Present ? _value : default;
        set
        {
            _world = Present;
            _value = value;
        }
    }

    private static World? Present => World.Exists ? World.Current : null;
}
