/*
 * Starts at +0%, then CountUp runs the figure up to two percent for each seed while Show sends out
 * seeds and sounds along the way. The page is left when the Open animation ends or when Longest
 * has passed, whichever comes first. Both ways go through Leave, which acts only while this page
 * is still the current one, so the later call cannot pull the player off another page.
 */
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Counts up what all seeds bring from now on, while they fly to the others.</summary>
public class WindowNewSeasonBonus : WindowLorrish
{
    private const double SeedPause = 0.07;

    /// <summary>What a seed adds to all gold, in percent.</summary>
    private const double SeedWorth = 2;

    /// <summary>When it leaves by itself, should the animation's end not come.</summary>
    private const float Longest = 7;

    [Plays(UIAnimationEvent.Open, UIAnimationEvent.Custom1, UIAnimationEvent.Custom2)]
    public UTView? view;

    public Text? val;
    public Text? text;

    [ContentKey("sound")]
    public int soundMarket = -1;

    [ContentKey("sound")]
    public int soundScoreUp = -1;

    private double _lastSeed;

    public override void Init()
    {
        base.Init();
        view!.OnAnimationCompleted += (_, end) =>
        {
            if (end == UIAnimationEvent.Open) Leave();
        };
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        val!.Value = "+0%";
        // 50 seeds give 1 + 50 * 2 / 100, a factor of 2.
        text!.Value = "season_bonus".Translate().Format(Times(1 + (Lorrish.Seeds.Value * SeedWorth / 100)));
        DelayedAction(2, CountUp);
        DelayedAction(4.5f, view!.StopCyclicAnimations);
        DelayedAction(Longest, Leave);
    }

    private static void Leave()
    {
        if (UI!.CurrentPage == Page.NextSeasonBonus) Pages.Open(Page.Base);
    }

    private void CountUp()
    {
        Sounds?.Play(soundMarket);
        view!.PlayAnimation(UIAnimationEvent.Open);
        // Halves go to the even number, so 2.5 seeds count as 2 and end at 4%.
        var total = SeedWorth * Math.Round(Lorrish.Seeds.Value, MidpointRounding.ToEven);
        this.Count(Show, 0, total, 2.5f, 0.6f, () => view.PlayAnimation(UIAnimationEvent.Custom2));
    }

    private void Show(double percent)
    {
        var text = $"+{percent.ToFormatNumberLorrish(3)}%";
        var now = World.Time.Now;
        // A figure that changes within SeedPause of the last seed is still written below, but
        // sends no seed and makes no sound.
        if (text != val!.Value && now - _lastSeed >= SeedPause)
        {
            _lastSeed = now;
            Tell(Message.SeedsAnimation);
            Sounds?.Play(soundScoreUp);
            view!.PlayAnimation(UIAnimationEvent.Custom1);
        }

        val.Value = text;
    }
}
