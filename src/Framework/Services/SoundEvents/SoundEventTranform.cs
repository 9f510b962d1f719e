using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets its sound travel with the object that the parameters name. No game uses it.</summary>
public class SoundEventTranform : SoundEventSimple
{
    public override AudioSource? Play(params object?[] parameters)
    {
        var source = output?.Play(parameters);
        if (source == null) return null;
        source.Object.SetParent(parameters.Get<Transform>()?.Object);
        source.Transform.LocalPosition = Vector3.Zero;
        return source;
    }
}
