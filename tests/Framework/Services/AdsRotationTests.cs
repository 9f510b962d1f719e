/*
 * Checks in what order AdsContainer calls on its networks, given a quota and an order record for
 * each. Start builds the container, the records and one fake Network per entry. The fakes write
 * their keys into the shared list _shown, which the tests compare after a number of shows.
 */
using Xunit;

namespace Varnok.Tests.Services;

public sealed class AdsRotationTests : IDisposable
{
    private readonly Services _game = new();
    private readonly List<StaticType> _shown = [];

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Quotas 2 and 1 make a round of A A B, and six shows cover two rounds. A network without an
    /// advertisement is passed over, whatever its quota. When all quotas are zero the networks
    /// simply alternate and an error is logged.
    /// </summary>
    [Theory]
    [InlineData(2, true, 1, true, "A A B A A B")]
    [InlineData(2, true, 0, true, "A A A A A A")]
    [InlineData(2, false, 2, true, "B B B B B B")]
    [InlineData(0, true, 0, true, "A B A B A B")]
    public void NetworksTakeTurnsByTheirQuotas(long first, bool firstHas, long second, bool secondHas, string expected)
    {
        var ads = Start((StaticType.AdsAdmob, first, firstHas), (StaticType.AdsFacebook, second, secondHas));
        for (var i = 0; i < 6; i++) ads.ShowAds("any", null);
        Assert.Equal(expected, string.Join(' ', _shown.Select(static key => key == StaticType.AdsAdmob ? 'A' : 'B')));
        Assert.Equal(first + second == 0, _game.Host.Errors.Contains("All ads counts is ZERO"));
    }

    [Fact]
    public void RecordsChangeQuotaAndOrderWhileTheGameRuns()
    {
        var ads = Start((StaticType.AdsAdmob, 1, true), (StaticType.AdsFacebook, 1, true));
        // Order 5 puts the first network behind the second, whose order is 1, and the quota of 3
        // then gives B B B A. Both are set after Start, so the container must not keep old values.
        _game.Long("order0").Set(5);
        _game.Long("count1").Set(3);
        for (var i = 0; i < 4; i++) ads.ShowAds("any", null);
        Assert.Equal([StaticType.AdsFacebook, StaticType.AdsFacebook, StaticType.AdsFacebook, StaticType.AdsAdmob], _shown);
    }

    private AdsContainer Start(params (StaticType Key, long Count, bool Has)[] networks)
    {
        var ads = _game.Add<AdsContainer>(ads =>
        {
            for (var i = 0; i < networks.Length; i++)
                ads.advertisements.Add(new AdsMediationSettings { staticType = networks[i].Key, dataLongId = $"count{i}", dataLongOrderId = $"order{i}" });
        });
        for (var i = 0; i < networks.Length; i++)
        {
            var (key, count, has) = networks[i];
            // The ids must match those given to the container above; the order defaults to the
            // position in the argument list.
            _game.With(($"count{i}", count), ($"order{i}", i));
            _game.Add<Network>(network => (network.Key, network.Has, network.Shown) = (key, has, _shown));
        }

        _game.Start();
        return ads;
    }

    /// <summary>
    /// The key is a property, so one class can pose as several networks.
    /// </summary>
    private sealed class Network : StaticBehaviour, IADS
    {
        public StaticType Key { get; set; }
        public bool Has { get; set; }
        public List<StaticType> Shown { get; set; } = [];
        public override StaticType StaticType => Key;

        public void Init() { }

        /// <summary>
        /// The callback is left uncalled, because only the order of the calls matters here.
        /// </summary>
        public void ShowAds(string placementId, Action<bool>? callback) => Shown.Add(Key);

        public bool AdAvailable(string placementId) => Has;

        public void StopAds(string placementId) { }
    }
}
