/*
 * Tries the ways of animating a character that need no unit controller: two animator systems, keys
 * heard directly, a logic used by itself, shifted clip times and an intro that calls the game. A
 * Lane supplies host, world, units and the UI that counts messages. Animated gives a character its
 * model and animator and is called before the component under test is added, which then gets its
 * input by Reaction, by its own methods or through the events of the unit's HitPointsSystem.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Weapons;
using Xunit;

namespace Varnok.Tests.Animation;

/// <summary>Characters of scenes that are animated without a unit's controller.</summary>
public sealed class OwnWaysTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each has a lane of its own and
    /// Dispose ends it.
    /// </summary>
    private readonly Lane _lane = new();

    public void Dispose() => _lane.Dispose();

    [Fact]
    public void AGuardShowsHisHitsAndHisEnd()
    {
        var guard = _lane.Unit("guard", Vector3.Zero).Object;
        var animator = Animated(guard);
        var system = guard.AddComponent<AnimatorSystemSimple>();
        system.Init();
        _lane.Host.Step();
        // The hit is raised on the hit points and not told to the system, so this also shows that
        // the system listens to them.
        guard.GetComponent<HitPointsSystem>()!.Event(Message.Hit);
        Assert.True(animator.GetBool("Hit"));
        _lane.Host.Run(0.3);
        Assert.False(animator.GetBool("Hit"));
        system.Reaction(Message.Movement, [Vector3.UnitX, 1f]);
        // He looks along Z and goes along X, a quarter turn; the sign is left open by Abs.
        Assert.Equal(90, MathF.Abs(animator.GetFloat("Angle")), 0.1f);
        guard.GetComponent<HitPointsSystem>()!.Event(Message.Destroy);
        _lane.Host.Step(2);
        Assert.Equal("death", animator.State().Name);
    }

    [Fact]
    public void WhoHearsTheKeysHimselfGoesAsTheCameraLooks()
    {
        var rig = _lane.World.Templates.Create("Cameras/ThirdPerson", null).GetComponent<ThirdPersonCamera>()!;
        // Turned by 90 degrees, the camera looks along X, so the key for ahead must lead to a
        // movement along X.
        rig.yJoint!.LocalEuler = new Vector3(0, 90, 0);
        var ear = new Ear("system");
        var handler = new SceneObject("hero").AddComponent<AnimatorDirectInputHandler>();
        handler.AddSubscriber(ear);
        _lane.Host.Step(2);
        handler.Reaction(Message.Axis, [Axis.Vertical, 1f]);
        _lane.Host.Step(2);
        Assert.True(ear.Last(Message.Movement).Get<Vector3>().X > 0.9f);
        // Down and Up give one request each, true and then false; the Press between them, with the
        // key still held, must add none.
        foreach (var mode in (ButtonMode[])[ButtonMode.Down, ButtonMode.Press, ButtonMode.Up]) handler.Reaction(Message.Button, [ButtonKey.Sit, mode]);
        Assert.Equal([true, false], ear.Heard.Where(static line => line.Message == Message.AnimationRequest).Select(static line => line.Parameters.Get<bool>()));
    }

    [Fact]
    public void ManyOfAKindDoNotMoveInStep()
    {
        var crowd = Enumerable.Range(0, 5).Select(i => Animated(new SceneObject($"{i}"))).ToList();
        foreach (var one in crowd) one.Object.AddComponent<MicroAnimationRandomizer>();
        _lane.Host.Step(2);
        // All five were made together and stepped alike, so their times would be equal without the
        // randomizer.
        Assert.Equal(5, crowd.Select(static one => one.State().Time).Distinct().Count());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    public void AimAndWayCountFromWhereSomebodyLooks(float yaw)
    {
        var guard = _lane.Unit("guard", Vector3.Zero).Object;
        guard.Transform.LocalEuler = new Vector3(0, yaw, 0);
        var animator = Animated(guard);
        var system = guard.AddComponent<AnimatorSystem>();
        system.Init();
        _lane.Host.Step();
        // Directions are taken from his own rotation, so the same angles are expected at every
        // yaw.
        var (ahead, right) = (guard.Transform.Forward, Vector3.Transform(Vector3.UnitX, guard.Transform.Rotation));

        // The part upwards must not count: the way is still exactly 90 degrees to the right.
        system.Reaction(Message.Movement, [right + Vector3.UnitY, 0.7f]);
        Assert.Equal((0.7f, 90), (animator.GetFloat("Speed"), MathF.Round(animator.GetFloat("Angle"))));
        system.Reaction(Message.Aiming, [ahead + Vector3.UnitY]);
        Assert.Equal(45, animator.GetFloat("VerAimAngle"), 0.1f);
        // A tenth backwards adds atan(0.1), nearly 6 degrees, to the 90 and gives 96. The
        // direction is level, yet the vertical angle keeps the 45 of the aim before.
        system.Reaction(Message.Aiming, [right - (ahead * 0.1f)]);
        Assert.Equal((96, 45), (MathF.Round(animator.GetFloat("HorAimAngle")), MathF.Round(animator.GetFloat("VerAimAngle"))));

        guard.GetComponent<HitPointsSystem>()!.Event(Message.Hit);
        Assert.True(animator.GetBool("IsHit1"));
        _lane.Host.Run(0.3);
        Assert.False(animator.GetBool("IsHit1"));
        guard.GetComponent<HitPointsSystem>()!.Event(Message.Destroy);
        Assert.True(animator.GetBool("IsDead"));
    }

    [Fact]
    public void ASimpleLogicWalksReloadsAndFalls()
    {
        var guard = new SceneObject("guard");
        var animator = Animated(guard);
        var logic = new AnimatorSimple();
        // The values are passed as plain objects, so their order matters and the compiler does not
        // check it.
        logic.Init(guard.AddComponent<AnimatorSystemBase>(), [animator, guard.Transform, 2f]);
        logic.Move(Vector3.UnitX, 1);
        // Along Z the angle would be 0. At so low a speed only Speed is taken over, and the 90
        // degrees of the move before stay.
        logic.Move(Vector3.UnitZ, 0.1f);
        Assert.Equal((0.1f, 90), (animator.GetFloat("Speed"), MathF.Round(animator.GetFloat("AngleMovement"))));

        logic.Reload(true);
        logic.Hit();
        _lane.Host.Step(2);
        Assert.Equal(("reload", "hit"), (animator.State(1).Name, animator.State(2).Name));
        _lane.Host.Run(0.3);
        Assert.False(animator.GetBool("IsReload") || animator.GetBool("Hit"));
        // Aim turns him a little at a time and has to be repeated until he faces the target.
        for (var frame = 0; frame < 300; frame++)
        {
            logic.Aim(new Vector3(5, 2, 0));
            _lane.Host.Step();
        }

        // The target is 2 higher at a distance of 5. A body tilted towards it would have an X of
        // only 0.93, so this also demands that he stays upright.
        Assert.True(guard.Transform.Forward.X > 0.99f);
        logic.Death();
        _lane.Host.Step(2);
        Assert.Equal("death", animator.State().Name);
        logic.Respawn();
        logic.Move(Vector3.Zero, 0);
        _lane.Host.Step(2);
        Assert.Equal("stand", animator.State().Name);
    }

    [Fact]
    public void TheGameGoesOnWhenItsIntroIsOver()
    {
        var intro = new SceneObject("intro");
        intro.AddComponent<ModelRenderer>().Model = _lane.World.Models.Get("people/walker");
        intro.AddComponent<AnimationIntroReceiver>();
        // The call must not have come after 0.4 s, when the clip of 0.5 s still plays, and must
        // have come exactly once after 1.4 s. Its name is plain text, so the compiler does not
        // notice when the called method is renamed.
        intro.AddComponent<ClipPlayer>(static player => player.Clips = [new AnimationClip { Length = 0.5f, Events = [new ClipEvent { At = 1, Call = "IntroToGame" }] }]);
        _lane.Host.Run(0.4);
        Assert.Equal(0, _lane.UI.Count(Message.ShowDropedItem));
        _lane.Host.Run(1);
        Assert.Equal(1, _lane.UI.Count(Message.ShowDropedItem));
    }

    /// <summary>
    /// Returns the animator so that a test can read its parameters and states.
    /// </summary>
    private Animator Animated(SceneObject character)
    {
        character.AddComponent<ModelRenderer>().Model = _lane.World.Models.Get("people/walker");
        return character.AddComponent<Animator>(made => made.Controller = _lane.World.Animation.Controller("people/guard"));
    }
}
