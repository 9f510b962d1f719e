/*
 * Checks how units lose hit points, die and come back, who owns a collider, and what the display
 * is told about it. The tests build a Lane, put units on it, and strike them through Process or
 * Damage or with a real weapon. Results are read in two ways: from the unit's Health, and from the
 * messages that Ear objects recorded, one of them standing in the UI slot. Time passes only when a
 * test runs the host, so a delay such as the one before a respawn is measured by stepping just
 * short of it and then past it.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class HitPointsTests
{
    [Fact]
    public void AShotCountsByWhatItHitsAndTheDeadReturn()
    {
        using var lane = new Lane();
        var target = lane.Unit("target", new Vector3(0, 0, 10));
        var ear = new Ear("ear");
        target.HitPoints.AddSubscriber(ear);
        // The three numbers are equal, so the damage is exactly 5 and the body shot must take 100
        // to 95.
        var settings = new Settings(new Dictionary<SettingName, Clamper> { [SettingName.Damage] = new(5, 5, 5) });
        var head = target.Object.FindDeep("Head")!.GetComponent<Collider>();

        target.HitPoints.Process(7, target.Object.FindDeep("Front")!.GetComponent<Collider>(), settings, default, 1);
        Assert.Equal(95, target.Health);
        Assert.Equal([5f, ColliderType.Body], lane.UI.Last(Message.Hit).Where(p => p is float or ColliderType));

        // A head shot costs ten times the damage, here 50. Two of them take 95 to 45 and then to
        // -5, so the value is expected to go below zero and not to stop there.
        target.HitPoints.Process(7, head, settings, default, 2);
        target.HitPoints.Process(7, head, settings, default, 2);
        Assert.Equal(-5, target.Health);
        Assert.Equal([1, target.ViewID, 7, true, DestroyType.HPSystem], ear.Last(Message.Destroy));
        Assert.Equal("ParallelWorld", lane.World.Layers.Name(head!.Object.Layer));
        // A hit on the dead changes nothing and is not reported: the health stays at -5, and the
        // counts below stay at one Destroy and three Hit messages although Process was called four
        // times.
        target.HitPoints.Process(7, head, settings, default, 2);
        Assert.Equal(-5, target.Health);
        Assert.Equal((1, 3), (ear.Count(Message.Destroy), lane.UI.Count(Message.Hit)));

        // The respawn has to fall between 6.9 and 7.1 seconds after the death. The two runs close
        // in on it from both sides, so a changed delay fails one of the two checks.
        lane.Host.Run(6.9);
        Assert.Equal(0, ear.Count(Message.Respawn));
        lane.Host.Run(0.2);
        Assert.Equal((100f, 1), (target.Health, ear.Count(Message.Respawn)));
        Assert.Equal("RemotePlayer", lane.World.Layers.Name(head.Object.Layer));
        Assert.Empty(lane.Host.Errors);
    }

    [Fact]
    public void TheBarOverAUnitFollowsItsHitPoints()
    {
        using var lane = new Lane();
        var unit = lane.Unit("unit", default);
        var canvas = new SceneObject("canvas", rect: true);
        canvas.AddComponent<Canvas>();
        var label = lane.World.Templates.Create("UI/Items/ItemType/ItemLoginContext", canvas);
        var plate = new NamePlate(unit.HitPoints);
        label.GetComponent<HitPointsContext>()!.Init(plate);
        var bar = label.GetComponent<HitPointsContext>()!.hp!;
        // 40 of 100 fills 0.4 of the bar. The next call passes -5, which must give an empty bar
        // and not a negative fill.
        plate.Show(40);
        Assert.Equal(0.4f, bar.FillAmount, 0.001f);
        plate.Show(-5);
        Assert.Equal(0, bar.FillAmount);
        plate.Event(Message.Respawn);
        Assert.Equal((1f, "Info_Item(unit)"), (bar.FillAmount, label.Name));
    }

    [Fact]
    public void TheOwnUnitFillsTheDisplay()
    {
        using var lane = new Lane();
        // With 10 hit points a hit of 12 leaves -2, and that raw value is what the display is
        // sent, next to the maximum of 10.
        var own = lane.Unit("own", default, isMine: true, hitPoints: 10);
        own.HitPoints.Damage(3, ColliderType.Body, 12);
        Assert.Equal([SettingName.HP, -2f, 10f], lane.UI.Last(Message.ParameterChanged));
        Assert.Equal([ResultContext.PlayerDead, true], lane.UI.Last(Message.Result));
        lane.Host.Run(7.1);
        Assert.Equal([SettingName.HP, 10f, 10f], lane.UI.Last(Message.ParameterChanged));
        Assert.Equal([false], lane.UI.Last(Message.Result));
    }

    [Fact]
    public void AColliderKeepsItsFirstOwnerAndANewRegistryItsPlace()
    {
        using var lane = new Lane();
        var first = lane.Unit("first", default);
        var second = lane.Unit("second", new Vector3(5, 0, 0));
        var registry = lane.World.Find<CollidersContainer>()!;
        var collider = first.HitPoints.colliders[0];
        // The collider already belongs to the first unit since it was set up. A second claim is
        // ignored, so the owner does not change.
        registry.AddCollidable(collider, second.HitPoints);
        Assert.Same(first.HitPoints, registry.GetCollider(collider));
        // The entry must go with its unit, otherwise the registry would still answer with somebody
        // who is gone. The step lets the destruction take effect before the check.
        first.Object.Destroy();
        lane.Host.Step();
        Assert.Null(registry.GetCollider(collider));

        // The new registry is made while the old one still holds the slot. When the old one is
        // destroyed afterwards, it must not empty a slot that its successor has taken.
        var next = new SceneObject("next").AddComponent<CollidersContainer>();
        registry.Object.Destroy();
        lane.Host.Step();
        Assert.Same(next, StaticContainer.Get(StaticType.CollidersContainer));
    }

    /// <summary>Soldiers as they are made for a match, in the pose in which they stand.</summary>
    [Fact]
    public void AShotBetweenTheEyesHitsTheHead()
    {
        using var lane = new Lane();
        lane.World.Templates.Create("SystemInstantiator/AssetBundlesLoader");
        var loader = new SceneObject("loader").AddComponent<UnitsLoader>(l => l.assetBundleType = AssetBundleType.Units);
        lane.Host.Step(3);
        var soldier = loader.Create(0, isMine: false, ai: false)!;
        soldier.Transform.Position = new Vector3(0, 0, 10);
        lane.Host.Run(1);
        // The muzzle is relative to the shooter, who stands at z = -2, so the ray starts at (0,
        // 1.65, -2) and runs along z to the soldier at z = 10. A damage of 5 to the head costs 50.
        lane.Weapon(WEAPONS.WeaponType.Ray, new Vector3(0, 1.65f, 0), lane.Unit("shooter", new Vector3(0, 0, -2), team: 2), null, (SettingName.Damage, 5)).Use();
        Assert.Equal(ColliderType.Head, lane.UI.Last(Message.Hit).Get<ColliderType>());
        Assert.Equal(50, soldier.GetComponent<HitPointsSystem>()!.HitPoints.current);
    }

    [Fact]
    public void AHandlerAnswersForAPlayerWhoComesLater()
    {
        using var lane = new Lane();
        var unit = new SceneObject("unit");
        // The handler is added before there is a player on the object. It must answer with false
        // and zeros until then, and find the player later instead of remembering that there was
        // none.
        var handler = unit.AddComponent<HitPointsSystemHandler>();
        Assert.Equal((false, 0, 0), (handler.IsMine, handler.Team, handler.OwnerID));
        var player = unit.AddComponent<Fighter>(static made => (made.TeamID, made.IsMine) = (3, true));
        Assert.Equal((true, 3, player.PlayerID), (handler.IsMine, handler.Team, handler.OwnerID));
    }
}
