namespace Varnok;

/// <summary>Sounds by number.</summary>
public interface ISounds
{
    void Play(int id, params object?[] parameters);
}
