/*
 * Builds the smallest scene in which a soldier can be animated: floor, camera and a unit with
 * model, animator, body, capsule, handler and animator system. The constructor ends with one step,
 * so a test starts with a unit that has already run. Tell and Press send messages through the
 * handler, Step moves the world by one frame, and disposing the soldier disposes the host.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.Tests.Animation;

/// <summary>A soldier on a floor, as the loaders make him.</summary>
internal sealed class Soldier : IDisposable
{
    public const float Frame = 1 / 60f;

    public Soldier(AnimatorLogicType logic = AnimatorLogicType.SquadSoldiers, string controller = "people/soldier")
    {
        var floor = new SceneObject("floor");
        // A box 1 high with its middle at -0.5 has its top at 0, where the capsule's lower end is.
        floor.Transform.Position = new Vector3(0, -0.5f, 0);
        floor.AddComponent<BoxCollider>().Size = new Vector3(50, 1, 50);
        var camera = new SceneObject("camera");
        camera.Transform.Position = new Vector3(0, 1, -10);
        camera.AddComponent<Camera>();
        Unit = new SceneObject("unit");
        Unit.AddComponent<ModelRenderer>().Model = Host.World.Models.Get("people/walker");
        Animator = Unit.AddComponent<Animator>();
        Animator.Controller = Host.World.Animation.Controller(controller);
        var body = Unit.AddComponent<Body>();
        (body.Mass, body.FreezesRotation) = (75, true);
        Unit.AddComponent<CapsuleCollider>(c => (c.Center, c.Height, c.Radius) = (new Vector3(0, 0.9f, 0), 1.8f, 0.3f));
        Handler = Unit.AddComponent<AnimatorHandler>();
        Unit.AddComponent<Standing>();
        System = Unit.AddComponent<AnimatorSystemBase>();
        // Set before the first step, so that step already runs with the wanted logic.
        System.LogicType = logic;
        Step();
    }

    /// <summary>
    /// Initializers run before the constructor's body, so the host exists when the first
    /// SceneObject is made.
    /// </summary>
    public HeadlessHost Host { get; } = new();
    public SceneObject Unit { get; }
    public Animator Animator { get; }
    public AnimatorHandler Handler { get; }
    public AnimatorSystemBase System { get; }

    public void Tell(Message message, params object?[] parameters) => Handler.Reaction(message, parameters);

    public void Press(ButtonKey key, ButtonMode mode = ButtonMode.Down) => Tell(Message.Button, key, mode);

    public void Step() => Host.World.Step(Frame);

    public void Dispose() => Host.Dispose();

    /// <summary>Writes the velocity in each step, as the unit's controller does.</summary>
    private sealed class Standing : Component
    {
        /// <summary>
        /// Speed gained by falling or by a push cannot add up over the steps.
        /// </summary>
        protected override void OnPhysics() => GetComponent<Body>()!.Velocity = Vector3.Zero;
    }
}
