using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>How values of a kind are mixed and added, for tweens.</summary>
internal sealed record TweenArithmetic<T>(Mix<T> Mix, Func<T, T, T> Add)
{
    private static readonly object? Found = Find();

    /// <summary>The arithmetic of this kind; a kind that cannot be tweened is a fault.</summary>
    public static TweenArithmetic<T> Own => (TweenArithmetic<T>?)Found ?? throw new NotSupportedException($"{typeof(T).Name} cannot be tweened");

    private static object? Find() => default(T) switch
    {
        float => new TweenArithmetic<float>(float.Lerp, static (a, b) => a + b),
        double => new TweenArithmetic<double>(static (a, b, t) => double.Lerp(a, b, t), static (a, b) => a + b),
        int => new TweenArithmetic<int>(static (a, b, t) => (int)Math.Round(double.Lerp(a, b, t)), static (a, b) => a + b),
        uint => new TweenArithmetic<uint>(static (a, b, t) => (uint)Math.Round(double.Lerp(a, b, t)), static (a, b) => a + b),
        Vector2 => new TweenArithmetic<Vector2>(Vector2.Lerp, static (a, b) => a + b),
        Vector3 => new TweenArithmetic<Vector3>(Vector3.Lerp, static (a, b) => a + b),
        Vector4 => new TweenArithmetic<Vector4>(Vector4.Lerp, static (a, b) => a + b),
        Color => new TweenArithmetic<Color>(Color.Lerp, static (a, b) => new Color(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A)),
        Rect => new TweenArithmetic<Rect>(
            static (a, b, t) => new Rect(Vector2.Lerp(a.Min, b.Min, t), Vector2.Lerp(a.Size, b.Size, t)),
            static (a, b) => new Rect(a.Min + b.Min, a.Size + b.Size)),
        // A text is written letter by letter over the old one.
        _ when typeof(T) == typeof(string) => new TweenArithmetic<string>(
            static (a, b, t) => b[..(int)(b.Length * Math.Clamp(t, 0, 1))] + (t >= 1 ? "" : a[Math.Min(a.Length, (int)(b.Length * Math.Clamp(t, 0, 1)))..]),
            static (a, b) => a + b),
        _ => null,
    };
}
