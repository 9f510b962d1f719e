using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Offers half a minute of sun.</summary>
public class WindowBonusSun : WindowWeather
{
    public Button? btnAction;
    public Text? period;

    /// <summary>What the button asks for: a film, or nothing at all.</summary>
    public Image? film;

    private DataResource SunsSoFar => Lorrish.Resource("resources.sunActivated");

    private RequirementTimeResource Pause => Lorrish.BonusSun.Reference!.adsPrice!.requirement;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() => Enjoy(Lorrish.BonusSun, SunsSoFar, Shine));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        ShowPay(film, SunsSoFar);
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
        var rest = Pause.Left;
        btnAction!.Interactable = rest <= 0;
        period!.Value = rest > 0 ? "bonusSun_rests".Translate().Format(rest.ToTimeFull())
            : "bonusSun_period".Translate().Format(ExtensionMethods.GetTimeString((int)Lorrish.BonusSun.Reference!.settings[SettingName.Duration].current, 1, spaceAfterNumber: true).TrimEnd());
    }

    private void Shine()
    {
        Pause.Update(Profile!);
        SunsSoFar.Increment(1);
        Lorrish.Resource("resources.weatherActivated").Increment(1);
        Pages.Open(Page.Sun);
    }
}
