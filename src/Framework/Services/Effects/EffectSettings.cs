using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Visual effects of an object: which one belongs to which of its moments.</summary>
public class EffectSettings : VelmoreBase, IEffectSettings, ISubscriber
{
    public EffectSetting[] settings = [];

    private Dictionary<EffectTarget, EffectSetting>? _dictionary;

    private Dictionary<EffectTarget, EffectSetting> Dictionary
    {
        get
        {
            if (_dictionary != null) return _dictionary;
            _dictionary = [];
            foreach (var setting in settings)
            {
                setting.Init(Transform);
                _dictionary[setting.target] = setting;
            }

            return _dictionary;
        }
    }

    public virtual Transform? Play(EffectTarget target, Vector3 point, Quaternion rotation) =>
        Dictionary.TryGetValue(target, out var setting) ? VelmoreBase.Effects?.Play(setting.id, point, rotation) : null;

    public virtual void SetEffect(EffectTarget target, int id, Transform[] points) =>
        Dictionary[target] = new EffectSetting(target, id, points);

    public void SetEffect(EffectTarget target, int id)
    {
        if (Dictionary.TryGetValue(target, out var setting)) setting.SetEfect(id);
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.EffectRequest && Dictionary.TryGetValue(parameters.Get<EffectTarget>(), out var setting)) setting.Play(parameters);
    }
}
