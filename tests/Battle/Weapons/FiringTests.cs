using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class FiringTests
{
    [Fact]
    public void AMagazineEmptiesFillsAgainAndTheReserveEnds()
    {
        using var lane = new Lane();
        var weapon = lane.Weapon(WeaponType.Melee, new Vector3(0, 50, 0), null, null, (SettingName.RPM, 600), (SettingName.Cage, 3), (SettingName.Ammunition, 4), (SettingName.Cooldown, 1));
        var (cage, reserve) = (weapon.SettingsContainer.GetSetting(SettingName.Cage), weapon.SettingsContainer.GetSetting(SettingName.Ammunition));
        for (var shot = 0; shot < 3; shot++)
        {
            Assert.True(weapon.Use());
            Assert.False(weapon.Use());
            lane.Host.Run(0.15);
        }

        Assert.False(weapon.Use());
        lane.Host.Run(1);
        Assert.Equal((3f, 1f), (cage.current, reserve.current));
        Assert.True(weapon.Use());
        weapon.Reaction(Message.Button, [ButtonKey.Reload, ButtonMode.Down]);
        lane.Host.Run(1.1);
        Assert.Equal((3f, 0f), (cage.current, reserve.current));

        // With nothing in reserve the key would lock the weapon for good.
        Assert.True(weapon.Use());
        weapon.Reaction(Message.Button, [ButtonKey.Reload, ButtonMode.Down]);
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
    }

    [Fact]
    public void WhoeverListensToAWeaponHearsItAfterItWasSetUpAnew()
    {
        using var lane = new Lane();
        var weapon = lane.Weapon(WeaponType.Grenader, new Vector3(0, 1, 0));
        var ear = new Ear("arc");
        weapon.AddSubscriberToWeapon(ear);
        weapon.Init(WeaponType.Grenader, HitType.Explosion);
        lane.Host.Run(1);
        weapon.Prepare();
        Assert.IsType<Vector3[]>(Assert.Single(ear.Last(Message.WeaponPrepared)));
    }

    [Fact]
    public void AMuzzleThatSticksInAWallDoesNotShootThroughIt()
    {
        using var lane = new Lane();
        var shooter = lane.Unit("shooter", default, team: 2);
        var target = lane.Unit("target", new Vector3(0, 0, 20));
        var weapon = lane.Weapon(WeaponType.Ray, new Vector3(0, 0.7f, 1.5f), shooter, null, (SettingName.Damage, 30), (SettingName.Scope, 50), (SettingName.RPM, 600));
        Assert.True(weapon.Use());
        Assert.Equal(70, target.Health);

        Lane.Box("wall", new Vector3(0, 1, 2), new Vector3(8, 2, 2));
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
        Assert.Equal(70, target.Health);
    }

    [Theory]
    [InlineData(1, 1.6f)]
    [InlineData(10.5f, 0.42f)]
    public void ThePlayerHitsWhatHeSeesOverAHedge(float z, float height)
    {
        using var lane = new Lane();
        var shooter = Player(lane);
        var target = lane.Unit("target", new Vector3(0.6f, 0, 12));
        var weapon = lane.Weapon(WeaponType.Ray, new Vector3(0, 0.7f, 0.6f), shooter, null, (SettingName.Damage, 30), (SettingName.Scope, 50), (SettingName.RPM, 600));
        Lane.Box("hedge", new Vector3(0, height / 2, z), new Vector3(8, height, 0.2f));
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
        Assert.Equal(70, target.Health);

        Lane.Box("wall", new Vector3(0, 2, 1), new Vector3(8, 4, 1));
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
        Assert.Equal(70, target.Health);
    }

    [Theory]
    [InlineData(WeaponType.Shell, 0, 0.8f, 3)]
    [InlineData(WeaponType.Shell, 0, 0.7f, 0.9f)]
    [InlineData(WeaponType.Grenader, 1, 0.7f, 1.2f)]
    [InlineData(WeaponType.Grenader, 1, 0.67f, 0.6f)]
    public void WhatThePlayerFiresLeavesAboveACoverThatItWouldBrush(WeaponType type, int shell, float x, float z)
    {
        using var lane = new Lane();
        var shooter = Player(lane);
        var target = lane.Unit("target", new Vector3(0.6f, 0, 12));
        var weapon = lane.Weapon(type, new Vector3(0, 0.7f, 0.6f), shooter, w => w.shellId = shell, (SettingName.Damage, 9), (SettingName.Speed, 30), (SettingName.AngularSpeed, 30), (SettingName.LifeTime, 3), (SettingName.Radius, 4), (SettingName.Scope, 50));
        Lane.Box("crate", new Vector3(x, 0.6f, z), new Vector3(1, 1.2f, 1));
        // Farther on, its way is narrow there, too.
        Lane.Box("post", new Vector3(1.09f, 2, 6.5f), new Vector3(0.5f, 4, 0.5f));
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
        lane.Host.Run(2);
        Assert.True(shooter.Health == 100 && target.Health < 100);
    }

    [Theory]
    [InlineData(WeaponType.Shell, 0, 0)]
    [InlineData(WeaponType.Grenader, 1, 1.2f)]
    public void WhatThePlayerFiresLeavesTheMuzzleIfNothingIsInItsWay(WeaponType type, int shell, float hedge)
    {
        using var lane = new Lane();
        var shooter = Player(lane);
        var target = lane.Unit("target", new Vector3(0.6f, 0, 12));
        var weapon = lane.Weapon(type, new Vector3(0, 0.7f, 0.6f), shooter, w => w.shellId = shell, (SettingName.Damage, 9), (SettingName.Speed, 18), (SettingName.AngularSpeed, 30), (SettingName.LifeTime, 3), (SettingName.Radius, 2), (SettingName.Scope, 50));
        // Without the hedge he aims at the bare ground before the target's feet.
        if (hedge > 0) Lane.Box("hedge", new Vector3(0, hedge / 2, 4), new Vector3(8, hedge, 0.5f));
        else lane.World.Find<ThirdPersonCamera>()!.xJoint!.LocalEuler = new Vector3(11, 0, 0);
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
        Assert.Equal(0, Vector3.Distance(weapon.Points[0].Position, lane.World.Find<ShellBehavior>()!.Transform.Position), 0.5f);
        lane.Host.Run(3);
        Assert.True(shooter.Health == 100 && target.Health < 100);
    }

    [Fact]
    public void AGunFiresWithItsMuzzleAtTheEdgeOfAFountain()
    {
        using var lane = new Lane();
        var weapon = lane.Weapon(WeaponType.Ray, new Vector3(0, 0.7f, 0.6f), Player(lane), null, (SettingName.Damage, 30), (SettingName.Scope, 50));
        var fountain = new SceneObject("fountain");
        fountain.Transform.Position = new Vector3(-1, 0.3f, 3);
        fountain.AddComponent<MeshCollider>().Model = lane.World.Models.Get("props/fountain");
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
    }

    [Fact]
    public void ARocketDoesNotBeginInTheBorderBehindItsUser()
    {
        using var lane = new Lane();
        var shooter = Player(lane);
        var weapon = lane.Weapon(WeaponType.Shell, new Vector3(0, 0.7f, 0.6f), shooter, w => w.shellId = 0, (SettingName.Damage, 9), (SettingName.Speed, 30), (SettingName.LifeTime, 3), (SettingName.Radius, 1), (SettingName.Scope, 50));
        Lane.Box("border", new Vector3(0, 4, -0.65f), new Vector3(36, 8, 0.5f)).SetLayer(lane.World.Layers.Index("Thin"));
        Lane.Box("crates", new Vector3(0, 0.6f, 3), new Vector3(4, 1.2f, 1));
        lane.World.Find<ThirdPersonCamera>()!.xJoint!.LocalEuler = new Vector3(-20, 0, 0);
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
        lane.Host.Run(1);
        Assert.Equal(100, shooter.Health);
    }

    [Fact]
    public void ThroughOnesOwnEyesARocketDoesNotComeFromAbove()
    {
        using var lane = new Lane();
        var shooter = Player(lane);
        // The view hangs as near as the eye point is small.
        shooter.Transform.FindRecursively("CameraPoint")!.LocalScale = Vector3.One * 0.01f;
        var weapon = lane.Weapon(WeaponType.Shell, new Vector3(0.3f, 1.3f, 0.6f), shooter, w => w.shellId = 0, (SettingName.Speed, 30), (SettingName.LifeTime, 3), (SettingName.Scope, 50));
        Lane.Box("crates", new Vector3(0, 0.7f, 9), new Vector3(8, 1.4f, 1));
        lane.World.Find<ThirdPersonCamera>()!.xJoint!.LocalEuler = default;
        lane.Host.Run(0.2);
        Assert.True(weapon.Use());
        Assert.Equal(0, Vector3.Distance(weapon.Points[0].Position, lane.World.Find<ShellBehavior>()!.Transform.Position), 0.5f);
    }

    [Fact]
    public void WhoAimsCloselyAtAnOpponentForASecondFiresAndAtAFriendNever()
    {
        using var lane = new Lane();
        var shooter = Player(lane);
        var weapon = lane.Weapon(WeaponType.Ray, new Vector3(0, 0.7f, 0.6f), shooter, null, (SettingName.Damage, 30), (SettingName.Scope, 50), (SettingName.RPM, 60));
        foreach (var (team, lost) in new[] { (1, 30), (2, 0) })
        {
            var target = lane.Unit("target", new Vector3(0.6f, 0, 12), team);
            target.Object.SetLayer(lane.World.Layers.Index("Unit_Enemy"));
            weapon.Reaction(Message.Zoom, [true]);
            lane.Host.Run(0.9);
            Assert.Equal(100, target.Health);
            lane.Host.Run(0.4);
            Assert.Equal(100 - lost, target.Health);
            weapon.Reaction(Message.Zoom, [false]);
            target.Object.Destroy();
            lane.Host.Step();
        }
    }

    [Fact]
    public void AWeaponThatIsGoneIsKeptByNobodyWhoHeardIt()
    {
        using var lane = new Lane();
        var weapon = lane.Weapon(WeaponType.Ray, Vector3.UnitY);
        var first = weapon.Weapon!;
        var ear = new Ear("ear");
        weapon.AddSubscriberToWeapon(ear);
        weapon.Init(WeaponType.Ray, HitType.Bullet);
        Assert.Empty(first.Subscribers);
        Assert.Contains(ear, weapon.Weapon!.Subscribers);
        weapon.Object.Destroy();
        lane.Host.Step();
        Assert.Empty(weapon.Weapon!.Subscribers);
    }

    [Fact]
    public void SomebodyElsesShotGoesWhereHeAimsAndPassesHimselfAndWhatOnlyWatches()
    {
        using var lane = new Lane();
        var shooter = lane.Unit("shooter", default, team: 2);
        var target = lane.Unit("target", new Vector3(0, 0, 20));
        Lane.Box("pick-up", new Vector3(0, 1, 10), Vector3.One * 3).GetComponent<BoxCollider>()!.IsTrigger = true;
        var weapon = lane.Weapon(WeaponType.Ray, new Vector3(0, 0.7f, 0), shooter, null, (SettingName.Damage, 30), (SettingName.Scope, 50));
        Assert.True(weapon.Use());
        Assert.Equal((70f, 100f), (target.Health, shooter.Health));
        Assert.DoesNotContain(lane.UI.Heard, line => line.Message == Message.ParameterChanged);

        lane.Host.Run(1);
        var above = new SceneObject("above");
        above.Transform.Position = new Vector3(0, 30, 1);
        weapon.Reaction(Message.Targetting, [above.Transform]);
        Assert.True(weapon.Use());
        Assert.Equal(70, target.Health);
    }

    [Fact]
    public void AStrokeHitsEverybodyInReachOnceButNotTheUser()
    {
        using var lane = new Lane();
        var user = lane.Unit("user", default, team: 2);
        var target = lane.Unit("target", new Vector3(0, 0, 2));
        var far = lane.Unit("far", new Vector3(0, 0, 8));
        var weapon = lane.Weapon(WeaponType.Melee, new Vector3(0, 1.4f, 1), user, null, (SettingName.Damage, 5), (SettingName.Scope, 2));
        Assert.True(weapon.Use());
        Assert.True(user.Health == 100 && far.Health == 100 && target.Health is 95 or 50);
    }

    /// <summary>He looks over his own shoulder.</summary>
    private static Fighter Player(Lane lane)
    {
        var player = lane.Unit("player", default, team: 2, isMine: true);
        player.Object.SetLayer(lane.World.Layers.Index("LocalPlayer"));
        var eyes = new SceneObject("CameraPoint", player.Object);
        eyes.Transform.LocalPosition = new Vector3(0, 1.6f, 0);
        lane.World.Templates.Create<ThirdPersonCamera>("Cameras/ThirdPerson", null).SetTarget(eyes.Transform);
        return player;
    }
}
