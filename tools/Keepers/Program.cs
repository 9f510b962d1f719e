/*
 * Lets each named player, or all known ones when none is named, live through the given days in
 * turn, and prints up to five different errors after each.
 */
using System.Globalization;
using Varnok.Keepers;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
double days = 7;
string? folder = null;
var players = new List<Habits>();
foreach (var word in args)
{
    // The order of the tests matters: whatever is neither a number nor a known name becomes the
    // folder, and of several numbers or folders the last one counts.
    if (double.TryParse(word, out var number)) days = number;
    else if (Array.Find(Habits.All, habits => habits.Name == word) is { } known) players.Add(known);
    else folder = Path.GetFullPath(word);
}

foreach (var habits in players.Count > 0 ? players : [.. Habits.All])
{
    Console.WriteLine($"\n=== {habits.Name} ===");
    using var life = Keeper.Live(habits, days, Console.Out, folder == null ? null : Directory.CreateDirectory(Path.Combine(folder, habits.Name)).FullName);
    foreach (var error in life.Waters.Errors.Distinct().Take(5)) Console.WriteLine("! " + error);
}
