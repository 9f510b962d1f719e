/*
 * Checks what a tap or a drag on the main page leads to in cases that a short visit doesn't reach
 * by itself. The tests start a host, let a visitor play for 60 seconds, then set slots, coins or
 * times directly in the data and run the host on so that the screen can follow. After that they
 * act with the pointer and read the current page, a window's text or the data.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.UI.PENTRIX;
using Xunit;

namespace Varnok.Tests;

public sealed class TapTests
{
    /// <summary>Two of the last level lie side by side and their next epoch is full: each tap would bring up the window that says so.</summary>
    [Fact]
    public void WhoTapsForCoinsIsNotToldThatTheNextEpochIsFull()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        host.Run(2);
        var (here, next) = (Visitor.Epochs.GetEpochByNumber(0)!, Visitor.Epochs.GetEpochByNumber(1)!);
        next.SetAvailable(true);
        // Filling the next epoch leaves no place for what the two merge into.
        foreach (var slot in next.DataSlots.All) slot.SetUnit("pentrix.units.5", UnitAction.Generated);
        foreach (var slot in here.DataSlots.All) slot.SetUnit("", UnitAction.Removed);
        foreach (var slot in here.DataSlots.All.Take(2))
        {
            slot.SetUnit("pentrix.units.4.moon", UnitAction.Generated);
            slot.SetState(UnitState.Normal);
        }

        host.Run(1);
        var cells = host.World.Find<PanelSlotsPentrix>()!.GetItems(0).Values.Take(2).ToArray();
        // Set by hand, 150 apart, so that the pair lies close together wherever the board had put
        // it.
        cells[0].Rect.AnchoredPosition = new Vector2(500, 300);
        cells[1].Rect.AnchoredPosition = new Vector2(650, 300);
        for (var i = 0; i < 4; i++)
        {
            host.Hand.Tap(cells[0].Object);
            host.Run(0.3);
        }

        // Four taps must leave the main page in front; the message names the page that came up
        // instead.
        Assert.True(MainPage.IsOpen, $"{VelmoreBase.UI!.CurrentPage}");
        host.Hand.Drag(ScriptedHand.MiddleOf(cells[0].Object), ScriptedHand.MiddleOf(cells[1].Object));
        host.Run(0.3);
        // The drag does bring the window, which proves that the next epoch really was full while
        // the taps stayed quiet.
        Assert.Equal(Page.NoSpace, VelmoreBase.UI!.CurrentPage);
        // Neither hides behind the other.
        host.Run(3);
        // The drag laid one on the other and the merge was refused, so they must have moved apart
        // again.
        Assert.True(Vector2.Distance(cells[0].Rect.AnchoredPosition, cells[1].Rect.AnchoredPosition) > 115);
    }

    /// <summary>A night without a piggy bank brings nothing: the guide says so once, and takes the words away again.</summary>
    [Fact]
    public void WhoCanPayThePiggyBankHearsWhatItIsFor()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        host.Run(2);
        var sea = Visitor.Epochs.Current!;
        // The id is built with the branch chosen during play, so the unit belongs to the player's
        // own ladder. GetFree must find an empty slot here.
        sea.DataSlots.GetFree()!.SetUnit($"pentrix.units.3.{sea.Branch}", UnitAction.Generated);
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.pentrix.coins")!.Set(5000);
        host.Run(3);
        // If no window is there the chain gives null, and the comparison fails instead of
        // throwing.
        Assert.Equal("tutorials.savings.text".Translate(), host.World.Find<WindowTutorialMessage>()?.message?.Value);
        host.Run(8);
        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
        // Looks again after five more seconds, to catch a guide that repeats itself.
        host.Run(5);
        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
    }

    /// <summary>New creatures bring the offer whether a sale runs or not.</summary>
    [Fact]
    public void WhoMissedTheSaleCanStillJoinTheKeepers()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        host.Run(2);
        // Two days back, 172800 seconds, so that the sale is long over when the page opens.
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.time.sale")!.Set(ExtensionMethods.CurrentTime() - (2 * 86400));
        Pages.Open(Page.VIP);
        host.Run(2);
        host.Hand.Tap(host.World.Find<WindowOfferPentrix>()!.buyVipButton!.Object);
        host.Run(1);
        Assert.Equal(1, ExtensionsBase.GetData<DataPurchase>(ReferenceType.Purchases, "pentrix.purchases.vip")!.Count);
    }

    /// <summary>The forest has room, but who is for sale belongs to the sea, which has none.</summary>
    [Fact]
    public void TheButtonThatSellsLeadsToTheBoardThatIsFull()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        host.Run(2);
        var (sea, forest) = (Visitor.Epochs.GetEpochByNumber(0)!, Visitor.Epochs.GetEpochByNumber(1)!);
        ExtensionsBase.GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main")!.Complete();
        // Enough coins to make lack of room the obstacle, not the price.
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.pentrix.coins")!.Set(5000);
        forest.SetAvailable(true);
        foreach (var slot in sea.DataSlots.All) slot.SetUnit("pentrix.units.1", UnitAction.Generated);
        // The forest is the epoch in view when the button is tapped, so a check of the current
        // board alone would find room.
        Visitor.Epochs.Current = forest;
        host.Run(1);
        host.Hand.Tap(host.World.Find<ButtonFastBuyUnitPentrix>()!.Object);
        host.Run(1);
        Assert.Equal(Page.NoSpace, VelmoreBase.UI!.CurrentPage);
        host.Hand.Tap(host.World.Find<WindowNoSpacePentrix>()!.additionalCloseButton!.Object);
        host.Run(1);
        // Closing the window must also switch the view from the forest to the sea.
        Assert.Equal(sea, Visitor.Epochs.Current);
    }
}
