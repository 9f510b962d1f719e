/*
 * Feeds a Soldier the messages a unit gets from its keys, pace and hits, and reads back the
 * animator's parameters and the names of the states it reaches. Messages go through the handler by
 * Press and Tell, or straight to the animator system by Move, Aim and Reaction. A parameter can be
 * read right after the call that sets it, while a state is read only after at least one step, as
 * the state machine moves on with the world. Each test makes its own Soldier and disposes it at
 * the end.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Animation;

public sealed class AnimatorSystemTests
{
    [Fact]
    public void KeysBecomeWhatTheSoldierShows()
    {
        using var soldier = new Soldier();
        soldier.Press(ButtonKey.Sit);
        // The key is up again before the flag is read, so the crouch has to outlast the key.
        soldier.Press(ButtonKey.Sit, ButtonMode.Up);
        Assert.True(soldier.Animator.GetBool("Crouch"));
        soldier.Press(ButtonKey.Tab);
        Assert.Equal(1, soldier.Animator.GetInteger("State"));

        soldier.Press(ButtonKey.Grenade);
        soldier.Step();
        Assert.Equal("throw", soldier.Animator.State(1).Name);
        soldier.Host.Run(1);
        // Layer 1 may leave the throw only now that the key is up; the step after it lets the
        // state machine follow.
        soldier.Press(ButtonKey.Grenade, ButtonMode.Up);
        soldier.Step();
        Assert.NotEqual("throw", soldier.Animator.State(1).Name);

        // The crouch from the beginning still holds, so running ahead gives a Speed of 2 but shows
        // as crouchWalk.
        soldier.Tell(Message.SpeedChanged, SpeedState.Run);
        soldier.Tell(Message.Axis, Axis.Vertical, 1f);
        soldier.Host.Run(0.1);
        Assert.Equal(2, soldier.Animator.GetFloat("Speed"));
        Assert.Equal("crouchWalk", soldier.Animator.State().Name);
        // No axis at all counts as standing still: Speed falls to 0 although the pace is still
        // Run.
        soldier.Tell(Message.Axis, new Dictionary<int, float>());
        soldier.Host.Run(0.1);
        Assert.Equal(0, soldier.Animator.GetFloat("Speed"));
    }

    [Fact]
    public void AShotIsSeenOnce()
    {
        using var soldier = new Soldier();
        soldier.Tell(Message.WeaponUsed);
        soldier.Step();
        // The second step makes sure that the shot can still be seen after the frame in which it
        // was fired. After 0.2 s more it has given way to aiming by itself.
        soldier.Step();
        Assert.Equal("shoot", soldier.Animator.State(1).Name);
        soldier.Host.Run(0.2);
        Assert.Equal("aim", soldier.Animator.State(1).Name);
    }

    [Theory]
    [InlineData(1, 0, SpeedState.Run)]
    [InlineData(-1, 0, SpeedState.Run)]
    [InlineData(0.7f, -0.7f, SpeedState.Run)]
    [InlineData(0.7f, 0.7f, SpeedState.Sprint)]
    public void WhoFiresHoldsHisWeaponAheadWhereverHisLegsGo(float aside, float ahead, SpeedState pace)
    {
        using var soldier = new Soldier();
        var model = soldier.Unit.GetComponent<ModelRenderer>()!;
        // Replaces the walker set by the Soldier before anything is measured, so both readings of
        // the chest come from the same skeleton.
        model.Model = soldier.Host.World.Models.Get("people/person");
        soldier.Press(ButtonKey.Fire1);
        soldier.Tell(Message.WeaponUsed);
        soldier.Host.Run(0.2);
        // The direction while he fires and stands is the measure for the one while he fires and
        // moves.
        var standing = model.Bone("chest")!.Forward;
        soldier.Tell(Message.SpeedChanged, pace);
        soldier.Tell(Message.Axis, Axis.Horizontal, aside);
        soldier.Tell(Message.Axis, Axis.Vertical, ahead);
        soldier.Host.Run(0.4);
        // A dot product of 0.85 allows the chest to swing by about 32 degrees, far less than a
        // turn aside or back with the legs.
        Assert.True(Vector3.Dot(standing, model.Bone("chest")!.Forward) > 0.85f);
    }

    /// <summary>
    /// A ceiling at 100 is out of reach, so the jump has its full height of 1.5. The one at 2.4 is
    /// 0.2 thick and has its underside at 2.3; a capsule 1.8 high then has room to rise by 0.5.
    /// </summary>
    [Theory]
    [InlineData(100, 1.5f)]
    [InlineData(2.4f, 0.5f)]
    public void AJumpRisesFallsAndLandsAlsoUnderACeiling(float ceiling, float height)
    {
        using var soldier = new Soldier();
        var above = new SceneObject("ceiling");
        above.Transform.Position = new Vector3(0, ceiling, 0);
        above.AddComponent<BoxCollider>().Size = new Vector3(5, 0.2f, 5);
        soldier.Press(ButtonKey.Jump);
        var states = new List<int>();
        var top = 0f;
        // 180 frames of 1/60 s are three seconds, stepped singly so that no short state is missed.
        for (var frame = 0; frame < 180; frame++)
        {
            soldier.Step();
            top = MathF.Max(top, soldier.Unit.Transform.Position.Y);
            var state = soldier.Animator.GetInteger("AirState");
            // Keeps changes only: 0, 0, 1, 1, 2, -1, -1 becomes 0, 1, 2, -1. A state that came
            // back would add an entry and fail the test.
            if (states.Count == 0 || states[^1] != state) states.Add(state);
        }

        Assert.Equal([0, 1, 2, -1], states);
        Assert.Equal(height, top, 0.12f);
        Assert.Equal(0, soldier.Unit.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void TheDeadLieAndStandUpAgain()
    {
        using var soldier = new Soldier();
        soldier.Tell(Message.Destroy);
        // Read before any step, so the message itself must have set it. Any number from 0 to 4
        // will do, and so only the beginning of the state's name is compared below.
        Assert.InRange(soldier.Animator.GetFloat("Death"), 0, 4);
        soldier.Step();
        Assert.StartsWith("death", soldier.Animator.State().Name);
        soldier.System.Reaction(Message.Respawn, []);
        soldier.Step();
        Assert.Equal("stand", soldier.Animator.State().Name);
    }

    [Fact]
    public void ALogicThatIsSetLateWorksAtOnce()
    {
        using var soldier = new Soldier(controller: "people/walker");
        // The constructor has already made a step with SquadSoldiers and none follows here, so the
        // new logic must be ready when Move is called.
        soldier.System.LogicType = AnimatorLogicType.SingleSpeed;
        soldier.System.Move(Vector3.UnitZ, 0.4f);
        Assert.Equal(0.4f, soldier.Animator.GetFloat("Speed_f"));
    }

    /// <summary>
    /// A way straight up has no direction on the ground and gives zeros instead of NaN. The
    /// diagonal (1, 0, 1) has length 1.414, hence 0.7071 each; going back, the sign of the sideways
    /// part is turned as well.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 0, 0)]
    [InlineData(1, 0, 1, 0.7071f, 0.7071f)]
    [InlineData(1, 0, -1, -0.7071f, -0.7071f)]
    public void SidesAreSwappedOnTheWayBack(float x, float y, float z, float vertical, float horizontal)
    {
        using var soldier = new Soldier();
        soldier.System.Move(new Vector3(x, y, z), 1);
        Assert.Equal(vertical, soldier.Animator.GetFloat("Vertical"), 0.001f);
        Assert.Equal(horizontal, soldier.Animator.GetFloat("Horizontal"), 0.001f);
    }

    [Fact]
    public void WhoAimsAtHimselfKeepsHisTurn()
    {
        using var soldier = new Soldier();
        soldier.Unit.Transform.LocalEuler = new Vector3(0, 40, 0);
        // The point lies straight above him and gives no direction on the ground, so the 40
        // degrees must stay.
        soldier.System.Aim(soldier.Unit.Transform.Position + Vector3.UnitY);
        Assert.Equal(40, soldier.Unit.Transform.LocalEuler.Y, 0.01f);
        soldier.System.Aim(new Vector3(5, 0, 0));
        // The target is at 90 degrees, but one call turns him only part of the way.
        Assert.InRange(soldier.Unit.Transform.LocalEuler.Y, 41, 60);
    }

    /// <summary>
    /// Only the ways back have states of their own here, chosen by the sign of x; ahead and aside
    /// share the walk.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "walk")]
    [InlineData(1, 0, "walk")]
    [InlineData(1, -1, "backRight")]
    [InlineData(-1, -1, "backLeft")]
    public void ARiflemanGoesAheadAsideAndBack(float x, float z, string state)
    {
        using var soldier = new Soldier(AnimatorLogicType.RifleLocomotion, "people/rifleman");
        soldier.Tell(Message.SpeedChanged, SpeedState.Walk);
        soldier.Tell(Message.Axis, Axis.Horizontal, x);
        soldier.Tell(Message.Axis, Axis.Vertical, z);
        soldier.Host.Run(0.1);
        Assert.Equal(state, soldier.Animator.State().Name);

        soldier.Tell(Message.Hit);
        soldier.Tell(Message.AnimationRequest, AnimationType.Reload, true);
        soldier.Step();
        // Both start in the same step and are seen together, because they play on different
        // layers.
        Assert.Equal(("reload", "hit"), (soldier.Animator.State(1).Name, soldier.Animator.State(3).Name));
        soldier.Host.Run(0.25);
        // Nobody sends an end for either, not even for the reload requested with true, so both
        // flags have to fall by themselves.
        Assert.False(soldier.Animator.GetBool("IsHit1") || soldier.Animator.GetBool("IsReload"));
    }
}
