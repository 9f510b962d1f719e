/*
 * Checks what hands and clips do around a weapon and a camera: the left hand leaves its hold
 * during a reload, the magazine moves into the hand and back, and some clip players rest while the
 * camera is far. The components get their messages by direct calls of Reaction, so most results
 * can be read at once, and the host runs only where time counts. Weapon and Magazine just remember
 * in Holder and Point where they were last put, which is what the magazine test reads.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Animation;

public sealed class HandsTests
{
    [Fact]
    public void TheLeftHandLetsGoForEachReloadsOwnTime()
    {
        using var soldier = new Soldier();
        var weapon = soldier.Unit.AddComponent<Weapon>();
        var hold = new IKElement { goal = IkGoal.LeftHand, targetPosition = weapon.Transform };
        weapon.IKElements = [hold, new IKElement { goal = IkGoal.RightHand, type = IKType.FirstPerson }];
        var controller = soldier.Unit.AddComponent<IKController>();
        controller.ikActive = true;
        soldier.Step();

        // A request of the other enum, HandsAnimationType, must not loosen the hand; the reload
        // below does.
        controller.Reaction(Message.AnimationRequest, [HandsAnimationType.Fire]);
        Assert.True(hold.Active);
        controller.Reaction(Message.AnimationRequest, [AnimationType.Reload]);
        Assert.False(hold.Active);
        soldier.Host.Run(2);
        // The second reload begins at 2 s while the first still lasts. Were the first one's end
        // still to count, the hand would be back by about 3 s and the check at 4 s would fail; it
        // returns only by 5.1 s, counted from the second.
        controller.Reaction(Message.AnimationRequest, [AnimationType.Reload]);
        soldier.Host.Run(2);
        Assert.False(hold.Active);
        soldier.Host.Run(1.1);
        Assert.True(hold.Active);
    }

    [Fact]
    public void TheMagazineGoesIntoTheHandAndBack()
    {
        using var soldier = new Soldier();
        var weapon = soldier.Unit.AddComponent<Weapon>();
        var hands = new SceneObject("hands").AddComponent<HandsAnimator>();
        hands.cagePoint = new SceneObject("cage", hands.Object).Transform;
        hands.rightPoint = new SceneObject("right", hands.Object).Transform;
        weapon.Cage.CurrentTransform.Position = new Vector3(1, 2, 3);
        // No weapon has been announced yet, so this call has to pass without doing anything.
        hands.GetCage();
        Assert.Null(weapon.Cage.Point);

        hands.Reaction(Message.ModelInstantiated, [weapon]);
        hands.GetCage();
        // The point in the hand goes to the magazine first and takes it after that, so the
        // magazine does not jump.
        Assert.Equal(new Vector3(1, 2, 3), hands.cagePoint.Position);
        Assert.Same(hands.cagePoint, weapon.Cage.Point);
        hands.EndReload();
        Assert.Null(weapon.Cage.Point);
        // The end of a reload does two things: it frees the magazine and gives the weapon to the
        // right hand.
        Assert.Same(hands.rightPoint, weapon.Holder);
    }

    [Fact]
    public void HalfTheClipPlayersRestWhileTheCameraIsFar()
    {
        using var soldier = new Soldier();
        var service = new SceneObject("service").AddComponent<AnimationOptimization>();
        var players = Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}").AddComponent<ClipPlayer>()).ToList();
        service.AddAnimation(players[0]);
        service.AddAnimation(players[1]);
        // With false for a far camera, player 0 goes on and player 1 rests. Those added while it
        // is far take turns too: 2 rests and 3 runs.
        service.Reaction(Message.ZoomPercent, [false]);
        service.AddAnimation(players[2]);
        service.AddAnimation(players[3]);
        Assert.Equal([true, false, false, true], players.Select(p => p.Enabled));
        service.Reaction(Message.ZoomPercent, [true]);
        Assert.All(players, p => Assert.True(p.Enabled));
        service.Reaction(Message.ZoomPercent, [false]);
        // Going far again deals the roles out anew from the first player, so 2 and 3 have changed
        // places.
        Assert.Equal([true, false, true, false], players.Select(p => p.Enabled));
    }

    /// <summary>A weapon's model with a magazine.</summary>
    private sealed class Weapon : Component, IWeaponModel, IModulesController
    {
        public Magazine Cage { get; } = new();
        public Transform? Holder { get; private set; }
        public Vector3 ParentPosition => default;
        public Vector3 ParentEulerAngles => default;
        public IIKElement[] IKElements { get; set; } = [];
        public AnimatorController? Controller => null;
        public Animator? Animator => null;
        public IModulesController ModulesController => this;

        /// <summary>
        /// The list is new at each call but its elements are the weapon's own, so a change to
        /// Active is seen by the test that holds the element.
        /// </summary>
        public List<IIKElement> GetIKByType(IKType type) => [.. IKElements.Where(e => e.Type == type)];

        /// <summary>
        /// Keeps the last parent only; the kind of point is not looked at.
        /// </summary>
        public void SetParent(Transform? parent, ModelPointType pointType) => Holder = parent;

        public void DestroySelf() { }

        public IModule? GetModule(ModuleSlot slot) => slot == ModuleSlot.Cage ? Cage : null;
    }

    private sealed class Magazine : IModule
    {
        /// <summary>
        /// With true the hand's point is moved to the magazine, as the test of the magazine
        /// expects.
        /// </summary>
        public bool MovePointToModule => true;
        public Transform CurrentTransform { get; } = new SceneObject("magazine").Transform;
        public Transform? HandPointPattern => null;
        public Transform? Point { get; private set; }

        /// <summary>
        /// Null means that no hand holds the magazine.
        /// </summary>
        public void PutIntoPoint(Transform? point) => Point = point;
    }
}
