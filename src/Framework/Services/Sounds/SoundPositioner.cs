using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Sounds of which one is played at a moment of an object.</summary>
public class SoundPositioner
{
    public string name = "";

    /// <summary>A pick differs from this many picks, itself included: 2 never plays the same sound twice in a row.</summary>
    public int uniqueRandomElementsCount = 1;

    public int[] randomSounds = [];
    public EffectTarget target;

    /// <summary>Seconds before the sound.</summary>
    public float delay;

    /// <summary>Seconds that must lie between two plays.</summary>
    public float offset = 0.25f;

    public float probability = 1;

    private readonly List<int> _denySounds = [];
    private double _lastTime = double.NegativeInfinity;

    public void Play(ISounds sounds, Vector3 position)
    {
        var now = World.Current.Time.Now;
        if (now - _lastTime < offset) return;
        _lastTime = now;
        if (World.Current.Random.Value > probability) return;
        sounds.Play(GetTrueRandom(), position, delay);
    }

    private int GetTrueRandom() => UniqueRandom.Pick(randomSounds, _denySounds, uniqueRandomElementsCount);
}
