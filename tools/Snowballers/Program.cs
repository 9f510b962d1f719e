using System.Globalization;
using Varnok;
using Varnok.Engine;
using Varnok.KELBRIN;
using Varnok.Snowballers;

// Plays snow on clouds from the first level to the last: dotnet run --project tools/Snowballers [compare] [clumsy|poor|fair|good] [SEED] [popgun|icebow|organ|giant|golden]
// A weapon that is named is used from the start, else the one that suits each level.
// The storms follow, each until its hat is won. With the word storms: only these, with how many fell in each of at least five tries.
// With the word compare: how many of twenty tries each weapon wins in each level, and the hearts that are left in all of them.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var seed = args.Where(static word => int.TryParse(word, out _)).Select(int.Parse).FirstOrDefault(1);
using var host = new HeadlessHost("aim", seed: seed);
var (slip, rest) = args.Contains("clumsy") ? (0.14f, 0.8f) : args.Contains("poor") ? (0.09f, 0.6f) : args.Contains("good") ? (0.03f, 0.25f) : (0.06f, 0.4f);
var hand = new Hand(host, slip, rest, new Random(seed));
host.Run(3);
if (args.Contains("compare"))
{
    Compare(tries: 20);
    return;
}

if (args.Contains("storms"))
{
    ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")!.Set(Campaign.LevelCount);
    Storms(least: 5);
    return;
}

Console.WriteLine("level  tries  seconds  stars  until then  weapon");
for (var level = 1; level <= Campaign.LevelCount; level++)
{
    var (start, stars, tries) = (host.World.Time.Now, Campaign.Stars, 1);
    Campaign.Take(Weapon());
    while (!hand.Play() && tries < 30) tries++;
    var now = host.World.Time.Now;
    var won = Campaign.Stars - stars;
    Console.WriteLine($"{level,5}  {tries,5}  {now - start,7:0}  {won,5}  {TimeSpan.FromSeconds(now):mm\\:ss}       {Campaign.Weapon?.ReferenceId}");
    if (tries == 30) break;
}

if (Campaign.Won == Campaign.LevelCount) Storms(least: 1);
foreach (var error in host.Errors.Take(5)) Console.WriteLine($"! {error}");

static List<DataWeaponKelbrin> Weapons() => ExtensionsBase.GetDatas<DataWeaponsKelbrin>(ReferenceType.Weapons)!.All.ToList();

void Storms(int least)
{
    Campaign.Choose(Campaign.Furthest);
    while (Campaign.Storm is { } storm)
    {
        var start = host.World.Time.Now;
        var falls = new List<int>();
        for (var tries = 0; tries < least || (tries < 30 && storm.Record is not { IsWon: true }); tries++)
        {
            Campaign.Choose(storm);
            host.World.Find<SnowBattle>()!.Prepare();
            Campaign.Take(Weapon());
            hand.Play();
            falls.Add(host.World.Find<SnowBattle>()!.Falls);
        }

        var now = host.World.Time.Now;
        Console.WriteLine($"{storm.id}, {storm.goal} asked: {string.Join(' ', falls)}; {now - start:0} s, until then {TimeSpan.FromSeconds(now):mm\\:ss}");
        Campaign.Choose(Campaign.Furthest);
        if (Campaign.Storm == storm) break;
    }
}

void Compare(int tries)
{
    ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")!.Set(Campaign.LevelCount);
    Console.WriteLine("level  " + string.Join("  ", Weapons().Select(static weapon => $"{weapon.ReferenceId.Split('.')[^1],7}")));
    for (var level = 0; level < Campaign.LevelCount; level++)
    {
        Console.Write($"{level + 1,5}");
        foreach (var weapon in Weapons())
        {
            var (wins, hearts) = (0, 0);
            for (var i = 0; i < tries; i++)
            {
                Campaign.Choose(level);
                Campaign.Take(weapon);
                if (hand.Play()) wins++;
                hearts += host.World.Find<SnowBattle>()!.Hearts;
                // A lost try would make the next one easier.
                ExtensionsBase.GetRefs<ReferenceLevelsKelbrin>(ReferenceType.Scenes)!.items[level].Record!.Win(isUnhurt: false, isHeads: false);
            }

            Console.Write($"  {wins,3} {hearts,3}");
        }

        Console.WriteLine();
    }
}

DataWeaponKelbrin Weapon()
{
    return Weapons().Find(weapon => args.Contains(weapon.ReferenceId.Split('.')[^1])) ?? Campaign.Suited?.Data as DataWeaponKelbrin ?? Campaign.Weapon!;
}
