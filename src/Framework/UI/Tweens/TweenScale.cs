using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Settings of a change of scale. No game uses it.</summary>
public class TweenScale : TweenBase
{
    private static readonly PerWorld<int> IdCounter = new();

    /// <summary>Names the settings in log lines; given at the first start if empty.</summary>
    public string id = "";

    public Vector3 startValue = Vector3.One;
    public Vector3 targetValue = new(1.1f);

    /// <summary>Take on the start value at once, before the delay.</summary>
    public bool setOnStart;

    public override bool Start()
    {
        if (!use) return false;
        if (id.Length == 0) id = IdCounter.Value++.ToString(CultureInfo.InvariantCulture);
        if (transform == null)
        {
            Log.Error($"Transform is null! Id Script is {id}");
            return false;
        }

        if (setOnStart) transform.LocalScale = startValue;
        transform.Tween(OnEndTweenMethod, TweenParameter.Scale, startValue, targetValue, time, delay, mode, cycles);
        return true;
    }
}
