/*
 * Checks that two equal creatures drift together and merge once the magnet bonus is bought, and
 * that an open window holds this up. The constructor brings a fresh host to that state for each
 * test: a visitor plays for 60 seconds, then coins are set and the bonus is bought. Both tests lay
 * out their own pair with PlaceTwo and take a unit of the next rank on the board as the sign of a
 * merge.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.UI.PENTRIX;
using Xunit;

namespace Varnok.Tests;

public sealed class MagnetTests : IDisposable
{
    private readonly HeadlessHost _host = new("epoch");

    public MagnetTests()
    {
        _host.Run(1);
        new Visitor(_host).Play(60);
        Balance.FastGame.Resource("resources.pentrix.coins").Set(20000);
        // Asserted, so that a purchase that fails shows here and not as a merge that never comes.
        Assert.True(ExtensionsBase.GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonus.time.magnet")!.Buy(Balance.FastGame.Payer));
    }

    private static DataSlots Sea => Visitor.Epochs.Current!.DataSlots;

    private static bool HasMerged => Sea.Units.Any(static slot => slot.UnitId == "pentrix.units.1");

    public void Dispose() => _host.Dispose();

    /// <summary>Now and then one of the two is on its way to somewhere else.</summary>
    [Fact]
    public void EveryPullEndsInAMerge()
    {
        // Six rounds on one host. PlaceTwo empties the board first, so the merged unit of the
        // round before can't satisfy HasMerged.
        Assert.All(Enumerable.Range(0, 6), _ =>
        {
            PlaceTwo();
            // A new rank's window holds it up.
            _host.Hand.Press(Key.Escape);
            for (var i = 0; i < 28 && !HasMerged; i++) _host.Run(1);
            Assert.True(HasMerged);
        });
    }

    /// <summary>Else the offer to raise one of the two finds it gone.</summary>
    [Fact]
    public void APullWaitsWhileAWindowIsOpen()
    {
        PlaceTwo();
        _host.Step();
        var cells = _host.World.Find<PanelSlotsPentrix>()!.GetItems(0).Values.Where(static cell => cell.Unit != null).ToArray();
        float Distance() => Vector2.Distance(cells[0].Rect.AnchoredPosition, cells[1].Rect.AnchoredPosition);
        // Goes step by step to catch the moment when the two are within 100 of each other but
        // still apart; 1800 steps are the limit.
        for (var i = 0; i < 1800 && Distance() > 100; i++) _host.Step();
        Pages.Open(Page.UnitFreeUpgrade, cells[0].DataSlot);
        _host.Run(3);
        Assert.False(HasMerged);
        _host.Hand.Press(Key.Escape);
        _host.Run(3);
        Assert.True(HasMerged);
    }

    private static void PlaceTwo()
    {
        foreach (var slot in Sea.All) slot.SetUnit("", UnitAction.Removed);
        foreach (var slot in Sea.All.Take(2))
        {
            slot.SetUnit("pentrix.units.0", UnitAction.Generated);
            slot.SetState(UnitState.Normal);
        }
    }
}
