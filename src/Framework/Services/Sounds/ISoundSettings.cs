using System.Numerics;

namespace Varnok;

/// <summary>The sounds of one object, by the moment that they belong to.</summary>
public interface ISoundSettings
{
    /// <summary>Plays the moment's sounds where the object is.</summary>
    void Play(EffectTarget target);

    void Play(EffectTarget target, Vector3 position);
}
