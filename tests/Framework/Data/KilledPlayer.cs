using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Varnok.Tests.Records;

/// <summary>
/// A player in a process of its own, who does nothing but pay and buy, so that the process can be killed in the middle.
/// The test program plays this part when it is started with a folder in its environment.
/// </summary>
internal static class KilledPlayer
{
    private const string Folder = "VARNOK_TEST_PLAYER";

    /// <summary>Gold and ships always make this sum.</summary>
    public const double Sum = 1_000_000;

    public static Player Create(string folder) => new Player(folder)
        .WithResource("gold", Sum)
        .With(new ReferenceLong { id = "ships" })
        .Start();

    /// <summary>Plays until it is killed, some time after the first save.</summary>
    public static void PlayAndKill(string folder, TimeSpan after)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        start.Environment[Folder] = folder;
        using var process = Process.Start(start)!;
        process.StandardOutput.ReadLine();
        Thread.Sleep(after);
        process.Kill();
        process.WaitForExit();
    }

    [ModuleInitializer]
    internal static void PlayIfAsked()
    {
        if (Environment.GetEnvironmentVariable(Folder) is not { } folder) return;
        var player = Create(folder);
        Console.WriteLine("plays");
        var price = new ReferencePriceResource(ReferenceType.Resources, "gold", 1) { id = "ship", category = "test" };
        while (true)
        {
            if (price.Pay(player.Profile)) player.Record<DataLong>(ReferenceType.Longs, "ships").Increment(1);
            player.Profile.SaveImmediate();
        }
    }
}
