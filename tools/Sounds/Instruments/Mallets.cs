namespace Varnok.Sounds;

/// <summary>Bars of wood and metal that are struck with something soft.</summary>
internal static class Mallets
{
    public static double[] Marimba(double hertz, double seconds, double velocity, Random random)
    {
        var decay = 1.5 * Math.Pow(262 / hertz, 0.55);
        var bar = Partial.Ring(
        [
            new(hertz, velocity, decay),
            new(hertz * 3.98, 0.36 * velocity * velocity, decay * 0.26),
            new(hertz * 9.6, 0.13 * velocity * velocity, decay * 0.08)
        ], 0.002);
        return Strike(bar, 0.5 * velocity, 1600, random);
    }

    /// <summary>Thin tongues of metal on a wooden box, plucked with the thumbs.</summary>
    public static double[] Kalimba(double hertz, double seconds, double velocity, Random random)
    {
        var decay = 1.3 * Math.Pow(440 / hertz, 0.4);
        var tongue = Partial.Ring(
        [
            new(hertz, velocity, decay),
            new(hertz * 1.003, 0.25 * velocity, decay * 0.8),
            new(hertz * 2.01, 0.1 * velocity, decay * 0.5),
            new(hertz * 5.6, 0.16 * velocity * velocity, decay * 0.12)
        ], 0.002);
        return Strike(tongue, 0.4 * velocity, 2200, random);
    }

    /// <summary>Small steel plates over a resonator: the softest of bells.</summary>
    public static double[] Celesta(double hertz, double seconds, double velocity, Random random)
    {
        var decay = 1.7 * Math.Pow(523 / hertz, 0.5);
        return Partial.Ring(
        [
            new(hertz, velocity, decay),
            new(hertz * 1.0015, 0.4 * velocity, decay * 0.9),
            new(hertz * 2.003, 0.12 * velocity, decay * 0.45),
            new(hertz * 4.02, 0.2 * velocity * velocity, decay * 0.22),
            new(hertz * 6.7, 0.07 * velocity * velocity, decay * 0.08)
        ], 0.002);
    }

    private static double[] Strike(double[] ringing, double level, double hertz, Random random)
    {
        var head = Filters.LowPass(Noise.Burst(0.03, random), hertz);
        for (var i = 0; i < Math.Min(head.Length, ringing.Length); i++) ringing[i] += head[i] * level;
        return ringing;
    }

    /// <summary>A few notes one after the other; the last one rings longest.</summary>
    public static Take Notes(string[] notes, double interval, Instrument play, Random random, double ring = 0.9)
    {
        var last = (notes.Length - 1) * interval;
        return new Take(last + ring).Run(play, notes, 0, interval, random).Damp(ring, last);
    }

    /// <summary>Lays notes into a recording, one after the other or, without an interval, as a chord.</summary>
    public static Take Run(this Take take, Instrument play, string[] notes, double start, double interval, Random random)
    {
        foreach (var (index, note) in notes.Index()) take.Add(play(Pitch.Hertz(note), 0.5, 0.75, random), start + index * interval, 0.6, -0.3 + 0.15 * index);
        return take;
    }
}
