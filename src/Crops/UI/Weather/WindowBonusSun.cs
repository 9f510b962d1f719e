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

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() => Enjoy(Lorrish.BonusSun, SunsSoFar, Shine));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        ShowPay(film, SunsSoFar);
        var seconds = (int)Lorrish.BonusSun.Reference!.settings[SettingName.Duration].current;
        period!.Value = "bonusSun_period".Translate().Format(ExtensionMethods.GetTimeString(seconds, 1, spaceAfterNumber: true).TrimEnd());
    }

    private void Shine()
    {
        SunsSoFar.Increment(1);
        Lorrish.Resource("resources.weatherActivated").Increment(1);
        Pages.Open(Page.Sun);
    }
}
