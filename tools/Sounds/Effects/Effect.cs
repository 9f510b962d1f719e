namespace Varnok.Sounds;

/// <summary>
/// A short sound: its file's name, how loud it is beside the others, how much of the room is heard with it, and its recipe.
/// </summary>
internal sealed record Effect(string Name, double Volume, double Echo, Func<Random, Take> Record)
{
    /// <summary>Decibels from the loudness to the highest peak: many sounds at once would clip with more.</summary>
    private const double Crest = 16;

    public Take Make()
    {
        // Each sound has its own dice: changing one recipe leaves the other files as they are.
        var take = Record(new Random(Name.Aggregate(17, static (seed, letter) => unchecked(seed * 31 + letter))));
        Room.Add(take, Echo, 0.7);
        take.Filter(static side => Filters.HighPass(side, 60));
        var missing = Loudness.Set(take, Volume, Math.Min(Loudness.Ceiling, Volume + Crest));
        if (missing > 1) Console.Error.WriteLine($"{Name} is {missing:0.0} dB softer than wanted: its peak is too high. Let it ring longer.");
        take.Trim();
        return take;
    }
}
