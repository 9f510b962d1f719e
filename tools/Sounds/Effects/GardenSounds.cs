/*
 * Makes the sounds of the farm game, from plucked notes to animals, an engine and weather. The
 * list holds short runs of notes directly and points to methods for the rest; Effect.Make runs
 * them with dice seeded by the name and sets the loudness. Dog, cat and the falling silo share
 * Throat, which turns a pitch curve into a voice. Birds and rain are loops, so what they place
 * near the end must fit the start.
 */
namespace Varnok.Sounds;

/// <summary>A small farm: wood, leaves and plucked strings, in the D major of its music.</summary>
internal static class GardenSounds
{
    public static readonly Effect[] All =
    [
        new("cart", -24, 0.03, static random => Pluck(random, "D4", 0.5)),
        new("milestone", -19, 0.1, static random => Mallets.Notes(["A4", "D5", "F#5", "A5"], 0.07, Strings.Ukulele, random, 0.7)),
        new("sow", -23, 0.02, Sow),
        new("sprout", -19, 0.08, Sprout),
        new("tractor", -28, 0.02, Tractor),
        new("dog", -19, 0.05, static random => Voices(random, (0, 330, 190), (0.19, 300, 170))),
        new("cat", -21, 0.05, Cat),
        new("silo_fall", -20, 0.05, Fall),
        new("thud", -22, 0.05, Thud),
        new("unpack", -18, 0.1, static random => Mallets.Notes(["D4", "F#4", "A4", "D5", "F#5", "A5"], 0.05, Strings.Ukulele, random, 0.7)),
        new("ring", -21, 0.08, static random => Mallets.Notes(["A5", "D6"], 0.11, Strings.Ukulele, random, 0.7)),
        new("coin", -27, 0.02, Coin),
        new("leaf", -24, 0.05, static random => Mallets.Notes(["E5", "B5"], 0.05, Strings.Ukulele, random, 0.7)),
        new("note", -20, 0.08, static random => Mallets.Notes(["F#4", "B4"], 0.09, Strings.Ukulele, random, 0.7)),
        new("level", -17, 0.15, static random => Mallets.Notes(["D4", "A4", "D5", "F#5", "A5", "D6"], 0.1, Strings.Ukulele, random, 0.7)),
        new("market", -17, 0.12, Market),
        new("tick", -28, 0.01, static random => Pluck(random, "B5", 0.12)),
        new("press", -24, 0.02, static random => Pluck(random, "A4", 0.2)),
        new("tab", -24, 0.02, static random => Pluck(random, "F#5", 0.2)),
        new("sun", -19, 0.15, static random => Mallets.Notes(["D5", "E5", "F#5", "A5", "B5", "D6"], 0.06, Strings.Ukulele, random, 0.7)),
        new("dusk", -21, 0.12, static random => Mallets.Notes(["B5", "A5", "F#5", "D5"], 0.08, Strings.Ukulele, random, 0.7)),
        new("gift", -18, 0.12, static random => Mallets.Notes(["D5", "F#5", "B5", "A5"], 0.08, Strings.Ukulele, random, 0.7)),
        new("crate", -18, 0.08, Crate),
        new("pull", -21, 0.03, Pull),
        new("birds", -34, 0.15, Birds),
        new("rain", -31, 0, Rain)
    ];

    /// <summary>A plant leaves the ground with a soft pop. Each sort plays it at a pitch of its own.</summary>
    private static Take Pull(Random random)
    {
        var take = new Take(0.42);
        // The bubble at A4 is the pop; the kalimba follows 0.02 later, an octave higher.
        take.Add(Water.Bubble(Pitch.Hertz("A4"), 0.07, 0.5), 0, 0.6);
        take.Add(Mallets.Kalimba(Pitch.Hertz("A5"), 0.3, 0.6, random), 0.02, 0.5);
        return take.Damp(0.4, 0.02);
    }

    private static Take Pluck(Random random, string note, double seconds)
    {
        // The take is just as long as the note asked for, so the same recipe serves the cart's 0.5
        // seconds and the tick's 0.12.
        var take = new Take(seconds);
        take.Add(Drums.Wood(Pitch.Hertz(note), 0.5, random, 0.06), 0, 0.5);
        take.Add(Mallets.Marimba(Pitch.Hertz(note), seconds, 0.5, random), 0, 0.5);
        return take.Damp(seconds, 0);
    }

