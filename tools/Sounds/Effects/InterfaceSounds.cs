namespace Varnok.Sounds;

/// <summary>What the hand does: buttons and counters.</summary>
internal static class InterfaceSounds
{
    public static readonly Effect[] All =
    [
        new("click", -26, 0.03, Click),
        new("counter", -24, 0.06, Counter)
    ];

    /// <summary>A fingertip on warm wood.</summary>
    private static Take Click(Random random)
    {
        var take = new Take(0.3);
        take.Add(Drums.Wood(392, 0.45, random, 0.07), 0, 0.8);
        take.Add(Drums.Wood(587, 0.25, random, 0.05), 0.012, 0.35);
        return take;
    }

    /// <summary>A purse is touched: the click, with a coin or two in it.</summary>
    private static Take Counter(Random random)
    {
        var take = new Take(0.5);
        take.Add(Drums.Wood(392, 0.4, random, 0.06), 0, 0.6);
        Coins.Pour(take, 0.012, 0.07, 2, 0.3, random);
        return take;
    }
}
