using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class ChestTests
{
    [Fact]
    public void WhatWasInAChestIsToldAlsoWhenItBringsANewRank()
    {
        using var host = new HeadlessHost("epoch");
        host.Run(1);
        new Visitor(host).Play(60);
        host.Run(2);
        Pages.Open(Page.GemShop);
        host.Run(1);
        var chest = host.World.Find<ItemFreeChestPentrox>()!;
        chest.rewards.items.RemoveAll(static reward => reward.resourceId != "resources.experience");
        host.Hand.Tap(chest.button!.Object);
        host.Run(1);
        Assert.Equal(Page.LevelUp, VelmoreBase.UI!.CurrentPage);
        host.Hand.Press(Key.Escape);
        host.Run(1);
        Assert.Equal(Page.Congratulation, VelmoreBase.UI.CurrentPage);
        host.Hand.Press(Key.Escape);
        host.Run(1);
        Assert.Equal(Page.GemShop, VelmoreBase.UI.CurrentPage);
    }
}
