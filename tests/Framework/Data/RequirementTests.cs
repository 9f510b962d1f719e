/*
 * Checks RequirementTimeResource, a pause measured from a time stamp kept in one of the player's
 * resources. Update writes the stamp; Check, Left, Text and Count compare it with the current
 * time. Tests move the device clock with Pass and never wait.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class RequirementTests : IDisposable
{
    private readonly Player _player = new Player().WithResource("stamp", 0).Start();
    private readonly RequirementTimeResource _pause = new(15) { timeResource = "stamp", label = "in {0}" };

    private ProfileBase Payer => _player.Profile;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void APauseIsOverWhenMoreThanItsLengthHasPassed()
    {
        Assert.True(_pause.Check(Payer));
        _pause.Update(Payer);
        Assert.Equal("in 00:15", _pause.Text(Payer));
        Pass(15);
        // Exactly 15 seconds are not enough. After 30 the pause is over, and its length fits
        // twice.
        Assert.False(_pause.Check(Payer));
        Pass(15);
        Assert.True(_pause.Check(Payer));
        Assert.Equal(2, _pause.Count(Payer), 6);
    }

    [Fact]
    public void APauseCanBeShortenedAndPutOff()
    {
        _pause.seconds = 100;
        _pause.UpdateByPercent(0.5f);
        Assert.Equal(50, _pause.Left, 6);
        Pass(60);
        // The pause ended 10 seconds ago, so the 60 go on top of a full new length: 100 + 60 =
        // 160.
        _pause.Increment(Payer, 60);
        Assert.Equal(160, _pause.Left, 6);
    }

    [Fact]
    public void AClockThatWasAheadOnceBlocksNothing()
    {
        Pass(1e8);
        _pause.Update(Payer);
        Pass(-1e8);
        // The stamp now lies far in the future, but what is left is limited to one length.
        Assert.Equal(15, _pause.Left, 6);
        Pass(16);
        Assert.True(_pause.Check(Payer));
    }

    [Theory]
    [InlineData("")]
    [InlineData("resources.empty")]
    [InlineData("no such resource")]
    public void WithoutAResourceThereIsNoPause(string resource)
    {
        _pause.TimeResource = resource;
        _pause.Update(Payer);
        Assert.Equal((true, -1, 0), (_pause.Check(Payer), _pause.Left, _pause.Count(Payer)));
        Assert.Empty(_player.Host.Errors);
    }

    private void Pass(double seconds)
    {
        _player.Host.Device.UtcNow += TimeSpan.FromSeconds(seconds);
        // The current time has to be read anew by force, or the moved clock might not be seen.
        ExtensionsBase.CurrentTime(force: true);
    }
}
