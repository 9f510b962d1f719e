namespace Varnok.Sounds;

/// <summary>The taxi's engine. It is heard all the time, so it purrs low and soft; the game bends it with the speed.</summary>
internal static class TaxiSounds
{
    private const double Seconds = 2;
    private const double Hertz = 74;

    public static readonly Effect[] All = [new("engine", -29, 0, Engine)];

    private static Take Engine(Random random)
    {
        var purr = new double[Take.Samples(Seconds)];
        for (var i = 0; i < purr.Length; i++)
        {
            // Whole numbers of waves fit into the loop. Every second stroke is a little weaker, as in a real engine.
            var wave = 2 * Math.PI * Hertz * i / Take.Rate;
            var stroke = 1 + (0.25 * Math.Sin(wave / 2)) + (0.08 * Math.Sin(2 * Math.PI * 3 * i / purr.Length));
            for (var overtone = 1; overtone <= 7; overtone++) purr[i] += stroke * Math.Sin((overtone * wave) + overtone) / Math.Pow(overtone, 1.4);
        }

        var take = new Take(Seconds, loops: true).Add(purr, 0, 0.5).Add(Noise.White(Seconds, random), 0, 0.12);
        take.Filter(static side => Filters.LowPass(side, 420));
        return take;
    }
}
