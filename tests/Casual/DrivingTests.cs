using Varnok.DROMLET;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class DrivingTests : IDisposable
{
    private readonly HeadlessHost _host = new("driving");

    private World World => _host.World;

    private static DataLevels Levels => ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes)!;

    private static Page CurrentPage => VelmoreBase.UI!.CurrentPage;

    private static double Money => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!.Value;

    public void Dispose() => _host.Dispose();

    /// <summary>Somebody who looks earns the second car, drives it, and finds it again after a restart.</summary>
    [Fact]
    public void TheFirstLevelsFromAnEmptyFolder()
    {
        _host.Run(3);
        for (var tries = 0; Levels.Current < 3 && tries < 12; tries++)
        {
            Ride();
            _host.Run(1.5);
            Tap("ok");
            Assert.Equal(Page.Base, CurrentPage);
        }

        Assert.Equal(3, Levels.Current);
        Assert.True(Money >= 300);
        Tap("garage");
        Assert.Equal(Page.Shop, CurrentPage);
        Tap("buy");
        _host.Run(8);
        var bought = Cars.Current!;
        Assert.True(bought is { Bought: true, ReferenceId: not "units.taxi" });
        Assert.True(Money < 300);
        _host.Restart();
        _host.Run(3);
        Assert.Equal((3, bought.ReferenceId), (Levels.Current, Cars.Current!.ReferenceId));
        Ride();
        Assert.Empty(_host.Errors);
    }

    private static DataUnitsDromlet Cars => ExtensionsBase.GetDatas<DataUnitsDromlet>(ReferenceType.Units)!;

    /// <summary>The press on the menu is already the first push.</summary>
    private void Ride()
    {
        _host.Hand.Hold(Key.MouseLeft);
        Assert.Equal(Page.GameMode, CurrentPage);
        Assert.True(new Driver(_host).Drive() is Page.Result or Page.Fail, $"{CurrentPage}: stuck on the way");
    }

    private void Tap(string name)
    {
        _host.Hand.Tap(World.FindByName(name)!);
        _host.Run(0.5);
    }
}
