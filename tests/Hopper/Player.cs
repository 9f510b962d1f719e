using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>Plays runs with the space bar, as a steady hand would: looks where to land for a moment and holds the key for so long.</summary>
internal sealed class Player(HeadlessHost host, double looks = 0)
{
    private const float Frame = 1 / 60f;

    private World World => host.World;

    public HopperRun Run => World.Find<HopperRun>()!;

    public Hero Hero => World.Find<Hero>()!;

    /// <summary>From the menu until the run is over, or something has come about. Returns how many islands he came.</summary>
    public int Play(Func<bool>? until = null, double seconds = 300)
    {
        host.Tap("play");
        Assert.Equal(Page.Battle, VelmoreBase.UI!.CurrentPage);
        return GoOn(until, seconds);
    }

    public int GoOn(Func<bool>? until = null, double seconds = 300)
    {
        var end = World.Time.Now + seconds;
        while (VelmoreBase.UI!.CurrentPage == Page.Battle && World.Time.Now < end && until?.Invoke() != true)
        {
            if (looks > 0 && Hero.Ground is { Boss: not null }) host.Run(looks);
            if (Hero.Ground is { } ground && Target(ground) is { } target) Hop(target);
            else host.Run(Frame);
        }

        return Run.At.Number;
    }

    /// <summary>Ends a run at the first gap.</summary>
    public void Lose()
    {
        while (VelmoreBase.UI!.CurrentPage == Page.Battle) Hold(0.05f);
    }

    private (float X, float Top)? Target(Island ground)
    {
        if (ground is { Boss: not null, Enemy: { IsGone: false } boss }) return (boss.Place.X, ground.Top + boss.Head);
        var islands = World.FindAll<Island>();
        if (islands.Find(island => island.Number == ground.Number + 1) is not { } next) return null;
        if (next.Enemy is { IsGone: false, Hovers: false } enemy) return (enemy.Place.X, next.Top + enemy.Head);
        if (next.Chest is { IsOpen: false } chest) return (chest.Place.X, next.Top);
        return (next.Start + Math.Min(1, (next.Right - next.Start) / 2), next.Top);
    }

    private void Hop((float X, float Top) target)
    {
        var best = 0f;
        var least = float.MaxValue;
        for (var charge = 0f; charge <= 1; charge += 0.01f)
        {
            var at = Enumerable.Range(1, 80).Select(step => Hero.After(charge, step * 0.02f)).LastOrDefault(place => place.Y >= target.Top);
            var miss = MathF.Abs(at.X - target.X);
            if (miss < least) (least, best) = (miss, charge);
        }

        Hold(best * Hero.Rules.jumpMovementDuration);
    }

    private void Hold(float seconds)
    {
        // A landing needs a moment before the next hop.
        host.Run(0.1);
        host.Hand.Hold(Key.Space);
        host.Run(Math.Max(seconds, 2 * Frame));
        host.Hand.Release(Key.Space);
        do host.Run(Frame);
        while (Hero.Ground == null && VelmoreBase.UI!.CurrentPage == Page.Battle);
    }
}
