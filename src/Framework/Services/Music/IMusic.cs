namespace Varnok;

/// <summary>Plays the track of a placement.</summary>
public interface IMusic
{
    void Play(string placement);
}
