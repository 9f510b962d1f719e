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
