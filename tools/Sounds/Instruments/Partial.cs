namespace Varnok.Sounds;

/// <summary>One ringing frequency of a struck or plucked thing; it dies away by 60 dB within <paramref name="Decay"/> seconds.</summary>
internal readonly record struct Partial(double Hertz, double Level, double Decay)
{
    /// <summary>Everything rings at once, with a rise that is soft enough not to click.</summary>
    public static double[] Ring(IEnumerable<Partial> partials, double rise = 0.0015)
    {
        var all = partials.Where(static partial => partial.Hertz < 16000 && partial.Level > 0).ToArray();
        var sound = new double[Take.Samples(all.Max(static partial => partial.Decay) * 1.15)];
        foreach (var partial in all)
        {
            // A turning pointer costs two products for each sample, where a sine would cost far more.
            var angle = 2 * Math.PI * partial.Hertz / Take.Rate;
            var fade = Math.Pow(0.001, 1 / (partial.Decay * Take.Rate));
            var (cos, sin) = (Math.Cos(angle) * fade, Math.Sin(angle) * fade);
            double x = partial.Level, y = 0;
            var length = Math.Min(sound.Length, Take.Samples(partial.Decay * 1.15));
            for (var i = 0; i < length; i++)
            {
                sound[i] += y;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }

        var attack = Math.Min(sound.Length, Take.Samples(rise));
        for (var i = 0; i < attack; i++) sound[i] *= (double)i / attack;
        return sound;
    }
}
