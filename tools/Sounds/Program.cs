/*
 * Chooses a command from the arguments and returns its exit code, 0 for success and 1 for failure.
 * Record makes the chosen recordings one by one, writes each as WAV and hands the longer loops to
 * Pack. Pack has Compress turn the WAV into an Ogg file, reads that back and tries other seams
 * until the join is quiet.
 */
using System.Diagnostics;
using Varnok.Sounds;

const string Usage = """
    Plays and records the sounds of the games, from the root of the repository:
      dotnet run --project tools/Sounds                          all of them, into content/GAME/sounds
      dotnet run --project tools/Sounds shooter merge/buy click  those of a game, one of a game, all of a name
      dotnet run --project tools/Sounds --to FOLDER hurt         into FOLDER/GAME
      dotnet run --project tools/Sounds measure FILE ...         how loud finished files are
      dotnet run --project tools/Sounds mix LOG                  how far each sound of a run lies above or below the rest;
                                                                 ./play shot --sounds LOG writes one
    """;

switch (args)
{
    case ["measure", .. var files]:
        Measure.Print(files);
        return 0;
    case ["mix", var log]:
        Mix.Read(log).Print();
        return 0;
    case ["--to", var folder, .. var words]:
        return Record(words, game => Path.Combine(folder, game));
    default:
        // The solution file shows that the working folder is the root, which the relative content
        // path needs. A word with a leading dash ends at the usage text instead.
        if (File.Exists("Varnok.slnx") && !args.Any(static word => word.StartsWith('-'))) return Record(args, static game => Path.Combine("content", game, "sounds"));
        Console.Error.WriteLine(Usage);
        return 1;
}

static int Record(string[] words, Func<string, string> folderOf)
{
    // Words are checked before anything is made, so one misspelt word leaves the files untouched.
    if (Array.Find(words, static word => !Recording.All.Any(recording => recording.Answers(word))) is { } unknown)
    {
        Console.Error.WriteLine($"There is no game and no sound '{unknown}'.");
        return 1;
    }

    foreach (var recording in Recording.All.Where(recording => words.Length == 0 || words.Any(recording.Answers)))
    {
        var take = recording.Make();
        var file = Path.Combine(Directory.CreateDirectory(folderOf(recording.Game)).FullName, recording.Name + ".wav");
        WavFile.Write(file, take, recording.IsSmall);
        if (take.IsPacked && !Pack(file, take, recording.IsSmall)) return 1;
        // A sound that was a packed loop before may have left an .ogg behind; deleting a file that
        // isn't there does no harm.
        if (!take.IsPacked) File.Delete(Path.ChangeExtension(file, ".ogg"));
        Console.WriteLine($"{recording.Game + "/" + recording.Name,-24}{(double)take.Length / Take.Rate,7:0.00} s {Loudness.Of(take),7:0.0} dB, peak {Loudness.Peak(take),6:0.0} dB");
    }

    return 0;
}

// Packing changes the ends a little, so that a loop may tick where it comes round. Another place for its seam helps.
static bool Pack(string file, Take take, bool isSmall)
{
    const double silent = 0.0006;
    // Each turn moves 132 samples (0.003 s) from the end to the start, so 20 tries shift the seam
    // by about 0.06 s.
    for (var tries = 0; tries < 20; tries++)
    {
        if (!Compress(file)) return false;
        if (SoundFile.Read(Path.ChangeExtension(file, ".ogg")).Step() < silent) return true;
        take.Turn(0.003);
        // Compress has deleted the WAV, so the turned take must be written again before the next
        // try.
        WavFile.Write(file, take, isSmall);
    }

    Console.Error.WriteLine($"{file} ticks where it comes round");
    // The last turn left a WAV that was never packed. It is packed now and kept in spite of the
    // warning, so the remaining recordings still get made.
    return Compress(file);
}

// The stream's number is fixed, or each run would give another file.
static bool Compress(string file)
{
    try
    {
        // The encoder puts its output beside the input with the ending .ogg, which is where Pack
        // looks for it.
        using var encoder = Process.Start("oggenc", ["--quiet", "--quality", "4", "--serial", "1", file]);
        encoder.WaitForExit();
        if (encoder.ExitCode != 0) return false;
        // Deleted only after exit code 0; a failed run keeps the WAV.
        File.Delete(file);
        return true;
    }
    catch (System.ComponentModel.Win32Exception)
    {
        Console.Error.WriteLine("oggenc is missing: install Debian's package vorbis-tools. The file was left as WAV.");
        return false;
    }
}
