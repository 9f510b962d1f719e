/*
 * Plays matches in a headless host, one for each seed and skill, and prints a line per match and a
 * summary per skill. The arguments are read first; then Play runs once per seed, each time with a
 * host of its own, and hands the match to a MadeUpPlayer. While that plays, a callback after each
 * look updates the local counters, from which Play prints its line and builds the MatchResult for
 * the summary.
 */
using System.Diagnostics;
using System.Globalization;
using Varnok;
using Varnok.Engine;
using Varnok.Runners;

// Plays matches of the arena: dotnet run --project tools/Runners [matches] [skill ...] [xp=EXPERIENCE] [from=SEED]
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var (matches, experience, from) = (5, 0.0, 1);
var skills = new List<Skill>();
foreach (var word in args)
{
    // Enum.TryParse also takes numbers, so without the second test "3" would choose Gathers
    // instead of asking for three matches.
    if (Enum.TryParse<Skill>(word, ignoreCase: true, out var skill) && !int.TryParse(word, out _)) skills.Add(skill);
    else if (word.StartsWith("xp=", StringComparison.Ordinal)) experience = double.Parse(word[3..]);
    else if (word.StartsWith("from=", StringComparison.Ordinal)) from = int.Parse(word[5..]);
    else matches = int.Parse(word);
}

foreach (var skill in skills.Count > 0 ? skills : [.. Enum.GetValues<Skill>()])
{
    // The list is needed: the summary goes through the results several times, and a lazy query
    // would play the matches anew each time.
    var results = Enumerable.Range(from, matches).Select(seed => Play(skill, seed)).ToList();
    Console.WriteLine($"== {skill}: place {results.Average(static result => result.Place):0.0}, wins {results.Count(static result => result.Place == 1)}, out {results.Count(static result => result.IsOut)}, "
        + $"decided early {results.Count(static result => !result.IsOut && result.Decided < 90)} of {results.Count(static result => !result.IsOut)}, "
        + $"upper half {results.Count(static result => result.Place <= 5)}, grown {results.Average(static result => result.Growth):0.0} times in the middle, won by who led after 89 s {results.Count(static result => !result.IsOut && result.IsHeld)}");
}

MatchResult Play(Skill skill, int seed)
{
    using var host = new HeadlessHost("arena", seed: seed);
    host.Run(4);
    ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!.Set(experience);
    Pages.Open(Page.Base);
    host.Run(0.5);
    // PlayMatch begins by tapping "play", so notices that keep it from being active must be gone
    // first.
    MadeUpPlayer.CloseNotices(host);
    var (start, decided, first) = (host.World.Time.Now, 0.0, (PlayerHaslow?)null);
    var process = Process.GetCurrentProcess();
    var worked = process.TotalProcessorTime;
    var (looks, middle, seen, empty) = (0, 0, 0, 0);
    var (late, lateFirst, latePlace) = ("", (PlayerHaslow?)null, 0);
    // Filled in the order of MatchResult.Road, so its count is also the index of the next time to
    // wait for: road[0] is noted after 30 s, road[2] after 75 s.
    var road = new List<(int Own, int First)>();
    var player = new MadeUpPlayer(host, skill, seed);
    player.PlayMatch(() =>
    {
        looks++;
        // How the player and the leader grow through the middle of the match.
        if (host.World.Time.Now - start > MatchResult.Road[Math.Min(road.Count, MatchResult.Road.Length - 1)] && road.Count < MatchResult.Road.Length)
            road.Add((MadeUpPlayer.Own(host.World)?.Count ?? 0, host.World.FindAll<PlayerHaslow>().Max(static group => group.Count)));
        var free = FreeInSight(host.World);
        if (host.World.Time.Now - start > 45) (middle, seen, empty) = (middle + 1, seen + free, empty + (free == 0 ? 1 : 0));
        var leader = host.World.FindAll<PlayerHaslow>().Find(static group => group.Position == 1);
        // Taken once, at the first look after 89 s that finds a leader.
        if (lateFirst == null && host.World.Time.Now - start > 89) (late, lateFirst, latePlace) = (Sizes(host.World), leader, MadeUpPlayer.Own(host.World)?.Position ?? 0);
        // The time is overwritten at each change of leader, so the last one stays: changes at 20 s
        // and 63 s leave 63.
        if (leader == first) return;
        (first, decided) = (leader, host.World.Time.Now - start);
    });
    var own = MadeUpPlayer.Own(host.World)!;
    // Process keeps the figures it has read; without a refresh the processor time could be the old
    // one.
    process.Refresh();
    // Sorted by length, so that the index at 99 % gives the percentile: of 1800 frames, number
    // 1782 counting from 0.
    List<double> last = [.. player.Frames.TakeLast(30 * 60).Order()];
    Console.WriteLine($"{skill} {seed}: place {own.Position}, sizes {Sizes(host.World)} (after 89 s place {latePlace}, {late}), own and first after {string.Join('/', MatchResult.Road)} s {string.Join(' ', road.Select(static point => $"{point.Own}:{point.First}"))}, {own.Recruiter?.Kills ?? 0} leaders taken, {own.Reward!.GetAmount(VelmoreBase.Payer!)} gold, lead changed last at {decided:0} s{(first == lateFirst ? " (held)" : "")}, {(double)seen / Math.Max(1, middle):0} free people in sight after 45 s, nobody {100 * empty / Math.Max(1, middle)} % of the time, "
        + $"{(process.TotalProcessorTime - worked).TotalMilliseconds / looks / MadeUpPlayer.Reaction:0.0} ms a frame, 99 of 100 in the last 30 s below {last[last.Count * 99 / 100]:0.0} ms" + string.Concat(host.Errors.Take(1).Select(static error => " ! " + error)));
    // Growth compares the own group after 75 s and 30 s: from 10 to 40 people is 4. It is 0 if the
    // match ended before the third note.
    return new MatchResult(own.Position, own.IsDead, decided, first == lateFirst, road.Count > 2 ? (double)road[2].Own / Math.Max(1, road[0].Own) : 0);
}

static int FreeInSight(World world) => world.FindAll<PController>().Count(static unit =>
    unit.AI is AI { Neutral: true, Owner: null } && unit.Transform.Position.From3DToUI(ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)!) is { X: > 0 and < 1, Y: > 0 and < 1 });

// In order of place, the leader first, for example "120 85 out".
static string Sizes(World world) =>
    string.Join(' ', world.FindAll<PlayerHaslow>().OrderBy(static group => group.Position).Select(static group => group.IsDead ? "out" : group.Count.ToString()));

internal sealed record MatchResult(int Place, bool IsOut, double Decided, bool IsHeld, double Growth)
{
    /// <summary>Seconds of a match after which the sizes are noted.</summary>
    public static readonly int[] Road = [30, 52, 75, 89];
}
