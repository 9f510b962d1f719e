using System.Numerics;
using Varnok.Engine;
using Varnok.RANGE;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests.Range;

public sealed class PlacesTests : IDisposable
{
    private readonly HeadlessHost range = new("range");

    public void Dispose() => range.Dispose();

    [Fact]
    public void AShipTakesAboardWhatItMeetsAndThenAllFloatsAgain()
    {
        Enter("bay");
        range.World.Find<Harbour>()!.sail!.Press();
        range.Run(1);
        var ship = VelmoreBase.GameManager!.CurrentTransform!;
        var goods = range.World.Find<Flotsam>()!.goods!;
        foreach (var item in goods.Children)
        {
            ship.Position = item.Transform.Position;
            range.Run(0.1);
            Assert.False(item.ActiveSelf);
        }

        ship.Position = new Vector3(6, 0, 8);
        range.Run(7);
        Assert.All(goods.Children, static item => Assert.True(item.ActiveSelf));
        Assert.Empty(range.Errors);
    }

    [Theory]
    [InlineData(Key.A)]
    [InlineData(Key.S)]
    [InlineData(Key.W)]
    public void AShipThatRanAgroundComesFreeAgain(Key away)
    {
        Enter("bay");
        range.World.Find<Harbour>()!.sail!.Press();
        range.Run(1);
        var ship = VelmoreBase.GameManager!.CurrentTransform!;
        ship.Position = new Vector3(54, 0, 74);
        ship.Rotation = Angles.LookAlong(Vector3.UnitX);
        range.Hand.Hold(Key.D);
        range.Run(2);
        var shore = ship.Position;
        range.Run(1);
        Assert.True(Vector3.Distance(shore, ship.Position) < 1, "it is not aground");
        range.Hand.Release(Key.D);
        range.Hand.Hold(away);
        range.Run(6);
        Assert.True(Vector3.Distance(shore, ship.Position) > 12);
    }

    [Fact]
    public void ALitBarrelBurstsWithWhatStandsBesideItAsOftenAsItIsSetUp()
    {
        Enter("finds");
        var barrel = range.World.FindByName("charge0")!;
        var crate = range.World.FindByName("crate10")!;
        VelmoreBase.GameManager!.CurrentTransform!.Position = barrel.Transform.Position + new Vector3(0, 0.1f, -1.2f);
        range.Run(0.2);
        range.Hand.Press(Key.E);
        range.Run(1);
        Assert.Equal("2", range.World.Find<InteractiveItemController>()!.grenadeCount!.Value);
        Assert.NotNull(range.World.Find<InteractiveTimer>());
        Assert.True(crate.ActiveSelf);
        range.Run(3);
        Assert.False(crate.ActiveSelf);
        Assert.Null(range.World.Find<InteractiveTimer>());

        range.World.Find<SetUpAgain>()!.Use(0);
        range.Run(1);
        Assert.True(barrel.ActiveSelf && crate.ActiveSelf);
        range.Hand.Press(Key.E);
        range.Run(4);
        Assert.False(barrel.ActiveSelf);
        Assert.Empty(range.Errors);
    }

    private void Enter(string place)
    {
        range.Run(2);
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, place, true);
        range.Run(2);
        Pages.Open(Page.Battle);
        range.Run(1);
    }
}
