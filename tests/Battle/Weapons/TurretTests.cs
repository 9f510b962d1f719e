/*
 * Tests turrets and the mounts that turn them. The first test places a turret with a weapon and
 * lets it fight; the other two drive a mount directly, once by a target and once by keys. The
 * mounts are steered by messages, so Ear objects serve as the weapon that listens and as the input
 * that speaks. Prepare, Reaction and Event only pass something on, and the host has to run before
 * the result can be read.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class TurretTests
{
    [Fact]
    public void ATurretNeedsAPlaceAndThenGuardsIt()
    {
        using var lane = new Lane();
        var owner = lane.Unit("owner", default, team: 2);
        var enemy = lane.Unit("enemy", new Vector3(4, 0, 9), team: 1);
        var friend = lane.Unit("friend", new Vector3(-3, 0, 9), team: 2);
        var weapon = lane.Weapon(WeaponType.Spawner, new Vector3(0, 1.5f, 1), owner, null, (SettingName.Scope, 12), (SettingName.Cage, 1), (SettingName.Ammunition, 1));
        // Looking upwards there is no ground to stand on. Use must refuse and leave the one turret
        // in the cage, so that it can still be placed afterwards.
        weapon.Transform.LocalRotation = Angles.FromEuler(new Vector3(-20, 0, 0));
        weapon.Prepare();
        lane.Host.Step(3);
        Assert.False(weapon.Use());
        Assert.Equal(1, weapon.SettingsContainer.GetSetting(SettingName.Cage).current);

        // Looking 20 degrees down from a height of 1.5, the line meets the floor about 1.5 / tan
        // 20 = 4.1 units ahead, well within the Scope of 12.
        weapon.Transform.LocalRotation = Angles.FromEuler(new Vector3(20, 0, 0));
        weapon.Prepare();
        lane.Host.Step(3);
        Assert.True(weapon.Use());
        var sentry = lane.World.Find<Sentry>()!;
        Assert.Equal(0, sentry.Transform.Position.Y, 0.01f);
        Assert.Equal((owner.ViewID, 2), (sentry.PlayerID, sentry.TeamID));
        lane.Host.Run(4);
        // The friend stands closer to the turret than the enemy, so a turret that simply took the
        // nearest would hurt him.
        Assert.True(enemy.Health < 90 && friend.Health == 100 && owner.Health == 100);
    }

    [Fact]
    public void AMountFollowsATargetWithinItsReachAndSaysSoOnce()
    {
        using var lane = new Lane();
        var hull = new SceneObject("hull");
        var mount = new SceneObject("mount", hull);
        var system = mount.AddComponent<AimingSystemAuto>();
        system.Init(hull.Transform);
        var ear = new Ear("weapon");
        system.AddSubscriber(ear);
        lane.Host.Step();
        var target = new SceneObject("target").Transform;

        // At a distance of 20, the tangent puts the target exactly 29 degrees to the side.
        // Together with the 31 degrees below, this holds the limit between the two. The height of
        // 3 must not tilt this mount.
        target.Position = new Vector3(MathF.Tan(29 * Angles.ToRadians) * 20, 3, 20);
        system.Reaction(Message.Targetting, [target]);
        lane.Host.Run(1);
        Assert.Equal(29, mount.Transform.LocalEuler.Y, 0.5f);
        Assert.Equal(0, mount.Transform.LocalEuler.X, 0.01f);
        // The target stays in reach for a whole second, but the message comes once, when it is
        // found, and not in each frame.
        Assert.Equal(1, ear.Count(Message.Targetting));

        target.Position = new Vector3(MathF.Tan(31 * Angles.ToRadians) * 20, 0, 20);
        lane.Host.Run(1);
        // The cosine is compared because a mount that has turned back may stand at 0 or near 360
        // degrees, and both mean straight ahead.
        Assert.Equal(1, MathF.Cos(mount.Transform.LocalEuler.Y * Angles.ToRadians), 0.001f);
        // The loss is told by the same message without a Transform, which makes two messages so
        // far.
        Assert.Null(ear.Last(Message.Targetting).Get<Transform>());
        system.Reaction(Message.Destroy, []);
        // Straight ahead would be in reach, but after Destroy the mount no longer follows, so the
        // count stays at two.
        target.Position = new Vector3(0, 0, 20);
        lane.Host.Run(0.2);
        Assert.Equal(2, ear.Count(Message.Targetting));
    }

    [Fact]
    public void AMountTurnsAsTheKeysSayAndStaysThere()
    {
        using var lane = new Lane();
        var input = new Ear("input") { Key = StaticType.Input };
        StaticContainer.Set(StaticType.Input, input);
        var mount = new SceneObject("mount");
        mount.AddComponent<AimingSystemManual>(static system => system.obj = system.Transform);
        lane.Host.Step();
        // The value is sent once and holds until another comes: the mount goes on turning for the
        // second, and the 0 stops it. The second run shows that it stays where it was left.
        input.Event(Message.Axis, Axis.Horizontal, 1f);
        lane.Host.Run(1);
        input.Event(Message.Axis, Axis.Horizontal, 0f);
        lane.Host.Run(1);
        Assert.True(mount.Transform.Forward.X < -0.99f);
        // The axes may also come together in a dictionary keyed by their numbers, and the mount
        // has to understand both forms.
        input.Event(Message.Axis, new Dictionary<int, float> { [(int)Axis.Vertical] = 1 });
        lane.Host.Run(1);
        Assert.True(mount.Transform.Forward.Z < -0.99f);
        mount.Destroy();
        // After the step the mount must have unsubscribed, or the input would go on sending to an
        // object that is gone.
        lane.Host.Step();
        Assert.Empty(input.Subscribers);
    }
}
