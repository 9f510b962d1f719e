using System.Numerics;
using Varnok.EFFECTS;
using Varnok.Engine;
using Varnok.UI;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class LanesTests
{
    [Fact]
    public void AShotIsSeenHeardAndAnsweredAtOnce()
    {
        using var host = new HeadlessHost("range");
        var world = host.World;
        world.Scenes.Load("Lanes");
        host.Run(0.5);
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
        host.Run(1);
        var target = world.FindByName("target1")!.GetComponent<PracticeTarget>()!;
        target.Transform.Position = new Vector3(0, 0.2f, 4);
        host.Step(3);

        host.Hand.Hold(Key.MouseLeft);
        host.Step();
        Assert.Contains(world.FindAll<AudioSource>(), source => source is { IsPlaying: true, Clip.Name: "shot_pistol" });
        Assert.Equal("Tracer", world.Find<Streak>()?.Object.Name);
        Assert.NotNull(world.FindByName("HitTarget"));
        Assert.NotNull(world.Find<Damage>());
        Assert.Equal("11/72", world.Find<Ammunition>()!.shells!.Value);
        host.Run(1.5);
        Assert.False(target.IsStanding);
        host.Hand.Release(Key.MouseLeft);
        host.Run(3);
        Assert.True(target.IsStanding);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void WhoeverFallsSeesItAndStandsUpAgain()
    {
        using var host = new HeadlessHost("range");
        var world = host.World;
        world.Scenes.Load("Lanes");
        host.Run(0.5);
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
        host.Run(1);
        var player = world.Find<WeaponSwitcher>()!;
        var eyes = player.Object.GetComponentInChildren<FirstPersonCamera>()!;
        var height = eyes.Transform.Position.Y;
        player.GetComponent<HitPointsSystem>()!.Damage(-1, ColliderType.Body, 200);
        host.Run(3);
        Assert.True(eyes.Transform.Position.Y < height - 0.5f);
        Assert.False(eyes.handsCamera!.Object.ActiveSelf);
        host.Hand.Hold(Key.MouseLeft);
        host.Run(0.5);
        host.Hand.Release(Key.MouseLeft);
        Assert.Equal(12, player.CurrentWeapon!.SettingsContainer.GetSetting(SettingName.Cage).current);

        host.Run(6);
        Assert.True(eyes.handsCamera.Object.ActiveSelf);
        Assert.Equal(height, eyes.Transform.Position.Y, 0.1f);
        host.Hand.Hold(Key.MouseLeft);
        host.Run(0.5);
        Assert.True(player.CurrentWeapon.SettingsContainer.GetSetting(SettingName.Cage).current < 12);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void EveryWeaponOfTheRackWorks()
    {
        using var host = new HeadlessHost("range");
        var world = host.World;
        world.Scenes.Load("Lanes");
        host.Run(0.5);
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
        host.Run(1);
        var player = world.Find<WeaponSwitcher>()!;
        foreach (var template in world.Resources.LoadAll<Template>("bundles/weapons"))
        {
            var weapon = template.Create();
            Assert.True(player.GetWeapon(weapon, false));
            host.Run(1.6);
            var behavior = weapon.GetComponent<WeaponBehavior>()!;
            Assert.NotNull(behavior.WeaponData?.IconSprite);
            Assert.NotEqual(behavior.WeaponData!.Name, behavior.WeaponData.Name.Translate());
            if (behavior.type != WeaponType.Spawner) Assert.True(behavior.Use(), template.Name);
            host.Run(0.5);
        }

        host.Run(4);
        Assert.Null(world.Find<ShellBehavior>());
        Assert.Empty(host.Errors);
    }

    /// <summary>What the player sees, hears and hits, counted in frames from the button on.</summary>
    [Fact]
    public void EveryWeaponAnswersInTheFrameOfTheButton()
    {
        using var host = new HeadlessHost("range");
        var world = host.World;
        world.Scenes.Load("Lanes");
        host.Run(0.5);
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
        host.Run(1);
        var player = world.Find<WeaponSwitcher>()!;
        var target = world.FindByName("target1")!.GetComponent<PracticeTarget>()!;
        foreach (var template in world.Resources.LoadAll<Template>("bundles/weapons"))
        {
            var weapon = template.Create();
            player.GetWeapon(weapon, false);
            var behavior = weapon.GetComponent<WeaponBehavior>()!;
            target.Transform.Position = new Vector3(0, 0.2f, behavior.type == WeaponType.Melee ? -2.5f : 4);
            host.Run(3);
            host.Hand.Hold(Key.MouseLeft);
            if (behavior.mode == ButtonMode.Up)
            {
                host.Step(5);
                host.Hand.Release(Key.MouseLeft);
            }

            host.Step();
            Assert.True(world.FindAll<AudioSource>().Exists(static source => source is { IsPlaying: true, Time: < 0.05f }), template.Name);
            if (behavior.type is WeaponType.Ray or WeaponType.Melee) Assert.True(world.Find<Damage>() != null, template.Name);
            else Assert.True(world.Find<ShellBehavior>() != null || world.Find<Sentry>() != null, template.Name);
            host.Hand.Release(Key.MouseLeft);
            host.Run(4);
            foreach (var sentry in world.FindAll<Sentry>()) sentry.Object.Destroy();
            host.Run(1.5);
        }

        Assert.Empty(host.Errors);
    }

    [Fact]
    public void AWeaponFromTheNextStandReplacesTheOneInTheHand()
    {
        using var host = new HeadlessHost("range");
        var world = host.World;
        world.Scenes.Load("Lanes");
        host.Run(0.5);
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
        host.Run(1);
        var player = world.Find<WeaponSwitcher>()!;
        host.Hand.Hold(Key.W);
        host.Run(1);
        host.Hand.Release(Key.W);
        host.Run(1);
        Assert.Equal(["RocketLauncher"], Shown());

        host.Hand.Hold(Key.E);
        host.Run(0.1);
        host.Hand.Release(Key.E);
        host.Run(1);
        Assert.Equal(["Sniper"], Shown());
        var taken = player.CurrentWeapon as WeaponBehavior;
        Assert.Equal((taken!.Object.Parent!.Layer, Quaternion.Identity), (taken.Object.Layer, taken.Transform.LocalRotation));

        // The old one lies at his feet; he could take it again.
        Assert.DoesNotContain(player.Weapons, static weapon => weapon.Name == "RocketLauncher");
        var dropped = world.Roots.Single(static item => item.Name == "RocketLauncher");
        Assert.True(dropped.Transform.Position.Y < 1 && dropped.Layer == 0);
        Assert.Empty(host.Errors);

        IEnumerable<string> Shown() => player.Weapons.Where(static weapon => weapon.ActiveSelf).Select(static weapon => weapon.Name);
    }
}
