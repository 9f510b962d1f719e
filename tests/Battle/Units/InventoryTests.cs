using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Units;

public sealed class InventoryTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public InventoryTests() => _host.World.Open(GameInfo.Find("battle"));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AFullSlotGivesUpWhatIsInTheHand()
    {
        var inventory = Bag();
        var (a, b, c) = (Item(10), Item(10), Item(10));
        Assert.True(inventory.TrySetItem(a, false));
        Assert.True(inventory.TrySetItem(b, false));
        Assert.False(inventory.TrySetItem(a, true));
        Assert.False(inventory.TrySetItem(c, false));

        inventory.Select(a);
        Assert.True(inventory.TrySetItem(c, true));
        Assert.Equal([b, c], inventory.AllItems);

        inventory.DropItem(a);
        Assert.Equal(2, inventory.AllItems.Count);
    }

    [Theory]
    [InlineData(50, true)]
    [InlineData(51, false)]
    public void CarriesUpToItsWeight(int weight, bool expected) => Assert.Equal(expected, Bag().TrySetItem(Item(weight), true));

    [Theory]
    [InlineData(3, 7, 1)]
    [InlineData(12, 0, 0)]
    public void ConsumablesAreCountedOut(int need, int left, int kinds)
    {
        var inventory = Bag();
        inventory.TrySetItem(new Consumable(4, 10), false);
        Assert.Equal(left, inventory.GetConsumable(4, need));
        Assert.Equal(kinds, inventory.AllItems.Count);
        Assert.Equal(0, inventory.GetConsumable(5, 1));
    }

    [Fact]
    public void ABonusHealsWhoeverTouchesItOnce()
    {
        _host.World.Templates.Create("SystemInstantiator/Bonuses");
        var unit = new SceneObject("unit");
        unit.AddComponent<SettingsContainer>().SetSetting(SettingName.HP, new Clamper(0, 40, 100));
        unit.AddComponent<BuffInteractor>(static buffs => buffs.type = BuffInteractorType.Unit);
        unit.AddComponent<Body>(static body => body.UsesGravity = false);
        unit.AddComponent<CapsuleCollider>();
        var bonus = _host.World.Templates.Create("PickUps/Heart");
        bonus.Transform.Position = new Vector3(0, 0, 3);
        _host.Run(0.2);
        Assert.Equal(40, unit.GetComponent<SettingsContainer>()!.GetSetting(SettingName.HP).current);

        unit.Transform.Position = new Vector3(0, 0, 2.5f);
        _host.Run(0.5);
        Assert.Equal(90, unit.GetComponent<SettingsContainer>()!.GetSetting(SettingName.HP).current);
        Assert.False(bonus.ActiveSelf);
        Assert.Empty(_host.Errors);
    }

    private static Inventory Bag()
    {
        var inventory = new SceneObject("unit").AddComponent<Inventory>();
        inventory.Init();
        return inventory;
    }

    private static InventoryItem Item(int weight) =>
        new SceneObject("item").AddComponent<InventoryItem>(item => (item.weight, item.itemType) = (weight, ItemShopType.ItemPrimary));
}
