/*
 * Covers what does not hit in an instant: blasts, fired shells, rockets and grenades, and crates
 * that break. The tests set up a Lane with units at chosen distances, fire or explode something,
 * run the host for long enough, and then compare the health. The distances, speeds and radii are
 * chosen together, so one of them cannot be changed alone. The last test breaks a crate and then
 * has its container put it together again.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class ShellTests
{
    [Fact]
    public void ABlastHitsEverybodyOnceAndNobodysHeadTheNearerOnesFirst()
    {
        using var lane = new Lane();
        var near = lane.Unit("near", new Vector3(0, 0, 3));
        var far = lane.Unit("far", new Vector3(0, 0, 25));
        var beyond = lane.Unit("beyond", new Vector3(0, 0, 40));
        // With a radius of 30 around the origin, the units at 3 and 25 are within reach and the
        // one at 40 is not.
        var settings = new Settings(new Dictionary<SettingName, Clamper> { [SettingName.Damage] = new(7, 7, 7), [SettingName.Radius] = new(30) });
        lane.World.Find<ExplosionSystem>()!.Explosion(5, 2, new Vector3(0, 1.7f, 0), settings);
        // A blast travels: after 0.1 seconds it has reached the near unit but not the one at 25,
        // which is hit by 0.3 seconds. Each loses exactly 7. Counting chest and head separately
        // would cost more, and a head hit would cost tenfold.
        lane.Host.Run(0.1);
        Assert.Equal((93f, 100f, 100f), (near.Health, far.Health, beyond.Health));
        lane.Host.Run(0.2);
        Assert.Equal((93f, 93f, 100f), (near.Health, far.Health, beyond.Health));

        // One above him reaches nothing but his head.
        settings.Set(SettingName.Radius, new Clamper(1));
        // From a height of 2.7 a radius of 1 reaches down to 1.7. That touches the head, which
        // spans 1.45 to 1.95, but not the chest, which ends at 1.4, so the health stays at 93.
        lane.World.Find<ExplosionSystem>()!.Explosion(5, 2, new Vector3(0, 2.7f, 40), settings);
        lane.Host.Run(0.1);
        Assert.Equal(93, beyond.Health);
    }

    /// <summary>
    /// The flights take about 30/30 = 1, 15/20 = 0.75 and 12/9 = 1.3 seconds, so each can arrive
    /// within the life of 3 seconds.
    /// </summary>
    [Theory]
    [InlineData(WeaponType.Shell, 0, 30, 30)]
    [InlineData(WeaponType.Grenader, 1, 20, 15)]
    [InlineData(WeaponType.Shell, 2, 9, 12)]
    public void WhatIsFiredArrives(WeaponType type, int shell, float speed, float distance)
    {
        using var lane = new Lane();
        var shooter = lane.Unit("shooter", default, team: 2);
        var target = lane.Unit("target", new Vector3(0, 0, distance));
        var weapon = lane.Weapon(type, new Vector3(0, 1, 1), shooter, w => w.shellId = shell, (SettingName.Damage, 9), (SettingName.Speed, speed), (SettingName.AngularSpeed, 8), (SettingName.LifeTime, 3), (SettingName.Radius, 4), (SettingName.Scope, distance));
        weapon.Reaction(Message.Targetting, [target.Transform]);
        Assert.True(weapon.Use());
        // A little longer than the LifeTime of 3, so that no shell may be left, whether it has hit
        // or run out.
        lane.Host.Run(3.2);
        Assert.Equal(100, shooter.Health);
        Assert.True(target.Health < 100);
        Assert.Null(lane.World.Find<ShellBehavior>());
        Assert.Empty(lane.Host.Errors);
    }

    /// <summary>The aim may be on a friend, whom it passes, as it does the dead.</summary>
    [Fact]
    public void ARocketFliesOnFromWhereItWasAimed()
    {
        using var lane = new Lane();
        // The dead unit stands in the line of fire at 15, before the target at 25. The rocket must
        // not end at it.
        lane.Unit("dead", new Vector3(0, 0, 15)).HitPoints.Damage(-1, ColliderType.Body, 200);
        var target = lane.Unit("target", new Vector3(0, 0, 25));
        // A Scope of 9 ends long before the target, and no target is announced to the weapon. The
        // rocket therefore has to keep its course beyond the point it was aimed at.
        var weapon = lane.Weapon(WeaponType.Shell, new Vector3(0, 1, 1), lane.Unit("shooter", default, team: 2), static w => w.shellId = 0, (SettingName.Damage, 9), (SettingName.Speed, 30), (SettingName.AngularSpeed, 3), (SettingName.LifeTime, 3), (SettingName.Radius, 4), (SettingName.Scope, 9));
        Assert.True(weapon.Use());
        lane.Host.Run(2);
        Assert.True(target.Health < 100);
    }

    [Fact]
    public void ACrateBreaksAndIsWholeAgain()
    {
        using var lane = new Lane();
        var crate = Lane.Box("crate", new Vector3(0, 1, 5), Vector3.One);
        var piece = new SceneObject("piece", crate);
        // The piece is hidden inside the crate until it breaks. Whether it is active shows which
        // of the two states the crate is in.
        piece.SetActive(false);
        crate.AddComponent<SettingsContainer>().SetSetting(SettingName.HP, new Clamper(100));
        var thing = crate.AddComponent<CrashableObject>(c => (c.id, c.crashModels) = (1, [piece]));
        lane.Host.Step();
        // At 600 rounds a minute a shot is due after 0.1 seconds, so the 0.15 seconds in the loop
        // are enough for Use to succeed each time.
        var weapon = lane.Weapon(WeaponType.Ray, Vector3.UnitY, lane.Unit("shooter", Vector3.Zero), null, (SettingName.Damage, 40), (SettingName.RPM, 600));
        for (var shot = 0; shot < 4; shot++)
        {
            // Looks before the shot is fired. Three shots of 40 take 100 to 60, 20 and -20, so the
            // crate is there for shots 0 to 2 and gone at shot 3, which goes through empty space.
            Assert.Equal(shot >= 3, !crate.ActiveInHierarchy);
            Assert.True(weapon.Use());
            lane.Host.Run(0.15);
        }

        Assert.True(piece is { ActiveInHierarchy: true, Parent: null });
        // Moved away so that the repair has something to undo: the piece must be back in the crate
        // at its old local place, hidden, and the crate must have its full 100 again.
        piece.Transform.Position = new Vector3(9, 9, 9);
        lane.World.Find<CrashableContainerSingle>()!.Reaction(Message.ToHangar, []);
        Assert.True(crate.ActiveInHierarchy && !piece.ActiveInHierarchy);
        Assert.Equal((crate, Vector3.Zero), (piece.Parent, piece.Transform.LocalPosition));
        Assert.Equal(100, thing.HP);
    }
}
