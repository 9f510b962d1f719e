/*
 * Shows the gold that is ready, read anew each frame, and offers to double it for an
 * advertisement. After the advertisement Double takes over the figure and lets it run up to twice
 * the amount. The flag _counting keeps OnFrame from overwriting that run, and only the next
 * AfterShow clears it.
 */
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Greets whoever comes back with the gold that the garden has earned meanwhile.</summary>
public class WindowIdleResult : WindowLorrish
{
    /// <summary>Doubles the gold for an advertisement, once a day.</summary>
    public Button? btnAction;

    /// <summary>On to the garden, where the gold waits.</summary>
    public Button? btnTake;

    public Text? val;

    [ContentKey("sound")]
    public int soundScoreUp = -1;

    private bool _counting;
    private float _takeX;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() => Watch(Lorrish.Row.dailyDoublePrice, Double));
        btnTake.OnPress(() => Close());
        // Read once here, because UpdateUI later moves the button to 0 whenever doubling is not on
        // offer.
        _takeX = btnTake!.Object.Rect.AnchoredPosition.X;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _counting = false;
        UpdateUI();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_counting) val!.Value = Lorrish.CurrentTotalReadyIncome.ToFormatNumberLorrish(3);
    }

    private void UpdateUI()
    {
        var doubles = !_counting && Lorrish.Row.timeDailyDouble.Left <= 0;
        btnAction!.Object.SetActive(doubles);
        var take = btnTake!.Object.Rect;
        take.AnchoredPosition = take.AnchoredPosition with { X = doubles ? _takeX : 0 };
    }

    private void Double()
    {
        Lorrish.AdsComplete();
        // Read before DailyDoubleIncome runs, so that 500 ready counts from 500 to 1000.
        var ready = Lorrish.CurrentTotalReadyIncome;
        Lorrish.Row.timeDailyDouble.Update(Profile!);
        _counting = true;
        this.Count(Show, ready, 2 * ready, 2.5f);
        Lorrish.Slots.DailyDoubleIncome();
        UpdateUI();
    }

    private void Show(double amount) => val.CountTo(amount.ToFormatNumberLorrish(3), soundScoreUp);
}
