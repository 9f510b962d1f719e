using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class DoubleCoinsTests
{
    [Fact]
    public void TheOfferComesBackInTheOpenWindowWhenTheBoostEnds()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        host.Run(2);
        host.Hand.Tap(host.World.FindByName("Boosts")!);
        host.Run(1);
        var offer = host.World.Find<ItemTimeBonusPentrix>()!;
        host.Hand.Tap(offer.adsButton!.Object);
        host.Run(15);
        Assert.False(offer.Object.ActiveSelf);
        host.Run(600);
        Assert.Equal(Page.BoostShop, VelmoreBase.UI!.CurrentPage);
        Assert.True(offer.Object.ActiveSelf);
    }
}
