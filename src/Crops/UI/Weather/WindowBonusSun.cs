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
        var seconds = (int)Lorrish.BonusSun.Reference!.settings[SettingName.Duration].current;
        period!.Value = "bonusSun_period".Translate().Format(ExtensionMethods.GetTimeString(seconds, 1, spaceAfterNumber: true).TrimEnd());
    }

    private void Shine()
    {
        Lorrish.Resource("resources.sunActivated").Increment(1);
        Lorrish.Resource("resources.weatherActivated").Increment(1);
        Pages.Open(Page.Sun);
        Lorrish.AdsComplete();
    }
}
