using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The cloud over the garden, with what its rain brings and how long it lasts.</summary>
public class WindowCloud : WindowLorrish
{
    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? view;

    [Plays(UIAnimationEvent.Open)]
    public UTView? btnCloudView;

    public Button? btnCloud;
    public Text? cloudValue;
    public Text? cloudTime;
    public Image? cloudTimeIcon;

    private DataTimeBonus _rain = null!;

    private bool IsNormalMode => Lorrish.Tutorial.Step > 9;

    public override void Init()
    {
        base.Init();
        btnCloudView!.PlayAnimation(UIAnimationEvent.Open);
        if (IsNormalMode) Show(true);
        btnCloud.OnPress(() => Pages.Open(Page.BonusCloud));
        _rain = GetData<DataTimeBonus>(ReferenceType.TimeBonuses, "timeBonuses.rain")!;
        Follow(_rain, UpdateCloudBonus);
        UpdateCloudBonus();
        Repeat(2, 1, UpdateCloudBonus);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.TutorialStepComplete && parameters.Get<long>() >= 9) Show(true);
        else if (message == Message.GardenModeChanged && IsNormalMode) Show(parameters.Get<GardenMode>() == GardenMode.Income);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (IsNormalMode) Show(true);
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        Show(false);
    }

    private void Show(bool show)
    {
        view!.KillAnimations();
        view.PlayAnimation(show ? UIAnimationEvent.Enable : UIAnimationEvent.Disable);
    }

    private void UpdateCloudBonus()
    {
        var left = _rain.Left.current;
        cloudTimeIcon!.Object.SetActive(left > 0);
        if (left <= 0) return;
        cloudValue!.Value = string.Create(DeviceText.Culture, $"{_rain.GetBonus(SettingName.Earning) + 1}X");
        cloudTime!.Value = ((int)left).ToTimeFull();
    }
}
