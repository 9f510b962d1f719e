using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Counts up what was collected in the sunshine.</summary>
public class WindowSunResult : WindowLorrish
{
    public Button? btnAction;
    public Text? val;

    [ContentKey("sound")]
    public int soundScoreUp = -1;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() => Pages.Open(Page.Base));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        this.Count(amount => val.CountTo(amount.ToFormatNumberLorrish(3), soundScoreUp), 0, Lorrish.SunProfits, 2.5f);
    }
}
