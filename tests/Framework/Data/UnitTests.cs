/*
 * Checks the units a player owns: what the shop asks for them, buying and upgrading, paying with
 * units, and the level the player has reached. Each test begins with a started board of four empty
 * slots, and Place fills them from the left by level. Advertisements run in two parts: the call
 * that starts one returns at once, and Store.End then says whether it was watched. Tests that want
 * a gold price make the store unavailable first.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class UnitTests : IDisposable
{
    private readonly Board _board = new Board().Start();

    public void Dispose() => _board.Dispose();

    [Fact]
    public void TheShopAsksForGoldGemsOrAnAdvertisement()
    {
        _board.Place(1, 2);
        IPrice Price(int level) => _board.Unit(level).Reference!.GetPrice(_board.Payer);
        var first = _board.Unit(1).Reference!;
        // An advertisement comes first while the store has one, and gold takes its place when it
        // has none. Level 3, above the highest unit on the board, costs gems.
        Assert.Same(first.priceAds, Price(1));
        _board.Store.Available = false;
        Assert.Same(first.price, Price(1));
        Assert.Same(_board.Unit(3).Reference!.priceInGems, Price(3));
        Assert.Equal(("getfreeunit", "units.ship001.priceAds"), (first.priceAds.placementId, first.priceAds.Id));
    }

    [Fact]
    public void ABoughtUnitComesInABoxAndMakesTheNextOneDearer()
    {
        _board.Store.Available = false;
        Assert.True(_board.Unit(1).Buy(_board.Payer, _board.Slot(0), fastBuy: false));
        Assert.Equal((UnitState.Hidden, UnitBoxType.Shop), (_board.Slot(0).State, _board.Slot(0).BoxType));
        Assert.True(_board.Unit(1).Buy(_board.Payer, _board.Slot(1), fastBuy: true));
        Assert.Equal(UnitState.Normal, _board.Slot(1).State);
        // Both purchases together cost 300 of the 1000 gold, as with 100 and then 200. The third
        // costs more than 399, so it is refused, and neither gold nor slot may change.
        Assert.Equal((700, 2, 2), (_board.Gold, _board.Unit(1).BuyNumber, _board.Unit(1).OwnNumber));

        _board.Player.Resource("resources.gold").Set(399);
        Assert.False(_board.Unit(1).Buy(_board.Payer, _board.Slot(2), fastBuy: true));
        Assert.Equal((399, ""), (_board.Gold, _board.Slot(2).UnitId));
    }

    [Fact]
    public void AWatchedAdvertisementAlwaysBringsItsUnit()
    {
        _board.Place(2);
        var slot = _board.Slots.GetFree()!;
        Assert.True(_board.Unit(1).Buy(_board.Payer, slot, fastBuy: false));
        // A box that falls meanwhile goes elsewhere.
        Assert.Equal((2, true), (_board.Slots.Free, _board.Slots.GetFree() != slot));
        _board.Store.End(watched: false);
        Assert.Equal([2, 0, 0, 0], _board.Levels());
        Assert.Equal((3, 0), (_board.Slots.Free, _board.Unit(1).BuyNumber));

        _board.Player.Host.Sleep(TimeSpan.FromSeconds(16));
        _board.Unit(1).Buy(_board.Payer, slot, fastBuy: false);
        // Fills the promised slot while the advertisement runs. The unit has been earned by then,
        // so it goes to the next free slot and doesn't replace the ship.
        slot.SetUnit(Board.Id(3), UnitAction.Moved);
        _board.Store.End(watched: true);
        Assert.Equal([2, 3, 1, 0], _board.Levels());
        Assert.Equal(1, _board.Unit(1).BuyNumber);
    }

    [Fact]
    public void AnUpgradeChargesOnlyWhenThereIsSomethingBetter()
    {
        _board.Place(2, 5, 4);
        Assert.True(_board.Unit(2).LevelUp(_board.Payer, _board.Slot(0), ads: false));
        Assert.Equal([3, 5, 4, 0], _board.Levels());
        Assert.Equal(7, _board.Gems);
        // Level 5 is the top. The upgrade is refused before it costs anything, so the gems stay at
        // 7.
        Assert.False(_board.Unit(5).LevelUp(_board.Payer, _board.Slot(1), ads: false));
        Assert.Equal(7, _board.Gems);

        var upgraded = new List<bool>();
        Assert.True(_board.Unit(4).LevelUp(_board.Payer, _board.Slot(2), ads: true, upgraded.Add));
        // With an advertisement the call succeeds, but the ship changes only once it has been
        // watched; the callback then hears true, once.
        Assert.Equal([3, 5, 4, 0], _board.Levels());
        _board.Store.End(watched: true);
        Assert.Equal([3, 5, 5, 0], _board.Levels());
        Assert.Equal([true], upgraded);
    }

    [Fact]
    public void UnitsPayForThingsAllOrNone()
    {
        _board.Place(1, 2, 1, 1);
        var price = new ReferencePriceResource(ReferenceType.Units, Board.Id(1), 2);
        // Shows what the player has against what is needed: three units of level 1, two asked for.
        Assert.Equal("3/2", price.GetAmountString(_board.Payer));
        Assert.True(price.Pay(_board.Payer));
        // The units are taken from the first slots that hold them. The one left can't pay a price
        // of two, and the refused payments take nothing.
        Assert.Equal([0, 2, 0, 1], _board.Levels());
        Assert.False(price.Pay(_board.Payer));
        Assert.False(_board.Unit(1).Pay(price, _board.Payer, 1));
        Assert.Equal([0, 2, 0, 1], _board.Levels());
    }

    [Fact]
    public void TheLadderKnowsHowFarThePlayerHasCome()
    {
        // An empty board gives level 0, no unit and -1 for the advertised one, and yet the
        // requirement for level 1 is met.
        Assert.Equal((0, null, -1), (_board.Units.MaxLevel, _board.Units.CurrentUnit, _board.Units.CurrentAdsUnit));
        bool Met(int level) => new RequirementUnitLevel { unitLevel = level }.Check(_board.Payer);
        Assert.Equal((true, false, false), (Met(1), Met(2), Met(9)));
        _board.Place(1, 2, 4);
        Assert.Equal((4, 2, -1), (_board.Units.MaxLevel, _board.Units.CurrentUnit!.Level, _board.Units.CurrentAdsUnit));
        // The requirement follows the current unit, here level 2, and not the highest one: level 3
        // isn't met although a ship of level 4 is on the board.
        Assert.Equal((true, false), (Met(2), Met(3)));
        _board.Place(5);
        Assert.Equal(3, _board.Units.CurrentAdsUnit);
    }

    [Fact]
    public void ARowSurvivesItsMap()
    {
        var row = _board.Unit(2).Reference!;
        var copy = new ReferenceUnit();
        copy.Deserealize(JsonHelper.FromJSON(JsonHelper.ToJSON(row.Serialize())));
        Assert.Equal((row.Id, 2, 3, "UI/Icons/Units/unit.2", 2), (copy.Id, copy.level, copy.levelOnUpgrade, copy.icon, copy.price.q));
        Assert.Equal(300, copy.priceLevelUpAds.requirement.seconds);
        // The new row gets the id that follows the last one, counted up with its leading zeros.
        Assert.Equal("units.ship006", ((ReferenceUnits)_board.Player.Tables[ReferenceType.Units]).NewItem()!["id"]);
    }
}
