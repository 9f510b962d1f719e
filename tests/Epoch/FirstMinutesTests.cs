using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>The game's main test: the first ten minutes from an empty folder, played with the pointer, and the next day.</summary>
public sealed class FirstMinutesTests : IDisposable
{
    private readonly HeadlessHost _host = new("epoch");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ANewPlayerIsLedFromTheEggToTheNextEpochAndIsPaidForTheTimeAway()
    {
        _host.Run(1);
        var visitor = new Visitor(_host);
        visitor.Play(600);
        var story = $"{string.Join(", ", visitor.Diary)}; longest wait {visitor.LongestWait}; page {VelmoreBase.UI!.CurrentPage}";
        Assert.True(!DataTutorials.IsRunning("tutorials.main"), story);
        Assert.InRange(Visitor.Epochs.Max, 1, 2);
        Assert.True(visitor.LongestWait.Seconds <= 20, story);
        Assert.Empty(_host.Errors);

        var coins = Coins;
        _host.Restart(TimeSpan.FromHours(1));
        for (var i = 0; i < 10 && VelmoreBase.UI?.CurrentPage != Page.OfflineEarning; i++) _host.Run(0.5);
        Assert.Equal(Page.OfflineEarning, VelmoreBase.UI!.CurrentPage);
        var earned = Visitor.Epochs.OfflineEarned;
        Assert.True(earned > 0);
        _host.Hand.Tap(_host.World.FindByName("take")!);
        _host.Run(0.5);
        Assert.InRange(Coins, coins + earned - 1, (coins + earned) * 1.01);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WhoChoseAtAForkBeforeTheLessonAsksIsThroughWithIt()
    {
        _host.Run(1);
        new Visitor(_host).Play(8);
        Visitor.Epochs.GetEpochByNumber(0)!.SetBranch("moon");
        var tutorial = ExtensionsBase.GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main")!;
        while (tutorial.CurrentStep is { } step && step.message != Message.SelectBranch) tutorial.IncrementStep();
        Assert.False(tutorial.IsCompleted);
        _host.Run(5);
        Assert.True(tutorial.IsCompleted);
        Assert.NotEqual(Page.CharacterMessage, VelmoreBase.UI!.CurrentPage);
        Assert.Empty(_host.Errors);
    }

    private static double Coins => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.pentrix.coins")!.Value;
}
