using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Varnok.Tests.Records;

/// <summary>
/// A player in a process of its own, who buys and merges ships and sends them to sea, so that the process can be killed in
/// the middle. The test program plays this part when it is started with a folder in its environment.
/// </summary>
internal static class KilledPlayer
{
    private const string Folder = "VARNOK_TEST_PLAYER";
    private const double FirstGold = 1e9;
    private const double ShipPrice = 100;

    /// <summary>Plays until it is killed, some time after it has told that a ship is bought and saved.</summary>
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

    public static Board Load(string folder)
    {
        var board = new Board(levels: 40, FirstGold, folder);
        // Four places are full of unequal ships after 15 purchases, and nothing would change any more.
        board.Table.defaultSlots = 20;
        foreach (var ship in ((ReferenceUnits)board.Player.Tables[ReferenceType.Units]).items) ship.price.q = 1;
        board.Player.With(new ReferenceResource { id = "earned", incrementSources = [new(ReferenceType.Resources, "resources.gold")] });
        return board.Start();
    }

    /// <summary>
    /// What went into the game and is not there any more, in gold and in rafts (a ship is worth what it was merged from).
    /// The two sides lie in different files.
    /// </summary>
    public static (double Gold, double Rafts) Lost(Board board)
    {
        var bought = board.Unit(1).BuyNumber;
        var gold = FirstGold + board.Player.Resource("earned").Value - (ShipPrice * bought) - board.Gold;
        return (Math.Round(gold, 3), bought - board.Slots.Units.Sum(slot => Math.Pow(2, slot.DataUnit!.Level - 1)));
    }

    [ModuleInitializer]
    internal static void PlayIfAsked()
    {
        if (Environment.GetEnvironmentVariable(Folder) is not { } folder) return;
        var board = Load(folder);
        board.Payer.autoSaveInterval = 0.05f;
        board.Player.Host.Run(10);
        while (board.Unit(1).BuyNumber == 0) PlayAFrame(board);
        board.Player.Host.Run(1);
        board.Player.Host.World.Files.Settle();
        Console.WriteLine("saved");
        while (true) PlayAFrame(board);
    }

    private static void PlayAFrame(Board board)
    {
        foreach (var slot in board.Slots.All.Where(slot => slot.State == UnitState.Busy)) slot.Earning(1);
        if (board.Slots.GetFree() is { } free)
        {
            board.Unit(1).Buy(board.Payer, free, fastBuy: true);
            if (board.Slots.HasFreeWay) free.SetState(UnitState.Busy);
        }
        else
        {
            board.Slots.MergeAll();
        }

        board.Player.Host.Step();
    }
}
