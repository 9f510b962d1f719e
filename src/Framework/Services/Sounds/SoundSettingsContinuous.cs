using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Sounds of an object that follow a value, such as an engine's speed.</summary>
public class SoundSettingsContinuous : VelmoreBase, ISoundSettings, ISubscriber
{
    public SoundContinuous[] sounds = [];

    private readonly Dictionary<SoundContinuousType, float> _values = [];

    /// <summary>Tells the value's present state.</summary>
    public void Play(float value, SoundContinuousType type)
    {
        if (_values.TryGetValue(type, out var last) && last == value) return;
        _values[type] = value;
        foreach (var sound in sounds)
            if (sound.type == type) sound.Check(value, this);
    }

    public virtual void Play(EffectTarget target) { }

    public virtual void Play(EffectTarget target, Vector3 position) { }

    public virtual void Reaction(Message message, object?[] parameters) { }
}
