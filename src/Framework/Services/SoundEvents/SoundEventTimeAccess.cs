using Varnok.Engine;

namespace Varnok;

/// <summary>Keeps its sound from being played too often. No game uses it.</summary>
public class SoundEventTimeAccess : SoundEventSimple
{
    /// <summary>Seconds that must lie between two plays.</summary>
    public float timeAccess = 0.125f;

    private double _lastTime;

    public override AudioSource? Play(params object?[] parameters)
    {
        var now = ExtensionMethods.CurrentTime();
        if (now - _lastTime < timeAccess) return null;
        _lastTime = now;
        return output?.Play(parameters);
    }
}
