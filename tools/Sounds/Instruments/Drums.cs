namespace Varnok.Sounds;

/// <summary>Soft percussion: nothing here is louder than a hand on wood.</summary>
internal static class Drums
{
    public static double[] Shaker(double velocity, Random random)
    {
        var sand = Noise.Swell(0.05 + 0.05 * velocity, 0.35, random);
        for (var i = 0; i < sand.Length; i++) sand[i] *= velocity;
        return Filters.LowPass(Filters.HighPass(sand, 3800), 9000);
    }

    /// <summary>A large flat drum, played with the hand; its skin gives way, so its pitch sinks.</summary>
    public static double[] Frame(double velocity, Random random)
    {
        var sound = new double[Take.Samples(0.42)];
        var skin = Filters.LowPass(Noise.Burst(0.05, random), 700);
        var phase = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Take.Rate;
            phase += 2 * Math.PI * (72 + 45 * Math.Exp(-time * 28)) / Take.Rate;
            var fade = Math.Min(1, time / 0.003) * Math.Exp(-time * 13) * Math.Min(1, (sound.Length - i) / 2000.0);
            sound[i] = velocity * (fade * (Math.Sin(phase) + 0.2 * Math.Sin(1.59 * phase)) + (i < skin.Length ? 0.5 * skin[i] : 0));
        }

        return sound;
    }

    /// <summary>
    /// A smaller drum under a stick, for effects: its overtones make it heard where small loudspeakers swallow the tone itself.
    /// </summary>
    public static double[] Thump(double velocity, Random random, double hertz = 120)
    {
        var skin = new double[Take.Samples(0.4)];
        var slap = Filters.LowPass(Noise.Burst(0.045, random), 2400);
        // How a round skin swings: the tones are no multiples of each other, and high ones end first.
        (double Tone, double Level, double Fade)[] ways = [(1, 0.7, 13), (1.59, 0.65, 15), (2.14, 0.6, 18), (2.65, 0.5, 22), (3.5, 0.4, 28), (4.6, 0.25, 36)];
        var turns = 0.0;
        for (var i = 0; i < skin.Length; i++)
        {
            var time = (double)i / Take.Rate;
            turns += 2 * Math.PI * hertz * (1 + 0.5 * Math.Exp(-time * 30)) / Take.Rate;
            foreach (var (tone, level, fade) in ways) skin[i] += level * Math.Exp(-time * fade) * Math.Sin(tone * turns);
            skin[i] *= 0.6 * velocity * Math.Min(1, time / 0.002) * Math.Min(1, (skin.Length - i) / 2000.0);
            if (i < slap.Length) skin[i] += 0.5 * velocity * slap[i];
        }

        return skin;
    }

    /// <summary>Wires on a snare drum, brushed or struck softly.</summary>
    public static double[] Brush(double velocity, Random random)
    {
        var wires = Filters.LowPass(Filters.HighPass(Noise.Burst(0.1 + 0.08 * velocity, random), 900), 5200);
        var skin = Partial.Ring([new(185, 0.5 * velocity, 0.12), new(294, 0.3 * velocity, 0.08)], 0.001);
        for (var i = 0; i < wires.Length; i++) wires[i] = 0.7 * velocity * wires[i] + (i < skin.Length ? 0.6 * skin[i] : 0);
        return wires;
    }

    /// <summary>A hollow piece of wood.</summary>
    public static double[] Wood(double hertz, double velocity, Random random, double decay = 0.11)
    {
        var wood = Partial.Ring(
        [
            new(hertz, velocity, decay),
            new(hertz * 1.62, 0.45 * velocity, decay * 0.7),
            new(hertz * 2.57, 0.25 * velocity * velocity, decay * 0.45),
            new(hertz * 4.1, 0.1 * velocity * velocity, decay * 0.3)
        ], 0.001);
        var touch = Filters.LowPass(Noise.Burst(0.018, random), hertz * 4);
        for (var i = 0; i < Math.Min(touch.Length, wood.Length); i++) wood[i] += touch[i] * 0.4 * velocity;
        return wood;
    }
}
