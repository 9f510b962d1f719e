/*
 * Plays the whole game through its buttons and keys, over many runs. A Player does the hopping,
 * BackToMenu clears away the screens that follow a run, and the tests read gold, skins and stages
 * from the game's data. The host carries all the state, including what survives a restart. Loops
 * have upper bounds, so a game that gets stuck ends in a failed check.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class HopperTests : IDisposable
{
    private readonly HeadlessHost _host = new("hopper");

    private World World => _host.World;

    /// <summary>
    /// A new one at each use is enough, because it looks up the run and the hero in the world
    /// whenever it needs them.
    /// </summary>
    private Player Player => new(_host);

    private static DataResource Gold => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!;

    private static DataUnitsVennic Skins => ExtensionsBase.GetDatas<DataUnitsVennic>(ReferenceType.Units)!;

    public void Dispose() => _host.Dispose();

    /// <summary>The road of a new player, with nothing but the keyboard and the buttons that he sees.</summary>
    [Fact]
    public void FromAnEmptyFolderToAHeroWon()
    {
        _host.Run(3);
        var runs = 0;
        // A spin costs 300 gold, as the check after it shows, so runs are repeated until that much
        // is there, at most 40 times.
        for (; Gold.Value < 300 && runs < 40; runs++)
        {
            Player.Play();
            BackToMenu();
        }

        Assert.True(Gold.Value >= 300, $"{Gold.Value} gold after {runs} runs");
        var gold = Gold.Value;
        _host.Tap("wheel");
        _host.Tap("spin");
        _host.Hand.Press(Key.Escape);
        _host.Run(20);
        Assert.Equal(gold - 300, Gold.Value);
        Assert.Equal(2, Skins.Items.Count(static skin => skin is DataUnitVennic { Bought: true }));
        _host.Tap("great");
        Assert.Equal(Page.Roulette, VelmoreBase.UI!.CurrentPage);
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        _host.Tap("skins");
        // The new one has come along at once; the first one can be chosen again.
        var first = Skins.Items.OfType<DataUnitVennic>().Single(static skin => skin is { Bought: true, Current: false });
        Assert.True(first.Reference!.isDefault);
        // Relies on the item views being found in the same order as the skins in the data.
        _host.Hand.Tap(World.FindAll<UI.ItemLevelSkin>()[Skins.Items.IndexOf(first)].Object);
        _host.Run(0.5);
        _host.Tap("wear");
        // The choice must come back from what was stored, not from memory.
        _host.Restart();
        _host.Run(3);
        Assert.Equal(first.ReferenceId, Skins.Current?.ReferenceId);
        Assert.Empty(_host.Errors);
    }

    /// <summary>Each boss has moves of its own; somebody who aims at its head frees the ally all the same, also with a slow hand.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(2, 0.5)]
    public void ABossIsBeaten(int stage, double looks = 0)
    {
        _host.Run(3);
        var stages = ExtensionsBase.GetDatas<DataStagesVennic>(ReferenceType.Stages)!;
        // Brings the boss close in the rows after the first, so that a run can reach him soon.
        foreach (var row in ((ReferenceStagesVennic)stages.Reference!).items.Skip(1)) row.stepsToBoss = 1;
        while (stages.Current!.Reference!.order < stage) stages.StageComplete();
        // Sent after the rows and the stage have been changed, with time for the game to take them
        // up before the first run.
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar);
        _host.Run(6);
        var ends = new List<string>();
        // Beating the boss moves the stage on, which ends the loop. After the last stage Current
        // is null, and null also differs from the number.
        for (var run = 0; run < 30 && stages.Current?.Reference!.order == stage; run++)
        {
            new Player(_host, looks).Play(() => stages.Current?.Reference!.order != stage, 60);
            // Collects who ended each run, to be shown if the boss is never beaten.
            ends.Add(Player.Run.LostTo?.Id ?? "sea");
            if (stages.Current?.Reference!.order == stage) BackToMenu();
        }

        Assert.True(stages.Current?.Reference!.order != stage, string.Join(' ', ends));
        Assert.Empty(_host.Errors);
    }

    /// <summary>Through whatever comes after a run.</summary>
    private void BackToMenu()
    {
        for (var i = 0; i < 60 && VelmoreBase.UI!.CurrentPage != Page.Base; i++)
        {
            switch (VelmoreBase.UI.CurrentPage)
            {
                case Page.Result:
                    _host.Hand.Tap(World.Find<WindowDeathVennic>()!.playButton!.Object);
                    break;
                case Page.DailyBonus:
                    // The bonus has two take buttons; the one that is active in the scene is
                    // tapped.
                    _host.Tap(World.FindByName("takeH")!.ActiveInHierarchy ? "takeH" : "takeV");
                    break;
                case Page.RemoveAds:
                    _host.Hand.Press(Key.Escape);
                    break;
            }

            _host.Run(1);
        }

        // Another screen may still come up over the menu. If one has after this wait, the whole
        // round starts again.
        _host.Run(6);
        if (VelmoreBase.UI!.CurrentPage != Page.Base) BackToMenu();
    }
}
