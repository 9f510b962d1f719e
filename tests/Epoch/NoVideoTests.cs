/*
 * Checks what offers do when their video is refused or broken off. The tests play a visitor for 60
 * seconds on a fresh host, open the page with the offer and tap its button, while AdsStandIn plays
 * the part of the advertisement.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class NoVideoTests
{
    [Theory]
    [InlineData(Page.BoostShop, "watch")]
    [InlineData(Page.OfflineEarning, "double")]
    public void AnOfferWithoutAVideoSaysSo(Page page, string button)
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        // The refusal must be set before the tap, as the tap is what asks for the video.
        host.World.Find<AdsStandIn>()!.Reaction(Message.Cheat, [Cheat.Debug, 0f, AdsStandIn.Refuse]);
        Pages.Open(page);
        host.Run(1);
        host.Hand.Tap(host.World.FindByName(button)!);
        host.Run(0.5);
        Assert.True(host.World.Find<PanelWarning>()!.selfRect!.Object.ActiveInHierarchy);
    }

    [Fact]
    public void AVideoThatWasBrokenOffCanBeBegunAnew()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        Pages.Open(Page.BoostShop);
        host.Run(1);
        BreakOffTwice(host);
    }

    /// <summary>All epochs share the pause between two badges.</summary>
    [Fact]
    public void ABadgeCanBeTakenSoonAfterThatOfAnotherEpoch()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        var slot = Visitor.Epochs.Current!.DataSlots.All.First();
        slot.SetUnit("pentrix.units.0", UnitAction.Generated);
        // Updated by hand before the window opens, so that the pause already runs when the visitor
        // asks for this video.
        slot.DataUnit!.Reference!.priceLevelUpAds.requirement.Update(Balance.FastGame.Payer);
        Pages.Open(Page.UnitFreeUpgrade, slot);
        host.Run(1);
        BreakOffTwice(host);
    }

    /// <summary>
    /// Needs the page with the watch button to be open already. The second round is the real proof:
    /// an offer left locked by the first break-off would fail at IsOpen.
    /// </summary>
    private static void BreakOffTwice(HeadlessHost host)
    {
        for (var i = 0; i < 2; i++)
        {
            host.Tap("watch", 1);
            Assert.True(host.World.Find<AdsStandIn>()!.IsOpen);
            host.Hand.Press(Key.Escape);
            host.Run(2);
        }
    }
}
