namespace Varnok.Engine;

/// <summary>A value between two others.</summary>
public delegate T Mix<T>(T from, T to, float share);

/// <summary>Brings one value to another through a getter and a setter.</summary>
public sealed class ValueTween<T> : Tween
{
    private readonly Func<T> _get;
    private readonly Action<T> _set;
    private readonly Mix<T> _mix;
    private readonly Func<T, T, T> _add;
    private readonly float _length;
    private T _start = default!;
    private T _end;

    internal ValueTween(Func<T> get, Action<T> set, T end, float length, Mix<T> mix, Func<T, T, T> add)
    {
        _get = get;
        _set = set;
        _end = end;
        _length = Math.Max(0, length);
        _mix = mix;
        _add = add;
    }

    public Easing Ease { get; set; } = Easing.Linear;

    /// <summary>A drawn curve in place of the ease; it may leave the range from 0 to 1.</summary>
    public AnimationCurve? Curve { get; set; }

    /// <summary>There and back within one round.</summary>
    public bool PingPong { get; set; }

    /// <summary>The end is counted from the start value.</summary>
    public bool Relative { get; set; }

    protected override float ChangeLength => PingPong ? _length * 2 : _length;

    protected override void ReadStart()
    {
        _start = _get();
        if (Relative) _end = _add(_start, _end);
    }

    protected override void Change(float before, float now)
    {
        var share = _length > 0 ? now / _length : PingPong ? 2 : 1;
        if (share > 1) share = PingPong ? 2 - share : 1;
        _set(_mix(_start, _end, Curve?.Evaluate(share) ?? Ease.At(share)));
    }

    protected override void Finish() => Change(0, ChangeLength);
}
