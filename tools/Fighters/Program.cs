/*
 * Takes its settings from the command line by the kind of word rather than by fixed position and
 * builds one host and one fighter from them. The fighter signs in once, before the first match;
 * then each match prints a line, followed by the friends' totals and at most five errors of the
 * host.
 */
using System.Globalization;
using Varnok;
using Varnok.Engine;
using Varnok.Fighters;
using Varnok.UI;

// Plays the shooter or the bazaar from the first day on: dotnet run --project tools/Fighters [matches] [shooter|drumbel] [two|four] [skill] [SEED] [EXPERIENCE] [map=harbour]
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var numbers = args.Where(static word => int.TryParse(word, out _)).Select(int.Parse).ToList();
var (matches, seed) = (numbers.ElementAtOrDefault(0) is var count and > 0 ? count : 40, numbers.ElementAtOrDefault(1));
// Enum.TryParse accepts digits too, so whole numbers are refused here; otherwise the count of
// matches could pass as a skill.
var skill = args.Select(static word => Enum.TryParse<Skill>(word, ignoreCase: true, out var known) && !int.TryParse(word, out _) ? known : (Skill?)null).FirstOrDefault(static known => known != null) ?? Skill.Fair;
using var host = new HeadlessHost(args.Contains("drumbel") ? "drumbel" : "shooter", seed: seed);
var map = args.FirstOrDefault(static word => word.StartsWith("map=", StringComparison.Ordinal))?[4..] ?? "";
var fighter = new Fighter(host, skill, seed, args.FirstOrDefault(static word => word is "two" or "four") ?? "", map);
fighter.SignIn(numbers.ElementAtOrDefault(2));
for (var match = 1; match <= matches; match++) Console.WriteLine($"{match,3}  {fighter.PlayMatch()}");
Console.WriteLine($"Friends beat {fighter.Friends.Frags} and fell {fighter.Friends.Falls} times");
foreach (var error in host.Errors.Take(5)) Console.WriteLine($"! {error}");
