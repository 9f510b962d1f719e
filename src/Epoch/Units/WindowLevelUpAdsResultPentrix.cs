using Varnok.Engine;

namespace Varnok;

/// <summary>Shows the creature that was raised.</summary>
public class WindowLevelUpAdsResultPentrix : Window
{
    public Image? newUnitIcon;
    public Text? newUnitName;
    public Button? adsButton;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<ReferenceUnitPentrix>() is not { } unit) return;
        newUnitIcon.Show(unit.Icon);
        newUnitName?.Value = unit.Name.Translate();
    }

    public override void Init()
    {
        base.Init();
        adsButton.OnPress(() => Close());
    }
}
