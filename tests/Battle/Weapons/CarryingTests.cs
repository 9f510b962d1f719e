using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class CarryingTests
{
    [Fact]
    public void TheLineOfWeaponsKeepsItsSlotsAndEmptiesInABattle()
    {
        using var lane = new Lane();
        var stack = Stack([5, 7, -1, 9]);
        stack.Reaction(Message.LevelLoaded, []);
        // Whoever sells goes on with what he has taken along.
        stack.Reaction(Message.EntitySell, [7]);
        Assert.Equal([5, 7], stack.StackBattle.Select(item => item.WeaponID));
        stack.Reaction(Message.WeaponChase, [7, 1, WeaponSlot.Primary]);
        Assert.Equal(5, lane.UI.Last(Message.StackWeaponTaken).Int());
        stack.Reaction(Message.WeaponDropped, []);
        stack.Reaction(Message.WeaponDropped, []);
        Assert.Equal(-1, lane.UI.Last(Message.StackWeaponTaken).Int());

        stack.Reaction(Message.WeaponChase, [lane.Weapon(WeaponType.Ray, Vector3.UnitY), WeaponSlot.Primary]);
        stack.Reaction(Message.WeaponChase, [5, 2, WeaponSlot.Primary]);
        stack.Reaction(Message.AddToStackNew, [true, 11, ItemShopType.ItemPrimary]);
        stack.Reaction(Message.AddToStackNew, [true, 12, ItemShopType.ItemPrimary]);
        stack.Reaction(Message.EntitySell, [9]);
        Assert.Equal([12, 7, 5, -1], stack.GetWeaponIDList());
        stack.Object.Destroy();
        lane.Host.Step();
        Assert.Equal([12, 7, 5, -1], Stack([5, 7, -1, 9]).GetWeaponIDList());
    }

    [Fact]
    public void AUnitTakesChangesAndDropsWeapons()
    {
        using var lane = new Lane();
        var unit = lane.Unit("unit", default, team: 3, isMine: true);
        unit.Object.AddComponent<Driver>();
        var hand = new SceneObject("WeaponContainer", new SceneObject("arm", unit.Object));
        var switcher = unit.Object.AddComponent<WeaponSwitcher>();
        var input = new Ear("input") { Key = StaticType.Input };
        StaticContainer.Set(StaticType.Input, input);
        lane.Host.Step();

        SceneObject pistol = Model("Pistol"), club = Model("Club"), third = Model("Third");
        club.AddComponent<WeaponBehavior>().type = WeaponType.Melee;
        Assert.True(switcher.GetWeapon(pistol, false));
        var behavior = pistol.GetComponent<WeaponBehavior>()!;
        Assert.Equal((hand, unit.ViewID, 3), (pistol.Parent, behavior.PerformerId, behavior.Team));
        Assert.Contains(behavior, input.Subscribers);
        lane.Host.Run(1);
        Assert.True(behavior.Use());

        Assert.True(switcher.GetWeapon(club, false));
        Assert.IsType<MeleeWeapon>(club.GetComponent<WeaponBehavior>()!.Weapon);
        Assert.False(pistol.ActiveSelf);
        Assert.DoesNotContain(behavior, input.Subscribers);
        switcher.Reaction(Message.Axis, [Axis.Mouse_Scroll, 0.05f]);
        Assert.Same(club.GetComponent<WeaponBehavior>(), switcher.CurrentWeapon);
        switcher.Reaction(Message.Axis, [Axis.Mouse_Scroll, 1f]);
        Assert.Same(behavior, switcher.CurrentWeapon);
        Assert.Equal([SettingName.Cage, 11f, 72f, 12f], lane.UI.Last(Message.ParameterChanged));

        Assert.True(switcher.GetWeapon(third, true));
        Assert.Equal([club, third], switcher.Weapons);
        Assert.True(pistol is { ActiveSelf: true, Parent: null });
        Assert.DoesNotContain(behavior, lane.UI.Subscribers);
        switcher.GetWeapon(pistol, false);
        unit.HitPoints.RespawnReceive(default, Quaternion.Identity);
        Assert.Equal(12, behavior.SettingsContainer.GetSetting(SettingName.Cage).current);

        var held = switcher.Weapons.ToArray();
        var second = Model("Pistol").AddComponent<PickUpWeapon>();
        var body = unit.Object.AddComponent<BoxCollider>();
        Assert.False(second.Interact(body, false));
        behavior.SettingsContainer.GetSetting(SettingName.Ammunition).current = 5;
        Assert.True(second.Interact(body, false));
        Assert.Equal((72f, true), (behavior.SettingsContainer.GetSetting(SettingName.Ammunition).current, second.Object.IsDestroyed));
        Assert.Equal(held, switcher.Weapons);

        // Who fires with nothing left takes what is loaded.
        switcher.SetCurrent(pistol);
        behavior.SettingsContainer.GetSetting(SettingName.Cage).current = 0;
        switcher.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Down]);
        Assert.Same(behavior, switcher.CurrentWeapon);
        behavior.SettingsContainer.GetSetting(SettingName.Ammunition).current = 0;
        switcher.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Down]);
        Assert.Same(club.GetComponent<WeaponBehavior>(), switcher.CurrentWeapon);
    }

    [Fact]
    public void AKeyThatEndsAUnitIsNoFaultOfItsWeapons()
    {
        using var lane = new Lane();
        var unit = lane.Unit("unit", default, team: 1, isMine: true);
        unit.Object.AddComponent<Driver>();
        var switcher = unit.Object.AddComponent<WeaponSwitcher>();
        lane.Host.Step();
        unit.Object.Destroy();
        switcher.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Down]);
        Assert.Empty(lane.Host.Errors);
    }

    [Fact]
    public void AStandShowsOneModelAndKeepsItWhenTheNextIsMissing()
    {
        using var lane = new Lane();
        var stand = new SceneObject("stand").AddComponent<ModelPoint>(static point => point.pointType = ModelPointType.FirstPerson);
        stand.InstantiateModel(new WeaponEntity { slot = WeaponSlot.Primary, prefabBase = "Shotgun" });
        var shown = stand.InstantiateModel(new WeaponEntity { slot = WeaponSlot.Primary, prefabBase = "LightGun" });
        Assert.Null(stand.InstantiateModel(new WeaponEntity { slot = WeaponSlot.Primary, prefabBase = "Nothing" }));
        lane.Host.Step();
        var model = Assert.Single(stand.Object.Children);
        Assert.Same(shown, model.GetComponent<IModel>());
        Assert.Equal("LocalPlayer", lane.World.Layers.Name(model.Children[0].Layer));
        Assert.Equal("LightGun", stand.Path);
    }

    private static SceneObject Model(string name)
    {
        var weapon = new SceneObject(name);
        _ = new SceneObject("use_point", weapon);
        return weapon;
    }

    private static StackController Stack(int[] start)
    {
        var stack = new SceneObject("stack").AddComponent<StackController>(s => s.startItems = start);
        World.Current.Step(1 / 60.0);
        return stack;
    }

    /// <summary>The player's own hands.</summary>
    private sealed class Driver : Component, IUnitController
    {
        public float Speed { get; set; }
        public IAI? AI { get; set; }
        public bool IsMine => true;
        public string Name => Object.Name;
        public IWeaponSwitcher? WeaponSwitcher => GetComponent<IWeaponSwitcher>();
        public int Team => 3;
        public ISettingsContainer SettingsContainer => GetComponent<ISettingsContainer>()!;

        public void SetAxis(float x, float z) { }

        public void AddSubscriberToWeapons(ISubscriber subscriber) { }
    }
}