    /// <summary>Seeds fall on loose earth.</summary>
    private static Take Sow(Random random)
    {
        var take = new Take(0.2);
        // The seeds land 0.03 apart and ever softer: 0.5, 0.42, 0.34 and 0.26.
        for (var i = 0; i < 4; i++) take.Add(Filters.LowPass(Noise.Burst(0.05, random), 1800), i * 0.03, 0.5 - (0.08 * i));
        take.Add(Drums.Wood(240, 0.4, random, 0.07), 0, 0.4);
        return take;
    }

    private static Take Sprout(Random random)
    {
        var take = new Take(0.8);
        take.Add(Noise.Whoosh(0.25, 400, 1600, 0.7, random), 0, 0.5);
        take.Add(Water.Bubble(370, 0.12, 0.6), 0.16, 0.7);
        // The notes wait until the bubble at 0.16 has begun, then climb a fifth from D5 to A5.
        take.Add(Mallets.Kalimba(Pitch.Hertz("D5"), 0.5, 0.7, random), 0.2, 0.5);
        take.Add(Mallets.Kalimba(Pitch.Hertz("A5"), 0.5, 0.7, random), 0.28, 0.4);
        return take.Damp(0.5, 0.28);
    }

    /// <summary>A one-cylinder engine that takes a step at a time.</summary>
    private static Take Tractor(Random random)
    {
        var take = new Take(0.95);
        // Nine strokes, 0.1 apart, start from 0 to 0.8; the take of 0.95 leaves room for the last
        // burst, which ends at 0.87.
        for (var i = 0; i < 9; i++)
        {
            take.Add(Drums.Thump(0.35, random), i * 0.1, 0.45);
            take.Add(Filters.LowPass(Noise.Burst(0.07, random), 700), i * 0.1, 0.5);
        }

        return take;
    }

    /// <summary>Short calls out of a throat: where each starts, and from where to where its pitch falls.</summary>
    private static Take Voices(Random random, params (double At, double From, double To)[] calls)
    {
        var take = new Take(0.45);
        foreach (var (at, from, to) in calls)
        {
            // Each call lasts 0.13, so the dog's second bark at 0.19 comes after a gap of 0.06. In
            // a take of 0.45 a call has to start by 0.32 to fit whole.
            take.Add(Throat(0.13, part => from + ((to - from) * part), 0.25, random), at, 0.8);
        }

        return take;
    }

    private static Take Cat(Random random)
    {
        var take = new Take(0.7);
        // The pitch rises from 560 to 820 a little over a third of the way in, then sinks back to
        // 560 more slowly.
        take.Add(Throat(0.55, static part => 560 + (260 * Math.Sin(Math.PI * Math.Pow(part, 0.7))), 0.05, random), 0, 0.7);
        return take;
    }

    /// <summary>
    /// Gives samples of a voice: pitch takes the part of the sound that has passed, from 0 to just
    /// under 1, and returns hertz; breath is how much noise is mixed in.
    /// </summary>
    private static double[] Throat(double seconds, Func<double, double> pitch, double breath, Random random)
    {
        var sound = new double[Take.Samples(seconds)];
        var phase = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var part = (double)i / sound.Length;
            // Summing the phase keeps the wave unbroken while the pitch slides.
            phase += 2 * Math.PI * pitch(part) / Take.Rate;
            var tone = 0.0;
            // Eight overtones, each weaker in step with its number, give a buzz that the moving
            // band below can shape into a vowel.
            for (var n = 1; n <= 8; n++) tone += Math.Sin(n * phase) / n;
            // The swell starts at zero and fades out at the end, so the voice doesn't click. The
            // dice are thrown for each sample even when breath is 0, so a new length changes what
            // later layers draw.
            sound[i] = Math.Pow(Math.Sin(Math.PI * Math.Pow(part, 0.6)), 1.3) * (tone + (breath * ((random.NextDouble() * 2) - 1)));
        }

