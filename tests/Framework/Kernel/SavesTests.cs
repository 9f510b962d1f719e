/*
 * Covers saved values: that they survive a restart, how keys are built and how defaults behave.
 * Values go through SaveKey or a chain of SaveInt links and end up in the world's Preferences.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class SavesTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AValueOutlivesTheRun()
    {
        Assert.Equal("Player", SaveKey.Login.Get("Player"));
        SaveKey.Login.Set("Ann");
        SaveKey.Experience.Set(2f);
        _host.Restart();
        Assert.Equal("Ann", SaveKey.Login.Get("Player"));
        Assert.Equal(2f, SaveKey.Experience.Get(0f));
        Assert.Equal("Ann", _host.World.Preferences.Get("_Login", ""));
    }

    [Fact]
    public void TheLinksOfAChainMakeItsKey()
    {
        foreach (var (item, status) in new[] { (5, 1), (7, 2) }) Status(item, status).Save();
        Assert.Equal((1, 2), (Status(5, 0).Load(0), Status(7, 0).Load(0)));
        // The value of the last link is what gets saved and is no part of the key, so Status(5, 0)
        // reads what Status(5, 1) wrote.
        Assert.Equal("_ItemShop_5_Status", Status(5, 0).KeyString);
    }

    [Fact]
    public void TheFirstDefaultOfAKeyStays()
    {
        Assert.Equal(1000000, SaveKey.Credits.Get(1000000));
        // The first Get fixed 1000000 for this key, so a later default is ignored.
        Assert.Equal(1000000, SaveKey.Credits.Get(5));
    }

    private static SaveInt Status(int item, int status)
    {
        var chain = new SaveInt(SaveKey.ItemShop, item);
        chain.SetDepth(new SaveInt(SaveKey.Status, status));
        return chain;
    }
}
