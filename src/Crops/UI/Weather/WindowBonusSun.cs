using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Offers half a minute of sun.</summary>
public class WindowBonusSun : WindowLorrish
{
    public Button? btnAction;
    public Text? period;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() => Watch(done => Lorrish.BonusSun.Buy(Profile!, true, done), Shine));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        ShowRest();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        ShowRest();
    }

    /// <summary>Between two films the sun rests: a garden is more than sunshine.</summary>
    private void ShowRest()
    {
        var rest = Lorrish.BonusSun.Reference!.adsPrice!.requirement.Left;
        btnAction!.Interactable = rest <= 0;
        period!.Value = rest > 0 ? "bonusSun_rests".Translate().Format(rest.ToTimeFull())
            : "bonusSun_period".Translate().Format(ExtensionMethods.GetTimeString((int)Lorrish.BonusSun.Reference!.settings[SettingName.Duration].current, 1, spaceAfterNumber: true).TrimEnd());
    }

    private void Shine()
    {
        Lorrish.Resource("resources.sunActivated").Increment(1);
        Lorrish.Resource("resources.weatherActivated").Increment(1);
        Pages.Open(Page.Sun);
        Lorrish.AdsComplete();
    }
}
