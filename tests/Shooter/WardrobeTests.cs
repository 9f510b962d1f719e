/*
 * Drives the "drumbel" content through a headless host with simulated taps and follows one helmet
 * from purchase to sale. The constructor lets the host run and signs in; from there the test taps,
 * lets time pass and reads the world again. What is worn is judged by the model on the player's
 * own helmet point, looked at in the lobby, after restarts and in battle.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class WardrobeTests : IDisposable
{
    private readonly HeadlessHost _host = new("drumbel");

    public WardrobeTests()
    {
        _host.Run(2);
        SignIn();
    }

    /// <summary>
    /// Searched anew at each use, so no point from before a Restart is held. The isMine check
    /// passes over the helmet points of other characters.
    /// </summary>
    private ItemPoint Hat => _host.World.FindAll<ItemPoint>().Find(point => point.type == CustomizeType.Helmet && point.Object.GetComponentInParent<CustomizationParts>()!.isMine)!;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void WhatIsBoughtIsWornInTheLobbyAfterARestartAndInBattleUntilItIsSold()
    {
        Assert.Null(Hat.skin!.Model);
        _host.Tap("clothes");
        // The vest's button on the character opens its choice; the hat's is pressed last.
        Press(_host.World.FindAll<ButtonContext>()[2].Object);
        Assert.All(Goods, static item => Assert.True(item.Entity.ItemShopType is ItemShopType.ItemVest or ItemShopType.ItemEmpty));
        Press(_host.World.FindAll<ButtonContext>()[0].Object);
        Press(Named("Viking").buttonBuy!.Object);
        _host.Tap("yes");
        var helmet = Hat.skin!.Model;
        Assert.NotNull(helmet);
        Assert.Single(_host.World.FindAll<ModelItem>());
        _host.Tap("close");
        _host.Restart();
        _host.Run(3);
        // Same compares references: the worn model has to be the very instance that Models.Get
        // returns, not an equal one.
        Assert.Same(_host.World.Models.Get("gear/viking"), Hat.skin!.Model);
        _host.Tap("fight");
        _host.Run(4);
        Assert.Same(_host.World.Models.Get("gear/viking"), Hat.skin!.Model);
        _host.Restart();
        _host.Run(3);
        _host.Tap("clothes");
        Press(Named("Viking").Object);
        _host.Tap("sell");
        _host.Tap("yes");
        Assert.Null(Hat.skin!.Model);
        Assert.Empty(_host.Errors);
    }

    private List<ItemShop> Goods => _host.World.FindAll<ItemShop>();

    private ItemShop Named(string name) => Goods.Find(item => item.Entity.Title == name)!;

    /// <summary>
    /// The 0.6 seconds let the window answer the tap before the next lookup depends on it.
    /// </summary>
    private void Press(SceneObject item)
    {
        _host.Hand.Tap(item);
        _host.Run(0.6);
    }

    private void SignIn()
    {
        _host.Tap("password");
        _host.Hand.Type("paint");
        _host.Tap("go");
    }
}
