using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Greets whoever comes back with the gold that the garden has earned meanwhile.</summary>
public class WindowIdleResult : WindowLorrish
{
    public Button? btnAction;
    public Image? buttonBgr;
    public Image? film;
    public Text? val;
    public Text? buttonText;

    [ContentKey("sound")]
    public int soundScoreUp = -1;

    private bool _counting;

    /// <summary>What the button says. It does just that, even if the next doubling comes due meanwhile.</summary>
    private bool _doubles;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(Action);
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
        _doubles = !_counting && Lorrish.Row.timeDailyDouble.Left <= 0;
        buttonBgr.Show("UI/Icons/Elements/button_square_" + (_doubles ? "yellow" : "green"));
        film!.Object.SetActive(_doubles);
        buttonText!.Value = (_doubles ? "idleResult_double" : "idleResult_collect").Translate();
    }

    private void Action()
    {
        if (_doubles) Watch(Lorrish.Row.dailyDoublePrice, Double);
        else Close();
    }

    private void Double()
    {
        Lorrish.AdsComplete();
        var ready = Lorrish.CurrentTotalReadyIncome;
        Lorrish.Row.timeDailyDouble.Update(Profile!);
        _counting = true;
        this.Count(Show, ready, 2 * ready, 2.5f);
        Lorrish.Slots.DailyDoubleIncome();
        UpdateUI();
    }

    private void Show(double amount) => val.CountTo(amount.ToFormatNumberLorrish(3), soundScoreUp);
}
