/*
 * Runs the chosen players, or all of them if none is named, for some days each and prints up to
 * five distinct errors after each.
 */
using System.Globalization;
using Varnok.Balance;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
double days = 7;
var seed = 1;
string? folder = null;
var players = new List<Habits>();
foreach (var word in args)
{
    // The first test that fits decides, so 3 sets the days, #3 the seed, and a word that is no
    // known name becomes the folder.
    if (double.TryParse(word, out var number)) days = number;
    else if (word.StartsWith('#') && int.TryParse(word[1..], out var luck)) seed = luck;
    else if (Array.Find(Habits.All, habits => habits.Name == word) is { } known) players.Add(known);
    else folder = Path.GetFullPath(word);
}

// A folder that is missing or empty passes; Directory.CreateDirectory makes what is needed later.
if (folder != null && Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any())
{
    Console.Error.WriteLine($"{folder} holds something already: the player's files need a folder of their own.");
    return 2;
}

foreach (var habits in players.Count > 0 ? players : [.. Habits.All])
{
    Console.WriteLine($"\n=== {habits.Name} ===");
    using var life = Life.Live(habits, days, Console.Out, folder == null ? null : Directory.CreateDirectory(Path.Combine(folder, habits.Name)).FullName, seed);
    foreach (var error in life.Errors.Distinct().Take(5)) Console.WriteLine("! " + error);
}

return 0;
