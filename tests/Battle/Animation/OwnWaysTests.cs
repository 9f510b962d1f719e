using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Weapons;
using Xunit;

namespace Varnok.Tests.Animation;

/// <summary>Characters of scenes that are animated without a unit's controller.</summary>
public sealed class OwnWaysTests : IDisposable
{
    private readonly Lane lane = new();

    public void Dispose() => lane.Dispose();

    [Fact]
    public void AGuardShowsHisHitsAndHisEnd()
    {
        var guard = lane.Unit("guard", Vector3.Zero).Object;
        var animator = Animated(guard);
        var system = guard.AddComponent<AnimatorSystemSimple>();
        system.Init();
        lane.Host.Step();
        guard.GetComponent<HitPointsSystem>()!.Event(Message.Hit);
        Assert.True(animator.GetBool("Hit"));
        lane.Host.Run(0.3);
        Assert.False(animator.GetBool("Hit"));
        system.Reaction(Message.Movement, [Vector3.UnitX, 1f]);
        Assert.Equal(90, MathF.Abs(animator.GetFloat("Angle")), 0.1f);
        guard.GetComponent<HitPointsSystem>()!.Event(Message.Destroy);
        lane.Host.Step(2);
        Assert.Equal("death", animator.State().Name);
    }

    [Fact]
    public void WhoHearsTheKeysHimselfGoesAsTheCameraLooks()
    {
        var rig = lane.World.Templates.Create("Cameras/ThirdPerson", null).GetComponent<ThirdPersonCamera>()!;
        rig.yJoint!.LocalEuler = new Vector3(0, 90, 0);
        var ear = new Ear("system");
        var handler = new SceneObject("hero").AddComponent<AnimatorDirectInputHandler>();
        handler.AddSubscriber(ear);
        lane.Host.Step(2);
        handler.Reaction(Message.Axis, [Axis.Vertical, 1f]);
        lane.Host.Step(2);
        Assert.True(ear.Last(Message.Movement).Get<Vector3>().X > 0.9f);
        foreach (var mode in (ButtonMode[])[ButtonMode.Down, ButtonMode.Press, ButtonMode.Up]) handler.Reaction(Message.Button, [ButtonKey.Sit, mode]);
        Assert.Equal([true, false], ear.Heard.Where(static line => line.Message == Message.AnimationRequest).Select(static line => line.Parameters.Get<bool>()));
    }

    [Fact]
    public void ManyOfAKindDoNotMoveInStep()
    {
        var crowd = Enumerable.Range(0, 5).Select(i => Animated(new SceneObject($"{i}"))).ToList();
        foreach (var one in crowd) one.Object.AddComponent<MicroAnimationRandomizer>();
        lane.Host.Step(2);
        Assert.Equal(5, crowd.Select(static one => one.State().Time).Distinct().Count());
    }

    private Animator Animated(SceneObject character)
    {
        character.AddComponent<ModelRenderer>().Model = lane.World.Models.Get("people/walker");
        return character.AddComponent<Animator>(made => made.Controller = lane.World.Animation.Controller("people/guard"));
    }
}
