/*
 * Prints a table with a row for each file: its loudness weighed in two ways, its peak and its
 * length.
 */
namespace Varnok.Sounds;

/// <summary>Figures of finished files, for whoever compares them.</summary>
internal static class Measure
{
    public static void Print(string[] files)
    {
        Console.WriteLine($"{"",-40}{"dB(A)",8}{"laptop",8}{"peak",8}{"seconds",9}");
        foreach (var file in files)
        {
            var take = SoundFile.Read(file);
            // Keeps the last three parts of the path: a/b/c/d.ogg becomes b/c/d.ogg.
            var name = string.Join('/', file.Split('/')[^Math.Min(3, file.Split('/').Length)..]);
            Console.WriteLine($"{name,-40}{Loudness.Of(take, onLaptop: false),8:0.0}{Loudness.Of(take),8:0.0}{Loudness.Peak(take),8:0.0}{(double)take.Length / Take.Rate,9:0.00}");
        }
    }
}
