/*
 * Builds held notes sample by sample into a new buffer at Take.Rate. The four public methods fit
 * the Instrument delegate, so Band can play them. Clarinet and Reed pass their overtones to Blow,
 * while Flute and Pad run loops of their own. Each loop shapes its tone with a level that climbs
 * from zero and sinks again over a release added to the held time. Clarinet and Reed leave the
 * random generator untouched.
 */
namespace Varnok.Sounds;

/// <summary>Tones that are held: pipes, reeds and a choir of soft strings.</summary>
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
            // Bends the straight ramps into an S, so that the level starts and ends without a
            // corner: 0.25 becomes 0.156, while 0, 0.5 and 1 stay.
            level *= level * (3 - 2 * level) * velocity;
            var vibrato = Math.Clamp((time - 0.25) * 2.5, 0, 1) * Math.Sin(2 * Math.PI * 4.7 * time);
            // The phase is summed because the pitch moves; multiplying time by the current pitch
            // would make it jump. The note starts 1.2 % flat and is nearly true after 0.1 s.
            phase += 2 * Math.PI * hertz * (1 + 0.0035 * vibrato - 0.012 * Math.Exp(-time * 45)) / Take.Rate;
            var tone = Math.Sin(phase) + 0.28 * Math.Sin(2 * phase) + 0.09 * Math.Sin(3 * phase) + 0.02 * Math.Sin(4 * phase);
            sound[i] = level * (tone * (1 + 0.07 * vibrato) + 0.16 * breath[i]) * 0.6;
        }

        return sound;
    }

    /// <summary>A wide wooden pipe with a reed: hollow, as every second overtone is nearly missing.</summary>
    public static double[] Clarinet(double hertz, double seconds, double velocity, Random random) =>
        Blow(hertz, seconds * 0.92, velocity, [1, 0.04, 0.42, 0.05, 0.2 * velocity, 0.04, 0.1 * velocity], 0.035, 0.003, 0);

    /// <summary>Two tongues of brass in one box, not quite in tune with each other: an accordion, or a horn.</summary>
    public static double[] Reed(double hertz, double seconds, double velocity, Random random)
    {
        double[] overtones = [0.7, 0.55, 0.45, 0.32, 0.26, 0.16, 0.12, 0.08];
        var sound = Blow(hertz, seconds * 0.9, velocity, overtones, 0.02, 0, 0);
        // Equal seconds give both buffers the same length, which the loop below needs. At 440 Hz
        // the two beat about 1.8 times a second.
        var other = Blow(hertz * 1.004, seconds * 0.9, velocity, overtones, 0.02, 0, 1);
        for (var i = 0; i < sound.Length; i++) sound[i] = 0.4 * (sound[i] + other[i]);
        return sound;
    }

    /// <summary>
    /// The first overtone is the note itself. The phase comes in as the starting angle and then
    /// runs on. The rise must be above zero, or the first sample is 0/0.
    /// </summary>
    private static double[] Blow(double hertz, double seconds, double velocity, double[] overtones, double rise, double trembling, double phase)
    {
        const double release = 0.07;
        var sound = new double[Take.Samples(seconds + release)];
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Take.Rate;
            var level = Math.Min(1, time / rise) * Math.Min(1, (double)(sound.Length - i) / Take.Samples(release));
            phase += 2 * Math.PI * hertz * (1 + trembling * Math.Clamp((time - 0.2) * 3, 0, 1) * Math.Sin(2 * Math.PI * 5 * time)) / Take.Rate;
            var tone = 0.0;
            for (var n = 0; n < overtones.Length; n++) tone += overtones[n] * Math.Sin((n + 1) * phase);
            sound[i] = 0.6 * velocity * level * level * (3 - 2 * level) * tone;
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
            // The voices lie 0.22 % below, on and above the note, each shifted by at most 0.04 %.
            var tone = hertz * (1 + (voice - 1) * 0.0022 + (random.NextDouble() - 0.5) * 0.0008);
            var start = random.NextDouble() * 2 * Math.PI;
            for (var i = 0; i < sound.Length; i++)
            {
                var time = (double)i / Take.Rate;
                // The pitch is constant here, so the phase follows directly from time.
                var phase = start + 2 * Math.PI * tone * time;
                var level = Math.Min(1, time / rise) * Math.Min(1, (seconds + release - time) / release);
                sound[i] += velocity * level * level * (3 - 2 * level) / 3
                    * (Math.Sin(phase) + 0.3 * Math.Sin(2 * phase) + 0.13 * Math.Sin(3 * phase) + 0.05 * Math.Sin(4 * phase));
            }
        }

        return sound;
    }
}
