namespace Varnok.Sounds;

/// <summary>Small thick discs of soft metal.</summary>
internal static class Coins
{
    public static double[] Clink(double hertz, double decay) => Partial.Ring(
    [
        new(hertz, 0.5, decay),
        new(hertz * 1.51, 0.42, decay * 0.85),
        new(hertz * 2.27, 0.3, decay * 0.6),
        new(hertz * 3.19, 0.14, decay * 0.4)
    ], 0.001);

    /// <summary>A handful that falls onto others: each lands a little sooner after the last, and softer.</summary>
    public static void Pour(Take take, double at, double seconds, int count, double gain, Random random)
    {
        for (var i = 0; i < count; i++)
        {
            var when = at + seconds * Math.Pow((i + 0.5 * random.NextDouble()) / count, 0.85);
            var coin = Filters.LowPass(Clink(1500 + 1300 * random.NextDouble(), 0.1 + 0.08 * random.NextDouble()), 5200);
            take.Add(coin, when, gain * (0.6 + 0.4 * random.NextDouble()) * (1 - 0.5 * i / count), random.NextDouble() * 1.2 - 0.6);
        }
    }
}
