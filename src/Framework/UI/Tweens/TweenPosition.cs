using System.Numerics;

namespace Varnok;

/// <summary>Settings of a movement between two places below the object's parent. No game uses it.</summary>
public class TweenPosition : TweenBase
{
    public Vector3 startValue = Vector3.One;
    public Vector3 targetValue = new(1.1f);

    public override bool Start()
    {
        if (!use || transform == null) return false;
        transform.TweenPosition(OnEndTweenMethod, startValue, targetValue, time, mode, cycles, delay);
        return true;
    }
}
