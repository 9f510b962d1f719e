/*
 * Plays the league in a headless game: a test raises the player's experience, lets the host run or
 * sleep so that time passes, and then reads the table's record or the open window. Places count
 * from zero at the top, and a RewardPlace of -1 means that no reward waits. xUnit builds a new
 * instance for each test and each data row, so every case starts its own game.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

/// <summary>The league of made-up captains, and the windows that show it.</summary>
public sealed class LeagueTests : IDisposable
{
    private readonly Game _game = new Game().Begin();

    public void Dispose()
    {
        // The errors are read after the game is closed, so what goes wrong while closing counts
        // too.
        _game.Dispose();
        Assert.Empty(_game.Host.Errors);
    }

    /// <summary>
    /// Looked up at each use, so that after a restart a test reads the record of the new run.
    /// </summary>
    private static DataTop Top => ExtensionsBase.GetData<DataTop>(ReferenceType.Tops, "tops.earnings")!;

    private static DataResource Experience => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!;

    /// <summary>
    /// The nicknames stay in table order, so comparing two such lists notices a changed order as
    /// well as changed names.
    /// </summary>
    private static List<string> Rivals => [.. Top.Members.Items.Cast<DataMember>().Where(static member => !member.IsMe).Select(static member => member.Nick)];

    [Fact]
    public void ExperienceLiftsThePlayerAndARestartDoesNot()
    {
        Assert.Equal((50, 49), (Top.Members.Items.Count, Top.Place));
        Experience.Increment(5000);
        _game.Host.Run(6);
        var place = Top.Place;
        Assert.InRange(place, 5, 45);

        _game.Host.Run(11);
        var before = Rivals;
        _game.Restart();
        _game.Begin();
        Assert.Equal(before, Rivals);
        Assert.Equal(place, Top.Place);

        // While the player is away the rivals go on scoring; a greater place is a lower one.
        _game.Host.Sleep(TimeSpan.FromDays(3));
        _game.Host.Run(6);
        Assert.True(Top.Place > place);
        Assert.NotEqual(before, Rivals);
        var members = Top.Members.Items.Cast<DataMember>().ToList();
        // The sort is stable, so members with equal scores cannot fail this.
        Assert.Equal(members.OrderByDescending(static member => member.Score), members);
        Assert.Equal(Enumerable.Range(0, 50).Select(static i => (long)i), members.Select(static member => member.Place));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EndedRoundIsRewardedOnce(bool escapes)
    {
        _game.Tutorial.IsCompleted = true;
        Experience.Increment(1e7);
        _game.Host.Run(6);
        _game.Host.Sleep(TimeSpan.FromDays(8));
        _game.Host.Run(6);
        ClosePopUps(Page.CongratulationReward);
        var gems = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gems")!;
        var before = gems.Value;
        var button = _game.World.Find<WindowTournamentReward>()!.okButton!;
        // Leaving with Escape must pay just as the button does, and two presses with no time
        // between them must pay only once.
        if (escapes)
        {
            _game.Host.Hand.Press(Key.Escape);
        }
        else
        {
            button.Press();
            button.Press();
        }

        _game.Host.Run(1);
        Assert.Equal((before + 100, -1), (gems.Value, Top.RewardPlace));

        // With the reward gone, asking for its page must end on the main screen.
        Pages.Open(Page.CongratulationReward, Top);
        _game.Host.Run(0.5);
        Assert.Equal((Page.Base, true), (VelmoreBase.UI!.CurrentPage, MainPage.IsOpen));
        _game.Restart();
        _game.Begin();
        Assert.Equal(before + 100, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gems")!.Value);
        Assert.Equal(-1, Top.RewardPlace);
    }

    [Fact]
    public void ClimbIsShownAndThePlayersLineLandsOnItsPlace()
    {
        _game.Tutorial.IsCompleted = true;
        Experience.Increment(5000);
        _game.Host.Run(6);
        ClosePopUps(Page.CongratulationTop);
        var window = _game.World.Find<WindowPlaceInformer>()!;
        Assert.True(Top is { Delta: 0, Place: > 0 });
        _game.Host.Run(15);
        Assert.Empty(window.itemParent!.Object.Children);
        var lines = window.parent!.Object.Children.Select(static line => line.GetComponent<ItemTop>()!).ToList();
        Assert.Equal(Enumerable.Range(0, lines.Count).Select(static i => (long)i), lines.Select(static line => line.DataMember!.Place));
        // The line shows the place counted from one: place 12 reads "13".
        Assert.Equal($"{Top.Place + 1}", lines[(int)Top.Place].place!.Value);
    }

    /// <summary>Closes what opens by itself until a page has come.</summary>
    private void ClosePopUps(Page wanted)
    {
        // The page is checked before each try, so the wanted one is not closed when it is already
        // there.
        for (var i = 0; i < 5 && VelmoreBase.UI!.CurrentPage != wanted; i++)
        {
            _game.Open(Page.Base);
            _game.Host.Run(1);
        }

        Assert.Equal(wanted, VelmoreBase.UI!.CurrentPage);
    }
}
