namespace Varnok.Engine;

/// <summary>A point of a curve with the slopes by which the curve comes in and goes out.</summary>
public readonly record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);

/// <summary>
/// A smooth curve through keys; before the first and after the last key it keeps their values. Written in content as
/// "linear", "ease", or as points "0,0 0.5,2 1,1", each with optional slopes "time,value,in,out".
/// </summary>
public sealed class AnimationCurve
{
    private readonly CurveKey[] _keys;

    public AnimationCurve(params IEnumerable<CurveKey> keys)
    {
        _keys = [.. keys];
        Array.Sort(_keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    public IReadOnlyList<CurveKey> Keys => _keys;

    /// <summary>A straight line between two points.</summary>
    public static AnimationCurve Linear(float fromTime = 0, float fromValue = 0, float toTime = 1, float toValue = 1)
    {
        var slope = toTime == fromTime ? 0 : (toValue - fromValue) / (toTime - fromTime);
        return new AnimationCurve(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    /// <summary>Starts and ends at rest.</summary>
    public static AnimationCurve Ease(float fromTime = 0, float fromValue = 0, float toTime = 1, float toValue = 1) =>
        new(new CurveKey(fromTime, fromValue), new CurveKey(toTime, toValue));

    public float Evaluate(float time)
    {
        if (_keys.Length == 0) return 0;
        if (time <= _keys[0].Time) return _keys[0].Value;
        if (time >= _keys[^1].Time) return _keys[^1].Value;
        var next = 1;
        while (_keys[next].Time < time) next++;
        var (a, b) = (_keys[next - 1], _keys[next]);
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var (t2, t3) = (t * t, t * t * t);
        return (((2 * t3) - (3 * t2) + 1) * a.Value) + ((t3 - (2 * t2) + t) * a.OutSlope * span)
            + (((3 * t2) - (2 * t3)) * b.Value) + ((t3 - t2) * b.InSlope * span);
    }

    /// <summary>Points without slopes are joined by straight lines.</summary>
    public static bool TryParse(string text, out AnimationCurve curve)
    {
        curve = Linear();
        if (text == "linear") return true;
        if (text == "ease")
        {
            curve = Ease();
            return true;
        }

        var points = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        var keys = new CurveKey[points.Length];
        var bare = new bool[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            if (!TextValues.Floats(points[i], out var f) || f.Length is not (2 or 4)) return false;
            bare[i] = f.Length == 2;
            keys[i] = bare[i] ? new CurveKey(f[0], f[1]) : new CurveKey(f[0], f[1], f[2], f[3]);
            if (i > 0 && keys[i].Time <= keys[i - 1].Time) return false;
        }

        for (var i = 1; i < keys.Length; i++)
        {
            var slope = (keys[i].Value - keys[i - 1].Value) / (keys[i].Time - keys[i - 1].Time);
            if (bare[i - 1]) keys[i - 1] = keys[i - 1] with { OutSlope = slope };
            if (bare[i]) keys[i] = keys[i] with { InSlope = slope };
        }

        curve = new AnimationCurve(keys);
        return keys.Length > 0;
    }
}
