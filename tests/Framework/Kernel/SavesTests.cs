using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class SavesTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_value_outlives_the_run()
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
    public void The_links_of_a_chain_make_its_key()
    {
        foreach (var (item, status) in new[] { (5, 1), (7, 2) }) Status(item, status).Save();
        Assert.Equal((1, 2), (Status(5, 0).Load(0), Status(7, 0).Load(0)));
        Assert.Equal("_ItemShop_5_Status", Status(5, 0).KeyString);
    }

    [Fact]
    public void The_first_default_of_a_key_stays()
    {
        Assert.Equal(1000000, SaveKey.Credits.Get(1000000));
        Assert.Equal(1000000, SaveKey.Credits.Get(5));
    }

    private static SaveInt Status(int item, int status)
    {
        var chain = new SaveInt(SaveKey.ItemShop, item);
        chain.SetDepth(new SaveInt(SaveKey.Status, status));
        return chain;
    }
}
