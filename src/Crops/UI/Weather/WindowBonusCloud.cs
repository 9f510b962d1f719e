using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Offers rain, or more of it.</summary>
public class WindowBonusCloud : WindowLorrish
{
    public Button? btnAction;
    public Text? period;
    public Text? description;
    public Text? title;
    public Text? buttonText;

    private bool _expiring;

    private DataTimeBonus Rain => field ??= GetData<DataTimeBonus>(ReferenceType.TimeBonuses, "timeBonuses.rain")!;

    private Settings Values => Rain.Reference!.settings;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() => Watch(done => Rain.Buy(Profile!, true, done), Pour));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Follow(Rain, UpdateCloudBonus);
        UpdateCloudBonus();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        btnAction!.Interactable = !Rain.IsFull;
        var left = Rain.Left.current;
        if (left <= 0) return;
        if (!_expiring && left <= Values[SettingName.Reduction].current) UpdateCloudBonus();
        period!.Value = ((int)left).ToTimeFull();
    }

    private static string Words(float seconds) => ExtensionMethods.GetTimeString((int)seconds, 1, spaceAfterNumber: true).TrimEnd();

    private void UpdateCloudBonus()
    {
        var (left, duration) = (Rain.Left.current, Values[SettingName.Duration]);
        _expiring = left > 0 && left <= Values[SettingName.Reduction].current;
        var state = left <= 0 ? "" : _expiring ? "_expiring" : "_active";
        title!.Value = ("bonusCloud_title" + state).Translate();
        buttonText!.Value = ("bonusCloud_button" + state).Translate();
        description!.Value = ("bonusCloud_text" + state).Translate().Format(Words(duration.current), Words(duration.max));
        if (left <= 0) period!.Value = "bonusCloud_period".Translate().Format(Words(duration.current));
    }

    private void Pour()
    {
        Lorrish.Resource("resources.rainActivated").Increment(1);
        Lorrish.Resource("resources.weatherActivated").Increment(1);
        Pages.Open(Page.Base);
        Lorrish.AdsComplete();
    }
}
