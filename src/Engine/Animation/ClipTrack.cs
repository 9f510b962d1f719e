using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Three numbers that change in the course of a clip. Written as "0: 0 5 0 | 0.5: 0 -5 0": the time as a share of the clip,
/// then the values. The way between two keys is smooth and rests where it turns round; "=" instead of ":" makes it straight
/// up to the next key, for a foot that stands on the ground.
/// </summary>
public sealed class ClipTrack
{
    private readonly Key[] _keys;

    private ClipTrack(Key[] keys) => _keys = keys;

    private readonly record struct Key(float Time, Vector3 Value, bool IsStraight);

    /// <summary>The first straight part: how much of the clip it takes, and its way.</summary>
    public (float Share, Vector3 Way)? Standing
    {
        get
        {
            var from = Array.FindIndex(_keys, static key => key.IsStraight);
            return from < 0 ? null : (Around(from + 1).Time - _keys[from].Time, Around(from + 1).Value - _keys[from].Value);
        }
    }

    public bool HasEnd => _keys.Length > 1 && _keys[^1].Time >= 1;

    public static bool TryParse(string text, out ClipTrack? track)
    {
        track = null;
        var parts = text.Split('|');
        var keys = new Key[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i].Trim();
            var mark = part.IndexOfAny([':', '=']);
            if (!TextValues.Floats(part[(mark + 1)..], out var f) || f.Length is not (1 or 3)) return false;
            var time = 0f;
            if (mark < 0 ? parts.Length > 1 : !TextValues.Floats(part[..mark], out var at) || at.Length != 1 || (time = at[0]) is < 0 or > 1) return false;
            if (i > 0 && time <= keys[i - 1].Time) return false;
            keys[i] = new Key(time, f.Length == 3 ? new Vector3(f[0], f[1], f[2]) : new Vector3(f[0]), mark >= 0 && part[mark] == '=');
        }

        track = new ClipTrack(keys);
        return true;
    }

    /// <summary>The value at a share of the clip. In one that loops, the last key leads on to the first.</summary>
    public Vector3 At(float time, bool loops)
    {
        if (_keys.Length == 1) return _keys[0].Value;
        if (loops) time -= MathF.Floor(time);
        var next = Array.FindIndex(_keys, key => key.Time > time);
        if (!loops && next == 0) return _keys[0].Value;
        if (!loops && next < 0) return _keys[^1].Value;
        if (next < 0) next = _keys.Length;
        var (a, b) = (Around(next - 1), Around(next));
        var span = b.Time - a.Time;
        var slope = (b.Value - a.Value) / span;
        if (time < a.Time) time += 1;
        var t = (time - a.Time) / span;
        if (a.IsStraight) return Vector3.Lerp(a.Value, b.Value, t);
        var (leave, arrive) = (Slope(next - 1, loops), Slope(next, loops));
        var (t2, t3) = (t * t, t * t * t);
        return (a.Value * ((2 * t3) - (3 * t2) + 1)) + (leave * span * (t3 - (2 * t2) + t)) + (b.Value * ((3 * t2) - (2 * t3))) + (arrive * span * (t3 - t2));
    }

    /// <summary>A key by its number, which may lie a round before or after.</summary>
    private Key Around(int number)
    {
        var round = (int)MathF.Floor((float)number / _keys.Length);
        var key = _keys[number - (round * _keys.Length)];
        return key with { Time = key.Time + round };
    }

    /// <summary>How the way passes a key: as a straight part beside it does, else at rest where it turns round.</summary>
    private Vector3 Slope(int number, bool loops)
    {
        if (!loops && (number <= 0 || number >= _keys.Length - 1)) return Vector3.Zero;
        var (before, key, after) = (Around(number - 1), Around(number), Around(number + 1));
        var coming = (key.Value - before.Value) / (key.Time - before.Time);
        var going = (after.Value - key.Value) / (after.Time - key.Time);
        if (before.IsStraight) return coming;
        if (key.IsStraight) return going;
        return new Vector3(Middle(coming.X, going.X), Middle(coming.Y, going.Y), Middle(coming.Z, going.Z));
    }

    /// <summary>Between two slopes so that the curve never runs beyond its keys.</summary>
    private static float Middle(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);
}
