/*
 * Checks two lookups that game data relies on: the current time, which is read once and held for a
 * frame, and typed values taken from a JSON map. The time test moves the device's clock by hand,
 * and the map test compares both the results and the log, since a refused value shows itself only
 * by a default and a log line.
 */
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class DataLookupTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AFrameHasOneNowUnlessAFreshReadingIsForced()
    {
        var device = _game.Host.Device;
        var start = ExtensionMethods.CurrentTime();
        Assert.Equal(ExtensionsBase.GetTimestamp(device.UtcNow), start);

        device.UtcNow += TimeSpan.FromSeconds(5);
        Assert.Equal(start, ExtensionMethods.CurrentTime());
        // A forced reading also replaces the held one, so the plain call after it gives the later
        // time as well.
        Assert.Equal(start + 5, ExtensionsBase.CurrentTime(force: true));
        Assert.Equal(start + 5, ExtensionMethods.CurrentTime());

        _game.Host.Step();
        Assert.True(ExtensionMethods.CurrentTime() > start + 5);
    }

    [Fact]
    public void AValueIsTakenOnlyAsWhatItIs()
    {
        var map = JsonHelper.FromJSON("""{"whole": 5, "real": 2.5, "name": "gold", "none": null}""")!;
        // Parsed JSON yields only long and double for numbers, so an int and an enum value have to
        // be put in by hand.
        map["int"] = 3;
        map["page"] = Page.Shop;
        Assert.Equal((5L, 2.5, 3, (int)Page.Shop), (map.Extract<long>("whole"), map.Extract<double>("real"), map.Extract<int>("int"), map.Extract<int>("page")));
        Assert.Equal(UnitBoxType.Gold, map.Extract<UnitBoxType>("name"));
        Assert.Null(map.Extract<string>("none"));
        Assert.Empty(_game.Log);

        // Kinds are not converted, not even a long 5 to an int. Each refusal gives a default and
        // one line, in the order of the calls, whereas the null above was accepted silently.
        Assert.Equal((0, 0f), (map.Extract<int>("whole"), map.Extract<float>("real")));
        Assert.Null(map.Extract<string>("missing"));
        Assert.Equal(UnitState.Hidden, map.Extract<UnitState>("name"));
        Assert.Equal(
            [
                "Can't convert 'whole' to format 'Int32', it 'Int64'",
                "Can't convert 'real' to format 'Single', it 'Double'",
                "Key was not found 'missing'",
                "Can't convert 'name' to format 'UnitState', it 'String'",
            ],
            _game.Log);
    }
}
