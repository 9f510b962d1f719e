using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The effects of one object, by the moment that they belong to.</summary>
public interface IEffectSettings
{
    Transform? Play(EffectTarget target, Vector3 point, Quaternion rotation);

    /// <summary>Gives a moment another effect and other places.</summary>
    void SetEffect(EffectTarget target, int id, Transform[] points);
}
