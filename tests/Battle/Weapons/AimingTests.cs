using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class AimingTests
{
    [Theory]
    [InlineData(20, 0, 45, true)]
    [InlineData(20, -10, 66.4f, true)]
    [InlineData(10, -20, -20, false)]
    [InlineData(20, 5, 52, true)]
    public void AGrenadesArcEndsAtItsAim(float ahead, float above, float degrees, bool arrives)
    {
        var aim = new Vector3(0, above, ahead);
        var points = BallisticAiming.GetBallisticTarget(default, Vector3.UnitZ, default, aim, aim.Length() + MathF.Max(0, above), 70 * Angles.ToRadians, -20 * Angles.ToRadians, 12, new Vector3[12]);
        Assert.Equal(arrives, Vector3.Distance(aim, points[11]) < 0.05f);
        var slope = points[1] with { Y = points[1].Y + (0.5f * BallisticAiming.g * points[1].Z * points[1].Z / SpeedSquared(aim, above, degrees)) };
        Assert.Equal(degrees, MathF.Atan2(slope.Y, slope.Z) / Angles.ToRadians, 0.5f);
    }

    [Fact]
    public void AnAimOnTheMuzzleIsNoArc() =>
        Assert.All(BallisticAiming.GetBallisticTarget(Vector3.One, Vector3.UnitZ, Vector3.One, Vector3.One, 0, 1, -1, 12, new Vector3[12]), point => Assert.Equal(Vector3.One, point));

    [Fact]
    public void TheViewLocksOntoTheNearestToItsMiddleUntilThatIsGone()
    {
        using var lane = new Lane();
        lane.World.Templates.Create("SystemInstantiator/AimingTargetsContainer");
        var body = new SceneObject("body");
        var eye = new SceneObject("eye", body);
        eye.Transform.LocalPosition = new Vector3(0, 1, 0);
        var aimer = new AutoAimer { mask = lane.World.Layers.Mask("Default") };
        aimer.Init(body.Transform, eye.Transform);
        Target(lane, 1.5f, 9.9f);
        Target(lane, 2, 50);
        var near = Target(lane, 1.2f, 40);
        aimer.Check();
        Assert.Same(near, aimer.Target);

        for (var i = 0; i < 60; i++)
        {
            lane.Host.Step();
            aimer.Update(0);
        }

        Assert.Equal(1.72f, body.Transform.LocalEuler.Y, 0.1f);
        var wall = Lane.Box("wall", new Vector3(0, 1, 30), new Vector3(10, 5, 1));
        aimer.Update(0);
        Assert.False(aimer.Active);
        wall.Destroy();
        lane.Host.Step();

        var unit = lane.Unit("unit", new Vector3(1, 0.2f, 30));
        var chest = new SceneObject("chest", unit.Object).AddComponent<AimingTarget>();
        unit.Object.SetLayer(lane.World.Layers.Index("RemotePlayer"));
        lane.Host.Step(2);
        chest.Transform.Position = eye.Transform.Position + (eye.Transform.Forward * 30);
        aimer.Check();
        Assert.Same(chest, aimer.Target);
        unit.HitPoints.Damage(1, ColliderType.Body, 1000);
        chest.Send();
        Assert.False(aimer.Active);
        aimer.Check();
        Assert.NotSame(chest, aimer.Target);
    }

    [Fact]
    public void AKickRisesFastAndFallsSlowly()
    {
        using var lane = new Lane();
        var recoil = new Recoil();
        recoil.Start(new SceneObject("eye").AddComponent<AimingTarget>(), 3);
        lane.Host.Run(0.12);
        Assert.InRange(recoil.Value, 2.4f, 3);
        lane.Host.Run(0.15);
        Assert.InRange(recoil.Value, 0.5f, 2.5f);
        lane.Host.Run(0.3);
        Assert.Equal(0, recoil.Value);
    }

    private static AimingTarget Target(Lane lane, float aside, float ahead)
    {
        var target = new SceneObject("target").AddComponent<AimingTarget>();
        target.Transform.Position = new Vector3(aside, 1, ahead);
        lane.Host.Step();
        return target;
    }

    /// <summary>Twice the squared level speed of the shot, over 2: what the fall is reckoned with.</summary>
    private static float SpeedSquared(Vector3 aim, float above, float degrees)
    {
        var cosine = MathF.Cos(degrees * Angles.ToRadians);
        return BallisticAiming.g * (aim.Length() + MathF.Max(0, above)) * cosine * cosine;
    }
}
