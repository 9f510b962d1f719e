namespace Varnok.Sounds;

/// <summary>Tones that are held: a wooden flute and a choir of soft strings.</summary>
internal static class Winds
{
    public static double[] Flute(double hertz, double seconds, double velocity, Random random)
    {
        const double release = 0.12;
        var sound = new double[Take.Samples(seconds * 0.94 + release)];
        var breath = Filters.BandPass(Noise.White((double)sound.Length / Take.Rate, random), Math.Min(hertz * 2, 3500), 1.5);
        var phase = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Take.Rate;
            var left = (double)(sound.Length - i) / Take.Rate;
            var level = Math.Min(1, time / 0.07) * Math.Min(1, left / release);
            level *= level * (3 - 2 * level) * velocity;
            var vibrato = Math.Clamp((time - 0.25) * 2.5, 0, 1) * Math.Sin(2 * Math.PI * 4.7 * time);
            phase += 2 * Math.PI * hertz * (1 + 0.0035 * vibrato - 0.012 * Math.Exp(-time * 45)) / Take.Rate;
            var tone = Math.Sin(phase) + 0.28 * Math.Sin(2 * phase) + 0.09 * Math.Sin(3 * phase) + 0.02 * Math.Sin(4 * phase);
            sound[i] = level * (tone * (1 + 0.07 * vibrato) + 0.16 * breath[i]) * 0.6;
        }

        return sound;
    }

    /// <summary>One of many voices that swell in and out; several together make a cloud.</summary>
    public static double[] Pad(double hertz, double seconds, double velocity, Random random)
    {
        var (rise, release) = (Math.Min(0.9, seconds * 0.45), 1.1);
        var sound = new double[Take.Samples(seconds + release)];
        for (var voice = 0; voice < 3; voice++)
        {
            var tone = hertz * (1 + (voice - 1) * 0.0022 + (random.NextDouble() - 0.5) * 0.0008);
            var start = random.NextDouble() * 2 * Math.PI;
            for (var i = 0; i < sound.Length; i++)
            {
                var time = (double)i / Take.Rate;
                var phase = start + 2 * Math.PI * tone * time;
                var level = Math.Min(1, time / rise) * Math.Min(1, (seconds + release - time) / release);
                sound[i] += velocity * level * level * (3 - 2 * level) / 3
                    * (Math.Sin(phase) + 0.3 * Math.Sin(2 * phase) + 0.13 * Math.Sin(3 * phase) + 0.05 * Math.Sin(4 * phase));
            }
        }

        return sound;
    }
}
