/*
 * Checks in which order the animations of a UTView run and end under the Stack, Merge and Break
 * superpositions. Each test builds its own Stand, asks its view for animations with PlayAnimation
 * and moves time on with Host.Run or ends them early with CompleteAnimations. The ends are read
 * from stand.Ends, which the Stand fills from OnAnimationCompleted, or from a counter of the
 * test's own.
 */
using UTTools;
using Xunit;
using static UTTools.UIAnimationEvent;

namespace Varnok.Tests;

public sealed class AnimationQueueTests
{
    [Fact]
    public void StackedAnimationsFollowOneAnotherInTheOrderOfTheLastWishes()
    {
        using var stand = new Stand();
        stand.Add(Open, 0.2f);
        stand.Add(Close, 0.2f);
        stand.Add(Select, 0.2f);
        // The second wish for Close takes the place of the first and moves it to the back, hence
        // Open, Select, Kill, Close. Kill has no set here, yet it waits for its turn and reports
        // an end.
        foreach (var wish in (UIAnimationEvent[])[Open, Close, Select, Kill, Close]) stand.View.PlayAnimation(wish);
        stand.Host.Run(0.1);
        Assert.Empty(stand.Ends);
        stand.Host.Run(1);
        Assert.Equal([Open, Select, Kill, Close], stand.Ends);
        Assert.False(stand.View.IsAnimating);
    }

    [Fact]
    public void MergedAnimationsRunSideBySideAndOneThatIsAskedForAgainEndsOnce()
    {
        using var stand = new Stand(Superposition.Merge);
        stand.Add(Open, 0.4f);
        stand.Add(Custom1, false, new UTAnimation.Item { type = UTAnimation.Type.Scale, newValue = new(2, 2, 0, 0), time = 0.1f });
        stand.View.PlayAnimation(Open);
        stand.View.PlayAnimation(Custom1);
        stand.Host.Run(0.2);
        // Asked for again after 0.2 of its 0.4 seconds, Open starts over and ends at 0.6 instead
        // of 0.4. So it is still missing at 0.5 and present, once, at 0.7.
        stand.View.PlayAnimation(Open);
        stand.Host.Run(0.3);
        Assert.Equal([Custom1], stand.Ends);
        stand.Host.Run(0.2);
        Assert.Equal([Custom1, Open], stand.Ends);
        Assert.False(stand.View.IsAnimating);
        Assert.Equal(2, stand.View.animationsID.Count);
    }

    [Fact]
    public void BreakLetsWhatRepeatsEndAfterItsRound()
    {
        using var stand = new Stand(Superposition.Break);
        stand.Add(Custom1, 0.2f, cyclic: true);
        stand.Add(Open, 0.3f);
        stand.View.PlayAnimation(Custom1);
        // Rounds of 0.2 seconds end at 0.2 and 0.4, so the third is under way at 0.5. Open has to
        // wait until that round ends at 0.6.
        stand.Host.Run(0.5);
        Assert.Equal([Custom1, Custom1], stand.Ends);
        stand.View.PlayAnimation(Open);
        stand.Host.Run(1);
        Assert.Equal([Custom1, Custom1, Custom1, Open], stand.Ends);
    }

    [Fact]
    public void CompletingEndsWhatWaitsAndLeavesAloneWhatRepeatsFromThenOn()
    {
        using var stand = new Stand();
        stand.Add(Open, 5);
        stand.Add(Close, 5);
        stand.Add(Custom1, 0.5f, cyclic: true);
        foreach (var wish in (UIAnimationEvent[])[Open, Close, Custom1]) stand.View.PlayAnimation(wish);
        // The first call ends the two that don't repeat, and Custom1 then starts its rounds. It
        // takes a second call, made while it is playing, to end it.
        stand.View.CompleteAnimations();
        Assert.Equal([Open, Close], stand.Ends);
        Assert.True(stand.View.GetSet(Custom1)!.isPlaying);
        stand.View.CompleteAnimations();
        Assert.Equal([Open, Close, Custom1], stand.Ends);
        Assert.False(stand.View.IsAnimating);
    }

    [Theory]
    [InlineData(Superposition.Stack)]
    [InlineData(Superposition.Merge)]
    public void CompletingEndsEvenIfEachEndAsksForTheNext(Superposition superposition)
    {
        using var stand = new Stand(superposition);
        stand.Add(Open, 1, cyclic: true);
        stand.Add(Close, 1);
        // Each end asks for the other animation, so completing until nothing is left would never
        // return. One end is expected, and the Close it asked for goes on playing. The Stand
        // subscribed first, so it notes the end before this handler acts.
        stand.View.OnAnimationCompleted += (view, anim) => view.PlayAnimation(anim == Open ? Close : Open);
        stand.View.PlayAnimation(Open);
        stand.View.CompleteAnimations();
        Assert.Equal([Open], stand.Ends);
        Assert.True(stand.View.GetSet(Close)!.isPlaying);
    }

    [Fact]
    public void AnimationsWithNothingToPlayEndAtOnceAlsoIfTheyRepeat()
    {
        using var stand = new Stand();
        stand.Add(Open, 1, cyclic: true).enabled = false;
        stand.Add(Close, true, new UTAnimation.Item { target = "nobody", time = 1 });
        // Three ways to have nothing to play: a disabled set, a target that doesn't exist and, for
        // Hold, no set. The ends are checked without running the host, so they must come within
        // PlayAnimation itself.
        foreach (var wish in (UIAnimationEvent[])[Open, Close, Hold]) stand.View.PlayAnimation(wish);
        Assert.Equal([Open, Close, Hold], stand.Ends);
    }

    [Fact]
    public void HoveredViewAnswersThePointerWhenItHasOpened()
    {
        using var stand = new Stand();
        stand.Add(Open, 0.1f);
        stand.View.State.Hovered = true;
        stand.View.PlayAnimation(Open);
        stand.Host.Run(0.3);
        // MouseIn has no set, so it ends at once; its entry shows that the view asked for it after
        // Open, because Hovered was set.
        Assert.Equal([Open, MouseIn], stand.Ends);
    }

    [Fact]
    public void ViewPlaysBeforeItWasEverShownAndEndsWithItsObject()
    {
        using var stand = new Stand();
        // Switches off the canvas above the panel, so the view added below it is never active
        // while it plays.
        stand.View.Object.Parent!.SetActive(false);
        var hidden = new Engine.SceneObject("late", stand.View.Object, rect: true).AddComponent<UTView>();
        hidden.sets.Add(new UTAnimation(hidden, Open) { items = [new() { type = UTAnimation.Type.Alpha, time = 0.1f }] });
        var ends = 0;
        hidden.OnAnimationCompleted += (_, _) => ends++;
        hidden.PlayAnimation(Open);
        stand.Host.Run(0.3);
        Assert.Equal((1, 0f), (ends, hidden.GetComponent<Engine.CanvasGroup>()!.Alpha));

        // Repeating every 0.1 seconds, the set would raise the count many times in the second that
        // follows. That it stays 1 shows that destroying the object stops the round without an
        // end.
        hidden.sets[0].cyclic = true;
        hidden.PlayAnimation(Open);
        hidden.Object.Destroy();
        stand.Host.Run(1);
        Assert.Equal(1, ends);
        Assert.Empty(stand.Host.Errors);
    }
}
