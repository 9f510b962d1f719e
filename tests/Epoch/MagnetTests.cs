using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class MagnetTests
{
    /// <summary>Now and then one of the two is on its way to somewhere else.</summary>
    [Fact]
    public void EveryPullEndsInAMerge()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        Balance.FastGame.Resource("resources.pentrix.coins").Set(20000);
        Assert.True(ExtensionsBase.GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonus.time.magnet")!.Buy(Balance.FastGame.Payer));
        var sea = Visitor.Epochs.Current!.DataSlots;
        bool HasMerged() => sea.Units.Any(static slot => slot.UnitId == "pentrix.units.1");
        Assert.All(Enumerable.Range(0, 6), _ =>
        {
            foreach (var slot in sea.All) slot.SetUnit("", UnitAction.Removed);
            foreach (var slot in sea.All.Take(2))
            {
                slot.SetUnit("pentrix.units.0", UnitAction.Generated);
                slot.SetState(UnitState.Normal);
            }

            // A new rank's window holds it up.
            host.Hand.Press(Key.Escape);
            for (var i = 0; i < 28 && !HasMerged(); i++) host.Run(1);
            Assert.True(HasMerged());
        });
    }
}
