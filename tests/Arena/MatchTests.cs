using Varnok.Engine;
using Varnok.HASLOW;
using Varnok.Runners;
using Xunit;

namespace Varnok.Tests;

public sealed class MatchTests : IDisposable
{
    private readonly HeadlessHost _host = new("arena");

    public MatchTests() => _host.Run(4);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AMatchLeadsFromTheMenuToThePaidRewardAndTheNextMatch()
    {
        new MadeUpPlayer(_host, Skill.Hunts).PlayMatch();
        Assert.True(MadeUpPlayer.Shows<WindowResult>(_host.World));
        var own = MadeUpPlayer.Own(_host.World)!;
        Assert.InRange(own.Count, 10, 1500);
        var reward = own.Reward!.GetAmount(VelmoreBase.Payer!);
        _host.Run(1);
        // Purses were paid when they were found.
        var gold = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!;
        var before = gold.Value;

        _host.Hand.Tap(_host.World.FindByName("single")!);
        _host.Run(2);
        Assert.Equal(before + reward, gold.Value);
        Assert.Empty(_host.World.FindAll<PlayerHaslow>());

        MadeUpPlayer.CloseNotices(_host);
        _host.Hand.Tap(_host.World.FindByName("play")!);
        _host.Run(3);
        Assert.Equal(10, _host.World.FindAll<PlayerHaslow>().Count);
        Assert.Empty(_host.Errors);
    }
}