        // The mouth opens and closes.
        return Filters.MovingBand(sound, static part => 600 + (900 * Math.Sin(Math.PI * part)), 1.2);
    }

    private static Take Fall(Random random)
    {
        var take = new Take(0.8);
        take.Add(Noise.Whoosh(0.7, 1500, 300, 0.8, random), 0, 0.6);
        // A faint whistle slides from 900 to 400 under the whoosh and lasts as long.
        take.Add(Throat(0.7, static part => 900 - (500 * part), 0, random), 0, 0.12);
        return take;
    }

    private static Take Thud(Random random)
    {
        var take = new Take(0.5);
        take.Add(Drums.Thump(0.9, random), 0, 0.9);
        take.Add(Drums.Wood(130, 0.8, random, 0.2), 0, 0.8);
        take.Add(Drums.Wood(260, 0.4, random, 0.1), 0.08, 0.3);
        return take;
    }

    private static Take Coin(Random random)
    {
        var take = new Take(0.25);
        // One coin at a fixed pitch, where the coins that Pour drops in the market vary from 1500
        // to 2800.
        take.Add(Coins.Clink(1760, 0.15), 0, 0.4);
        return take.Damp(0.25, 0);
    }

    private static Take Market(Random random)
    {
        var take = Mallets.Notes(["D4", "F#4", "A4", "D5", "A4", "D5", "F#5"], 0.08, Strings.Ukulele, random, 0.7);
        // Ten coins fall between 0.1 and 0.7, over the notes and a little past the start of the
        // last one at 0.48.
        Coins.Pour(take, 0.1, 0.6, 10, 0.16, random);
        return take;
    }

    private static Take Crate(Random random)
    {
        var take = Mallets.Notes(["D4", "A4", "D5", "F#5", "A5"], 0.07, Strings.Ukulele, random, 0.7);
        // The knocks go on top of the finished run, at its very start, so the lid is heard with
        // the first notes.
        take.Add(Drums.Wood(180, 0.8, random, 0.15), 0, 0.8);
        take.Add(Drums.Wood(310, 0.5, random, 0.1), 0.05, 0.5);
        return take;
    }

    /// <summary>Two birds far off who talk now and then. It repeats without a seam.</summary>
    private static Take Birds(Random random)
    {
        var take = new Take(9, loops: true);
        // Each entry is a start, a middle pitch and a count of chirps. The last group ends by
        // about 7.3 of the 9 seconds, so no chirp crosses the seam.
        foreach (var (at, high, count) in ((double, double, int)[])[(0.4, 2900, 4), (2.6, 2300, 2), (4.1, 2950, 3), (6.9, 2350, 3)])
        {
            for (var i = 0; i < count; i++)
            {
                var chirp = new double[Take.Samples(0.09)];
                var phase = 0.0;
                for (var n = 0; n < chirp.Length; n++)
                {
                    var part = (double)n / chirp.Length;
                    // One full swing in each chirp: from 2900 up to 3400, down to 2400 and back to
                    // 2900.
                    phase += 2 * Math.PI * (high + (500 * Math.Sin(Math.PI * 2 * part))) / Take.Rate;
                    chirp[n] = Math.Sin(phase) * Math.Pow(Math.Sin(Math.PI * part), 2);
                }

                // The pitch also tells which bird it is: those above 2600 sit on one side, the
                // others opposite. Chirps follow each other by 0.14 to 0.16, longer than the 0.09
                // that one lasts.
                take.Add(chirp, at + (i * (0.14 + (0.02 * random.NextDouble()))), 0.25, high > 2600 ? -0.4 : 0.4);
            }
        }

        return take;
    }

    private static Take Rain(Random random)
    {
        var take = new Take(4, loops: true);
        // Five seconds of noise for a loop of four: the extra second is what overlaps the start,
        // so both lengths must change together.
        var air = Filters.LowPass(Filters.HighPass(Noise.White(5, random), 500), 3000);
        // Its end is laid over its start.
        for (var i = 0; i < Take.Rate; i++)
        {
            var part = (double)i / Take.Rate;
            // The first second fades in and the last fades out in mirror image. With square roots
            // the squares of both gains add up to 1, as in 0.25 + 0.75, so the overlap stays as
            // loud as the rest; straight fades would dip in the middle.
            air[i] *= Math.Sqrt(part);
            air[air.Length - 1 - i] *= Math.Sqrt(part);
        }

        take.Add(air, 0, 0.2);
        // Drops may start anywhere in the four seconds, each with its own pitch and loudness, so
        // the rain has no beat.
        for (var i = 0; i < 90; i++) take.Add(Water.Bubble(700 + (900 * random.NextDouble()), 0.03, 0.3), 4 * random.NextDouble(), 0.12 * random.NextDouble());
        return take;
    }
}
