namespace Varnok.Engine;

/// <summary>What makes sound. Without one the game is silent, and everything else runs as if it were heard.</summary>
public interface IAudioOutput
{
    /// <summary>Starts a clip; null while (or where) nothing can be heard.</summary>
    IAudioVoice? Start(AudioClip clip, bool loop, float volume, float pitch);

    /// <summary>Once a frame: feeds what is read while it plays.</summary>
    void Step();
}

/// <summary>One clip that sounds.</summary>
public interface IAudioVoice
{
    void Set(float volume, float pitch);
    void Pause();
    void Resume();
    void Stop();
}
