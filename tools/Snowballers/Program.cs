using System.Globalization;
using Varnok;
using Varnok.Engine;
using Varnok.KELBRIN;
using Varnok.Snowballers;

// Plays snow on clouds from the first level to the last: dotnet run --project tools/Snowballers [clumsy|poor|fair|good|blind] [SEED] [popgun|icebow|organ|giant|golden|rainbow]
// A weapon that is named is used throughout, from the start; else the player takes his next one after each lost try.
// A blind player hammers on the key, which should win him little. What isn't won in 20 tries is left out.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
const int MostTries = 20;
var seed = args.Where(static word => int.TryParse(word, out _)).Select(int.Parse).FirstOrDefault(1);
using var host = new HeadlessHost("aim", seed: seed);
var isBlind = args.Contains("blind");
var (slip, rest) = isBlind ? (0, 0.05f) : args.Contains("clumsy") ? (0.14f, 0.8f) : args.Contains("poor") ? (0.09f, 0.6f) : args.Contains("good") ? (0.03f, 0.25f) : (0.06f, 0.4f);
var hand = new Hand(host, slip, rest, isBlind, new Random(seed));
host.Run(3);
var weapons = ExtensionsBase.GetDatas<DataWeaponsKelbrin>(ReferenceType.Weapons)!.All.ToList();
var named = weapons.Find(weapon => args.Contains(weapon.ReferenceId.Split('.')[^1]));
if (named != null) Campaign.Take(named);

Console.WriteLine("level  tries  seconds  until then  weapon");
var (all, won) = (0, 0);
for (var level = 1; level <= Campaign.LevelCount; level++)
{
    var (start, tries) = (host.World.Time.Now, 1);
    while (!hand.Play() && tries < MostTries)
    {
        tries++;
        if (named == null) TakeNext();
    }

    all += tries;
    var now = host.World.Time.Now;
    Console.WriteLine($"{level,5}  {tries,5}  {now - start,7:0}  {TimeSpan.FromSeconds(now):mm\\:ss}       {Campaign.Weapon?.ReferenceId}");
    if (Campaign.Won < level) Campaign.Win();
    else won++;
}

Console.WriteLine($"{all} tries for {won} of {Campaign.LevelCount} levels");
foreach (var error in host.Errors.Take(5)) Console.WriteLine($"! {error}");

void TakeNext()
{
    var owned = weapons.FindAll(static weapon => Campaign.Owns(weapon.Reference!));
    Campaign.Take(owned[(owned.IndexOf(Campaign.Weapon!) + 1) % owned.Count]);
}
