/*
 * Checks how the profile's credits, weapon slots and saved state change through the shop, a
 * battle, a new version and the end of a match. The constructor opens the battle world and steps
 * once, so that the Profile has started before a test uses it. Shop entities and statistics are
 * not handed the profile; the tests see their effect in its Credits.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Profiles;

public sealed class ProfileTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public ProfileTests()
    {
        _host.World.Open(GameInfo.Find("battle"));
        Profile = new SceneObject("profile").AddComponent<Profile>();
        _host.Step();
    }

    private Profile Profile { get; }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TheShopTakesThePriceAndGivesBackAPart()
    {
        // Exactly the price, so the first purchase must succeed and leave 0.
        Profile.Credits = 99;
        var helmet = new ShopEntity { id = 1001, cost = 99, defaultState = ItemShopState.Priced, itemShopType = ItemShopType.ItemHelmet };
        helmet.Buy();
        Assert.Equal((ItemShopState.Available, 0), (helmet.State, Profile.Credits));
        helmet.Select();
        // A new entity with the same id reads Selected, so the state is kept by id and not in the
        // object.
        Assert.Equal(ItemShopState.Selected, new ShopEntity { id = 1001 }.State);
        helmet.Sell();
        // Selling gives back 79 of 99, which fits four fifths cut to a whole number (79.2). That
        // is less than the price, so the next Buy must change nothing.
        Assert.Equal((ItemShopState.Priced, 79), (helmet.State, Profile.Credits));
        helmet.Buy();
        Assert.Equal((ItemShopState.Priced, 79), (helmet.State, Profile.Credits));
    }

    [Fact]
    public void WhatHasNoPriceInCreditsIsNotForSale()
    {
        var credits = Profile.Credits;
        // The price is in gold, so Buy must leave both the state and the credits as they were.
        var relic = new ShopEntity { id = 7, cost = new Cost(ValutaName.Gold, 5), defaultState = ItemShopState.Priced };
        relic.Buy();
        Assert.Equal((ItemShopState.Priced, credits), (relic.State, Profile.Credits));
    }

    [Fact]
    public void AWeaponTakenInBattleIsNoChoice()
    {
        Profile.SetWeaponToSlot(WeaponSlot.Primary, 4);
        // A message that carries only the weapon leaves the chosen id at 4. The one below names a
        // slot and an id, and that one counts as a choice.
        Profile.Reaction(Message.WeaponChase, [new SceneObject("gun").AddComponent<WEAPONS.WeaponBehavior>()]);
        Assert.Equal(4, Profile.GetWeaponIdInSlot(WeaponSlot.Primary));
        Profile.Reaction(Message.WeaponChase, [WeaponSlot.Primary, 5]);
        Assert.Equal(5, Profile.GetWeaponIdInSlot(WeaponSlot.Primary));
    }

    /// <summary>
    /// The first row keeps the 1234 credits, the second begins again with 1,000,000. In both the
    /// skin stays 3.
    /// </summary>
    [Theory]
    [InlineData("", 1234)]
    [InlineData("0.1", 1_000_000)]
    public void AnotherVersionBeginsTheProfileAnewAndNothingElse(string oldVersion, int expected)
    {
        Profile.Credits = 1234;
        SaveKey.Skin.Set(3);
        SaveKey.Version.Set(oldVersion);
        // Must come after the old version has been saved and before the next profile is made, for
        // that profile shows the outcome.
        _host.World.Templates.Create("SystemInstantiator/Development");
        _host.Step();
        var next = new SceneObject("profile").AddComponent<Profile>(static profile => profile.Slots = 2);
        _host.Step();
        Assert.Equal((expected, 2), (next.Credits, next.Slots));
        Assert.Equal(3, SaveKey.Skin.Get(0));
    }

    [Fact]
    public void AMatchPaysOnce()
    {
        var statistics = new SceneObject("statistics").AddComponent<Statistics>();
        var awards = new SceneObject("awards").AddComponent<Awards>(static a => a.awards = [new AwardParameter { parameterType = StatisticParameter.Damage, credits = 10 }]);
        _host.Step();
        Profile.Credits = 0;
        statistics.Reaction(Message.GamePhase, [(int)GamePhase.Game]);
        // At 10 credits a point this pays 20: the 2.9 is cut to 2 before it is multiplied,
        // otherwise it would be 29.
        statistics.Reaction(Message.StatisticUpdate, [StatisticParameter.Damage, 2.9f, true]);
        // 10 hits from 40 shots make the accuracy of 25 that is checked below, and the five
        // seconds of running make the time.
        statistics.Reaction(Message.StatisticUpdate, [StatisticParameter.Shots, 40f, true]);
        statistics.Reaction(Message.StatisticUpdate, [StatisticParameter.Hits, 10f, true]);
        _host.Run(5);
        // A result that is only looked at with Tab pays nothing. The calculated one comes twice
        // and must pay once, 20 and not 40.
        statistics.Reaction(Message.Result, [true, BattleResult.Defeat, ResultContext.TabPressed]);
        Assert.Equal(0, Profile.Credits);
        for (var i = 0; i < 2; i++) statistics.Reaction(Message.Result, [true, BattleResult.Victory, ResultContext.CalculatedResult]);
        Assert.Equal(20, Profile.Credits);
        Assert.Equal((25, 5), (statistics.GetItem(StatisticParameter.Accuracy, -1), statistics.GetItem(StatisticParameter.Time, -1)));
        Assert.NotNull(awards);
    }
}
