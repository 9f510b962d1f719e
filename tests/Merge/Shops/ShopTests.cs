/*
 * Checks the shop for ships and lasting bonuses: what a row shows and costs, what a purchase
 * changes, and where the counters and missing gems lead. Open brings up the shop on a tab, 0 for
 * ships and 1 for bonuses, and Row finds a ship by its level. Own changes the fleet and then the
 * experience, since the rows refresh on the latter. Gold and other resources are set just before a
 * purchase to make it succeed or fail.
 */
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class ShopTests : IDisposable
{
    private readonly Game _game = new Game().Enter();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AShipGoesFromLockedToGemsToAnAdvertisementToGold()
    {
        // Until an advertisement is there.
        _game.Host.Run(4);
        Open();
        var row = Row(3);
        Assert.Equal(("??????", false), Look(row));
        Assert.NotNull(row.Object.GetComponentInChildren<ItemRequirementViewSarvanes>());

        // The row of level 3 moves on with the highest ship owned: level 5 opens it for gems, 6
        // for an advertisement and 7 for gold.
        Own(5);
        Assert.Equal(("??????", true), Look(row));
        Assert.Equal(UIItemType.ItemPriceViewUnitGem, Price(row).ItemType);

        Own(6);
        Assert.Equal(UIItemType.ItemPriceViewUnitADS, Price(row).ItemType);

        Own(7);
        // The row asks for gold now, but there is too little of it, so the button stays closed
        // until the gold below arrives.
        Assert.Equal((UIItemType.ItemPriceViewUnit, false), (Price(row).ItemType, row.buttonBuy!.Interactable));
        _game.Gold = 1e6;
        _game.Host.Step(2);
        Assert.True(row.buttonBuy.Interactable);
    }

    [Fact]
    public void AShipIsPaidOnceAndLandsOnTheBoardAsABox()
    {
        _game.Gold = 150;
        Open();
        _game.Press(Row(1).buttonBuy!);
        // The ship costs 100 of the 150 gold. The 50 left don't pay for another, so the second
        // press must change neither gold nor count.
        Assert.Equal((50, 1, UnitState.Hidden), (_game.Gold, Bought, _game.Slot(0).State));
        _game.Press(Row(1).buttonBuy!);
        Assert.Equal((50, 1), (_game.Gold, Bought));
    }

    [Fact]
    public void AFullBoardCostsNothingAndLeavesTheShopOpen()
    {
        // Gold is plentiful, so the full board alone can stop the purchase.
        _game.Gold = 1e6;
        _game.Place(1, 1, 2, 2);
        Open();
        _game.Press(Row(1).buttonBuy!);
        var caption = _game.World.Find<PanelSimpleShow>()!;
        Assert.Equal((true, "4/4"), (caption.selfRect!.Object.ActiveSelf, caption.caption!.Value));
        _game.Host.Run(3);
        Assert.Equal((false, 1e6, true), (caption.selfRect.Object.ActiveSelf, _game.Gold, Window.OnScreen));
    }

    [Fact]
    public void WhoIsShortOfGemsIsLedToMoreAndBack()
    {
        Game.Resource("resources.gems").Set(0);
        Open();
        _game.Press(Row(2).buttonBuy!);
        var gems = _game.Window<WindowShopGemSarvane>();
        Assert.Equal((true, false), (gems.OnScreen, Window.OnScreen));
        // The button in the header closes the gem window, and the shop must come back in its
        // place.
        _game.Press(gems.header!.GetButtonObject()!);
        Assert.Equal((false, true), (gems.OnScreen, Window.OnScreen));
    }

    [Theory]
    [InlineData("resources.gems", Page.GemShop)]
    [InlineData("resources.premium", Page.CurrencyExchange)]
    [InlineData("resources.premium", Page.CurrencyExchange, true)]
    public void TheCountersLeadOutOfTheShopAndBackEachTime(string counter, Page page, bool comesFromCareer = false)
    {
        if (comesFromCareer)
        {
            _game.Open(Page.Career);
            _game.Press(_game.World.Find<ItemEquipmentSarvanes>()!.button!);
        }
        else
        {
            Open();
        }

        // The second round shows that the way back isn't used up by the first.
        for (var i = 0; i < 2; i++)
        {
            _game.Tap($"ItemResource [{counter}]");
            Assert.Equal((page, false), (VelmoreBase.UI!.CurrentPage, Window.OnScreen));
            _game.Host.Run(0.5);
            _game.Tap("close");
            Assert.True(Window.OnScreen);
        }
    }

    [Fact]
    public void GradesThatCanBeBoughtComeFirstAndABoughtOneMakesRoom()
    {
        var wind = ExtensionsBase.GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonuses.trackEarning")!;
        // Grade g makes items[g + 1] the next to buy: items[3] for wind at 2, items[2] for yard at
        // 1.
        var yard = ExtensionsBase.GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonuses.unitsDiscount")!;
        (wind.Grade, yard.Grade) = (2, 1);
        // Exactly the price of wind's next grade, so the purchase below leaves 0.
        Game.Resource("resources.premium").Set(wind.NextGrade!.price.amount);
        Open(1);
        Assert.Equal([yard.Reference!.Grades.items[2].id, wind.Reference!.Grades.items[3].id, yard.Reference.Grades.items[3].id], Grades().Take(3));

        _game.Press(_game.World.FindByName($"ItemShopOthers[{wind.Reference.Grades.items[3].id}]")!.GetComponent<ItemShopOthersSarvanes>()!.buttonBuy!);
        Assert.Equal((3, 0), (wind.Grade, Game.Resource("resources.premium").Value));
        // Wind is at 3 now, so its items[4] moves up into the place of the one bought.
        Assert.Equal([yard.Reference.Grades.items[2].id, wind.Reference.Grades.items[4].id], Grades().Take(2));
    }

    [Fact]
    public void TheBonusesOpenAtWhatCanBeBought()
    {
        Open(1);
        Assert.Equal(1, Window.bonusesScroller!.VerticalPosition);
        // Scrolled halfway before closing, so the list has to return to 1, its top, by itself when
        // the shop opens again.
        Window.bonusesScroller.VerticalPosition = 0.5f;
        _game.Host.Step(2);
        _game.Close();
        Open(1);
        Assert.Equal(1, Window.bonusesScroller.VerticalPosition);
    }

    [Fact]
    public void EveryFifthVisitEndsWithAnAdvertisementAndOnceADayWithTheOfferToBeRidOfThem()
    {
        _game.Host.Run(30);
        var offer = _game.Window<WindowGetADSFreeSarvane>();
        for (var visit = 1; visit <= 10; visit++)
        {
            Open();
            _game.Close();
            Assert.Equal(visit % 5 == 0, _game.World.Find<AdsCard>() != null);
            _game.Host.Run(5);
            // Visits 5 and 10 both end with an advertisement, but the clock moves just a minute
            // per visit, so the tenth comes far too soon for another offer.
            Assert.Equal(visit == 5, offer.OnScreen);
            _game.Close();
            _game.Host.Device.UtcNow += TimeSpan.FromMinutes(1);
        }
    }

    private WindowShopSarvane Window => _game.Window<WindowShopSarvane>();

    private long Bought => _game.Units.GetUnitByLevel(1)!.BuyNumber;

    private void Open(int tab = 0)
    {
        Pages.Open(Page.Shop, tab);
        _game.Host.Run(0.5);
    }

    /// <summary>
    /// The level is padded to three digits: 3 gives units.ship003.
    /// </summary>
    private ItemShopUnitSarvanes Row(int level) => _game.World.FindByName($"ItemShopUnit[units.ship{level:000}]")!.GetComponent<ItemShopUnitSarvanes>()!;

    private void Own(long level)
    {
        _game.Units.GetUnitByLevel(level)!.IncrementOwnNumber(false);
        // The rows hear of the experience, not of other ships.
        Game.Resource("resources.experience").Increment(1);
        _game.Host.Step(2);
    }

    private static (string?, bool) Look(ItemShopUnitSarvanes row) => (row.unitName!.Value, row.buttonBuy!.Interactable);

    /// <summary>
    /// Looks for the base type, so it finds the price whether it is in gems, gold or an
    /// advertisement.
    /// </summary>
    private static ItemPriceView Price(ItemShopUnitSarvanes row) => row.Object.GetComponentInChildren<ItemPriceView>()!;

    /// <summary>
    /// Cuts the grade's id out of the row's name, between the opening bracket and the last
    /// character, in the order of the children.
    /// </summary>
    private IEnumerable<string> Grades() => Window.othersElementsPlacer!.Object.Children.Select(static row => row.Name["ItemShopOthers[".Length..^1]);
}
