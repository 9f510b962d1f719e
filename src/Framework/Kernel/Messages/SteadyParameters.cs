using System.Runtime.CompilerServices;

namespace Varnok;

/// <summary>
/// The parameters of a message that one sender tells in each frame. Their memory is used again, so whoever hears them takes
/// out at once what he needs.
/// </summary>
public sealed class SteadyParameters<TFirst, TSecond>
    where TFirst : struct
    where TSecond : struct
{
    private readonly object?[] _values = [default(TFirst), default(TSecond)];

    public object?[] With(TFirst first, TSecond second)
    {
        Unsafe.Unbox<TFirst>(_values[0]!) = first;
        Unsafe.Unbox<TSecond>(_values[1]!) = second;
        return _values;
    }
}
