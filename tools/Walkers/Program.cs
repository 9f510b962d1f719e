/*
 * Plays the crossing game without a screen, to show how hard its levels are. By default it plays
 * each level with three kinds of player over a row of seeds and prints a table of wins; "evening"
 * plays one game on from level to level instead. Both start a host first, then read the game's
 * state through static classes, and leave the steering to Walker.
 */
using System.Globalization;
using Varnok;
using Varnok.Engine;
using Varnok.QUORLAND;
using Varnok.Walkers;

// Leads the ducklings home, each level several times: dotnet run --project tools/Walkers [runs] [first level] [last level]
// One evening of a middling hand, whose chain grows with each win: dotnet run --project tools/Walkers evening
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// Looked at before the numbers, as int.Parse would throw on the word.
if (args is ["evening"])
{
    PlayEvening();
    return;
}

var numbers = args.Select(int.Parse).ToArray();
var runs = numbers.Length > 0 ? numbers[0] : 10;
var first = numbers.Length > 1 ? numbers[1] : 1;
var last = numbers.Length > 2 ? numbers[2] : 10;
Console.WriteLine("level                    good        middling          clumsy   (wins, seconds of a win)");
for (var level = first; level <= last; level++)
{
    var line = $"{level,5}  ";
    // Margin in seconds, share of lapses and frames of delay, in the order of the table's columns;
    // 15 frames are a quarter of a second.
    foreach (var (margin, lapses, late) in new[] { (0.1f, 0.005f, 10), (0.3f, 0.015f, 15), (0.5f, 0.04f, 20) })
    {
        var wins = new List<double>();
        // The same seeds serve all three players, so their columns can be compared.
        for (var seed = 1; seed <= runs; seed++)
        {
            if (Play(level, new Habits(margin, lapses, late), seed) is { } seconds) wins.Add(seconds);
        }

        // Whole-number division rounds down: 2 wins of 3 show as 66%. Runs must be at least 1, and
        // Average needs the guard because it throws on an empty list.
        line += $"{100 * wins.Count / runs,10}% {(wins.Count > 0 ? wins.Average() : 0),3:0} s";
    }

    Console.WriteLine(line);
}

static void PlayEvening()
{
    using var host = new HeadlessHost("crossing");
    host.Run(4);
    var levels = ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes)!;
    // Ends once Current reaches 33, or after 100 runs if the player gets stuck.
    for (var run = 1; run <= 100 && levels.Current < 33; run++)
    {
        var (level, chain, start) = (levels.Current + 1, host.World.Find<GameControllerTanvel>()!.CurrentUnits.Count, host.World.Time.Now);
        if (VelmoreBase.UI!.CurrentPage == Page.Base) host.Hand.Press(Key.Space);
        host.Run(0.5);
        new Walker(host, new Habits(0.3f, 0.015f, 15), run).Play();
        Console.WriteLine($"{start / 60,5:0.0} min  level {level,2} with {chain}: {(VelmoreBase.UI!.CurrentPage == Page.Result ? "home" : "hit")} after {host.World.Time.Now - start:0} s, "
            + $"{ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!.Value} coins");
        host.Run(2);
        host.Hand.Press(Key.Space);
        host.Run(4);
        Grow(host);
    }
}

// Whatever the player can pay is built at once.
static void Grow(HeadlessHost host)
{
    var pen = ExtensionsBase.GetData<DataEnclosureTanvel>(ReferenceType.Lorrish, "enclosures.garden")!;
    // Asked once after each run; a refusal skips the message and the three seconds of waiting.
    if (!pen.Upgrade(VelmoreBase.Payer!)) return;
    Console.WriteLine($"           garden: step {pen.Level}");
    host.Run(3);
}

static double? Play(int level, Habits habits, int seed)
{
    using var host = new HeadlessHost("crossing", seed: seed);
    host.Run(1);
    var levels = ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes)!;
    // Ends the levels before this one without playing them: for level 3 that is two calls.
    for (var i = 1; i < level; i++) levels.EndLevel(false, 0);
    // Who comes from the level before brings its chain along.
    if (level > 1) ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.chain")!.Set(9);
    Pages.Open(Page.Base);
    host.Run(4);
    host.Tap("start");
    // Taken after the tap, so that the waiting before it doesn't count towards the seconds of a
    // win.
    var start = host.World.Time.Now;
    if (!new Walker(host, habits, seed).Play()) Console.WriteLine($"level {level}, seed {seed}: still on the way after {host.World.Time.Now - start:0} s, strip {host.World.Find<GameControllerTanvel>()!.CurrentUnits[^1].CurrentStage}");
    foreach (var error in host.Errors) Console.WriteLine(error);
    // Null stands for no win, whether the chain was hit or time ran out.
    return VelmoreBase.UI!.CurrentPage == Page.Result ? host.World.Time.Now - start : null;
}
