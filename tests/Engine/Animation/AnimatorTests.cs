/*
 * Drives animated models in a headless world and checks what comes out: bone positions, state
 * names, parameter values, calls made by clips and allocated bytes. Walker builds an object with a
 * model and an animator, a test sets parameters or hooks on it, and stepping the host's world
 * makes them take effect. xUnit makes a new instance of the class, and so a new host, for each
 * test case. Dispose asserts that the host holds no errors, so a test can still fail there after
 * its own assertions have passed.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    private const float Frame = 1 / 60f;

    private readonly HeadlessHost _host = new();

    public void Dispose()
    {
        Assert.Empty(_host.Errors);
        _host.Dispose();
    }

    /// <summary>
    /// Moves the walker at a given speed and adds up how far the left foot travels along Z while it
    /// is low. Slide per second of standing is then divided by the speed: at speed 4 the limit of
    /// 0.15 allows 0.6 units per second.
    /// </summary>
    [Theory]
    [InlineData(1.5f)]
    [InlineData(4)]
    [InlineData(9)]
    public void AFootOnTheGroundStaysWhereItIsAtAnySpeed(float speed)
    {
        var walker = Walker("people/walker", out var animator);
        animator.SetFloat("Speed_f", 1);
        var foot = walker.GetComponent<ModelRenderer>()!.Bone("leftFoot")!;
        float slid = 0, stood = 0;
        // Comparing with NaN gives false, so the first measured frame adds nothing for lack of an
        // earlier place.
        var last = new Vector3(float.NaN);
        for (var frame = 0; frame < 360; frame++)
        {
            walker.Transform.LocalPosition += new Vector3(0, 0, speed * Frame);
            _host.World.Step(Frame);
            // The first 120 frames, two seconds, stay out of the measure, which leaves four
            // seconds of settled walking.
            if (frame < 120) continue;
            var place = foot.Position;
            // Both ends of the movement must be low, or the frames of landing and lifting would
            // count as sliding.
            if (place.Y < 0.115f && last.Y < 0.115f)
            {
                slid += MathF.Abs(place.Z - last.Z);
                stood += Frame;
            }

            last = place;
        }

        // Must hold before the ratio means anything: with no standing frame, stood would be 0 and
        // the division NaN.
        Assert.InRange(stood, 0.3f, 3);
        Assert.InRange(slid / stood / speed, 0, 0.15f);
    }

    [Fact]
    public void ParametersLeadFromStateToStateAndATriggerCountsOnce()
    {
        Walker("people/soldier", out var animator);
        _host.World.Step(Frame);
        Assert.True(animator.IsReady);
        Assert.Equal("stand", animator.State().Name);
        Assert.Equal(-1, animator.GetFloat("Death"));

        animator.SetFloat("Speed", 1);
        animator.SetTrigger(Animator.Id("Reload"));
        _host.World.Step(Frame);
        Assert.Equal("walk", animator.State().Name);
        Assert.Equal("reload", animator.State(1).Name);
        // The step that started the reload has used up the trigger, which therefore reads as false
        // again.
        Assert.False(animator.GetBool("Reload"));
        _host.Run(2);
        Assert.NotEqual("reload", animator.State(1).Name);

        animator.SetFloat("Death", 2);
        _host.World.Step(Frame);
        Assert.Equal(("deathSpin", "free"), (animator.State().Name, animator.State(1).Name));
        animator.SetFloat("Death", -1);
        _host.World.Step(Frame);
        Assert.Equal("stand", animator.State().Name);
    }

    [Fact]
    public void AnotherControllerTakesOverValuesByName()
    {
        Walker("people/walker", out var animator);
        animator.SetFloat("Speed_f", 0.4f);
        // The walker's controller has no such parameter, yet the value is kept and shows up once a
        // controller that has it takes over.
        animator.SetInteger("WeaponClass", 9);
        Assert.False(animator.HasParameter("WeaponClass"));
        animator.Controller = _host.World.Animation.Controller("people/soldier");
        Assert.True(animator.HasParameter("WeaponClass"));
        Assert.Equal(9, animator.GetInteger("WeaponClass"));
        Assert.Equal(0.4f, animator.GetFloat("Speed_f"));
    }

    [Fact]
    public void AHandIsLedToAPlaceOfTheWorld()
    {
        var walker = Walker("people/walker", out var animator);
        walker.Transform.LocalPosition = new Vector3(3, 0, 2);
        walker.Transform.LocalEuler = new Vector3(0, 90, 0);
        // Computed after the walker is moved and turned, since ToWorld depends on its place at
        // this moment.
        var target = walker.Transform.ToWorld(new Vector3(0.3f, 1.2f, 0.4f));
        // The goal is set from within the step, when Posed is raised, and the hand is read after
        // that step has ended.
        animator.Posed += () =>
        {
            animator.SetIkWeight(IkGoal.RightHand, 1);
            animator.SetIkPosition(IkGoal.RightHand, target);
        };
        _host.World.Step(Frame);
        var hand = walker.GetComponent<ModelRenderer>()!.Bone("rightHand")!;
        Assert.InRange(Vector3.Distance(hand.Position, target), 0, 0.01f);
    }

    [Fact]
    public void AClipCallsWhatItNamesAndAnotherBlendsOverIt()
    {
        var walker = Walker(null, out _);
        var steps = walker.AddComponent<Steps>();
        var player = walker.AddComponent<ClipPlayer>(p => p.Clips = [.. ((string[])["walk", "hit"]).Select(name => _host.World.Animation.Clip($"people/{name}")!)]);
        // The player was given clips but no order to play, so the six calls also prove that the
        // first clip starts by itself and repeats within 2.9 lengths.
        _host.Run(player.Clips[0].Length * 2.9);
        Assert.Equal(6, steps.Count);

        Assert.True(player.Blend("hit", 1, 0.1f));
        Assert.True(player.IsPlaying("hit"));
        _host.Run(1);
        Assert.False(player.IsPlaying("hit"));
        Assert.True(player.IsPlaying("walk"));
        Assert.False(player.Play("swim"));
    }

    [Fact]
    public void ASteadyCrowdAllocatesNothing()
    {
        var crowd = Enumerable.Range(0, 50).Select(_ => Walker("people/soldier", out var animator)).ToList();
        foreach (var walker in crowd)
        {
            walker.GetComponent<Animator>()!.SetFloat("Speed", 1);
            walker.GetComponent<ModelRenderer>()!.Bone("rightHand");
        }

        // Three seconds of running let first-time work finish before the counter is read. The
        // limit of 2000 bytes over 60 steps leaves about 33 bytes per step for all 50 soldiers
        // together.
        _host.Run(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 60; frame++) _host.World.Step(Frame, draws: false);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
    }

    private SceneObject Walker(string? controller, out Animator animator)
    {
        var item = new SceneObject("walker", null);
        item.AddComponent<ModelRenderer>().Model = _host.World.Models.Get("people/walker");
        animator = item.AddComponent<Animator>();
        if (controller != null) animator.Controller = _host.World.Animation.Controller(controller);
        return item;
    }

    /// <summary>
    /// Sits on the same object as the clip player and counts the calls that the walk clip makes by
    /// method name.
    /// </summary>
    public sealed class Steps : Component
    {
        public int Count { get; private set; }

        public void PlayFootStepAudio() => Count++;
    }
}
