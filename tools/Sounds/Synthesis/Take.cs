namespace Varnok.Sounds;

/// <summary>
/// A stereo recording that sounds are laid into. A looping one carries what rings over its end on at its start, so it can
/// be repeated without a seam.
/// </summary>
internal sealed class Take
{
    public const int Rate = 44100;

    private readonly bool _loops;

    public Take(double seconds, bool loops = false)
    {
        _loops = loops;
        Left = new double[Samples(seconds)];
        Right = new double[Left.Length];
    }

    public double[] Left { get; private set; }

    public double[] Right { get; private set; }

    public int Length => Left.Length;

    public bool Loops => _loops;

    /// <summary>Loops are long and are packed, unless they are so short that a seam in the packing would be heard.</summary>
    public bool IsPacked => _loops && Length > Samples(3);

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Lays a sound in; a pan of -1 is left, 1 is right.</summary>
    public Take Add(double[] sound, double at = 0, double gain = 1, double pan = 0)
    {
        var left = gain * Math.Cos((pan + 1) * Math.PI / 4);
        var right = gain * Math.Sin((pan + 1) * Math.PI / 4);
        var start = Samples(at);
        if (_loops) start = (start % Length + Length) % Length;
        for (var i = 0; i < sound.Length; i++)
        {
            var place = start + i;
            if (place >= Length)
            {
                if (!_loops) break;
                place %= Length;
            }

            Left[place] += sound[i] * left;
            Right[place] += sound[i] * right;
        }

        return this;
    }

    /// <summary>
    /// Lays a hand on everything that rings, once the last note is struck at <paramref name="after"/>: it dies away by 60 dB
    /// within this time, whatever its own decay is.
    /// </summary>
    public Take Damp(double seconds, double after)
    {
        for (var i = Samples(after); i < Length; i++)
        {
            var gain = Math.Pow(0.001, (i - Samples(after)) / (seconds * Rate));
            Left[i] *= gain;
            Right[i] *= gain;
        }

        return this;
    }

    public void Scale(double gain)
    {
        for (var i = 0; i < Length; i++)
        {
            Left[i] *= gain;
            Right[i] *= gain;
        }
    }

    /// <summary>Rounds all peaks off below a level; what is soft stays as it is.</summary>
    public void Press(double level)
    {
        for (var i = 0; i < Length; i++)
        {
            Left[i] = level * Math.Tanh(Left[i] / level);
            Right[i] = level * Math.Tanh(Right[i] / level);
        }
    }

    /// <summary>Runs each side through a filter that answers a new array.</summary>
    public void Filter(Func<double[], double[]> filter)
    {
        Left = Side(Left);
        Right = Side(Right);

        // A loop is filtered twice over, so that the filter starts as it will end.
        double[] Side(double[] side) => _loops ? filter([.. side, .. side])[side.Length..] : filter(side);
    }

    /// <summary>How far the sound jumps where a loop comes round, beyond the way that it was going.</summary>
    public double Step()
    {
        // Two samples, as small files were filled up from half the rate.
        double way = Left[2] - Left[0] + Left[^1] - Left[^3];
        return Math.Abs(Left[0] - Left[^1] - way / 4);
    }

    /// <summary>Lets a loop begin a little earlier.</summary>
    public void Turn(double seconds)
    {
        var first = Length - Samples(seconds);
        Left = [.. Left[first..], .. Left[..first]];
        Right = [.. Right[first..], .. Right[..first]];
    }

    /// <summary>Cuts the silence at the end and rounds both ends off, so that neither clicks.</summary>
    public void Trim()
    {
        if (_loops) return;
        var end = Length;
        while (end > 1 && Math.Abs(Left[end - 1]) < 0.0004 && Math.Abs(Right[end - 1]) < 0.0004) end--;
        Left = Left[..end];
        Right = Right[..end];
        var rise = Math.Min(end, Samples(0.0007));
        var fall = Math.Min(end / 3, Samples(0.03));
        for (var i = 0; i < rise; i++) Soften(i, (double)i / rise);
        for (var i = 0; i < fall; i++) Soften(end - 1 - i, (double)i / fall);

        void Soften(int place, double part)
        {
            var gain = 0.5 - 0.5 * Math.Cos(Math.PI * part);
            Left[place] *= gain;
            Right[place] *= gain;
        }
    }
}
