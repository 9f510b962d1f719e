using System.Diagnostics;
using Varnok.Sounds;

// Plays and records every sound of the games: dotnet run --project tools/Sounds [folder] [name ...]
if (!File.Exists("Varnok.slnx") && args.Length == 0)
{
    Console.Error.WriteLine("Run this from the root of the repository, or name the folder.");
    return 1;
}

var wanted = args.Skip(1).ToHashSet();
(string Game, bool IsSmall, Effect[] Effects)[] games =
[
    ("merge", false, [.. BoardSounds.All, .. TrackSounds.All, .. MoneySounds.All, .. InterfaceSounds.All]),
    ("brain", true, PageSounds.All),
    ("maze", true, MazeSounds.All),
    ("crossing", true, CrossingSounds.All),
    ("blocks", true, BlockSounds.All),
    ("battle", true, [.. WeaponSounds.All, .. InterfaceSounds.All.Where(static effect => effect.Name == "click")]),
    ("epoch", true, CreatureSounds.All),
    ("hopper", true, HopperSounds.All),
    ("arena", true, ArenaSounds.All),
    ("shooter", true, PaintSounds.All),
    ("crops", true, GardenSounds.All),
    ("aim", true, SnowSounds.All),
    ("driving", true, TaxiSounds.All)
];
foreach (var (game, isSmall, effects) in games)
{
    foreach (var effect in effects)
    {
        if (wanted.Count > 0 && !wanted.Contains(effect.Name)) continue;
        var take = effect.Make();
        var file = Path.Combine(FolderOf(game), effect.Name + ".wav");
        WavFile.Write(file, take, isSmall);
        Report(effect.Name, take);
        if (take.Loops && !Compress(file)) return 1;
    }
}

(string Game, string Name, Func<Take> Record)[] music =
[
    ("merge", "music_slow", SlowPiece.Record), ("merge", "music_fast", FastPiece.Record),
    ("epoch", "music_warm", DriftPieces.Warm), ("epoch", "music_clear", DriftPieces.Clear),
    ("crops", "music", GardenPiece.Record), ("hopper", "music", HopperPiece.Record),
    ("driving", "music", PlayPieces.Taxi), ("maze", "music", PlayPieces.Maze),
    ("crossing", "music", PlayPieces.Ducklings), ("blocks", "music", PlayPieces.Blocks),
    ("shooter", "music_battle", PaintPieces.Battle), ("shooter", "music_evening", PaintPieces.Evening),
    ("arena", "music_run", CrowdPieces.Run), ("arena", "music_stroll", CrowdPieces.Stroll),
    ("aim", "music", SnowPiece.Record)
];
foreach (var (game, name, record) in music)
{
    if (wanted.Count > 0 && !wanted.Contains(name) && !wanted.Contains(game)) continue;
    var take = record();
    var file = Path.Combine(FolderOf(game), name + ".wav");
    WavFile.Write(file, take, isSmall: game != "merge");
    Report(name, take);
    if (!Compress(file)) return 1;
}

return 0;

string FolderOf(string game) => Directory.CreateDirectory(args.Length > 0 ? args[0] : Path.Combine("content", game, "sounds")).FullName;

static void Report(string name, Take take) => Console.WriteLine(
    $"{name,-14}{(double)take.Length / Take.Rate,7:0.00} s {Loudness.Of(take),7:0.0} dB, peak {Loudness.Peak(take),6:0.0} dB");

// The stream's number is fixed, or each run would give another file.
static bool Compress(string file)
{
    try
    {
        using var encoder = Process.Start("oggenc", ["--quiet", "--quality", "4", "--serial", "1", file]);
        encoder.WaitForExit();
        if (encoder.ExitCode != 0) return false;
        File.Delete(file);
        return true;
    }
    catch (System.ComponentModel.Win32Exception)
    {
        Console.Error.WriteLine("oggenc is missing: install Debian's package vorbis-tools. The file was left as WAV.");
        return false;
    }
}
