using System.Globalization;
using Varnok.Balance;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var days = args.Select(static word => double.TryParse(word, out var number) ? number : 0).FirstOrDefault(static number => number > 0, 7);
var players = Habits.All.Where(habits => args.Contains(habits.Name)).ToArray();
foreach (var habits in players.Length > 0 ? players : Habits.All)
{
    Console.WriteLine($"\n=== {habits.Name} ===");
    using var life = Life.Live(habits, days, Console.Out);
    foreach (var error in life.Errors.Distinct().Take(5)) Console.WriteLine("! " + error);
}
