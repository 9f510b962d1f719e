using Varnok.Engine;

namespace Varnok;

/// <summary>Base of the windows that show what the player has got, and lead back to where that happened.</summary>
public abstract class WindowCongratulateSarvane : Window
{
    public Button? btnExit;
    public Text? txtUpgradeDescription;
    public Image? imgUpgradeIcon;

    /// <summary>Pages to which the button may lead back; from all others it closes the window.</summary>
    public List<Page> canReturnToPages = [];

    public int soundOnExitClick = 12;

    private Page _fromPage = Page.Main;

    public override void Init()
    {
        base.Init();
        btnExit?.Click += OnTweenReaction;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        GiftFlight.Hold();
        var from = parameters.Get<Page>(1);
        _fromPage = canReturnToPages.Contains(from) ? from : Page.Main;
    }

    /// <summary>What was shown flies to its counter.</summary>
    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        GiftFlight.Deliver(imgUpgradeIcon?.Transform);
    }

    public void OnTweenReaction()
    {
        btnExit?.Transform.TweenScale(OnExitReaction);
        if (soundOnExitClick >= 0) Sounds?.Play(soundOnExitClick);
    }

    public void OnExitReaction()
    {
        if (_fromPage == Page.Main) Close();
        else Pages.Open(_fromPage);
    }

    /// <summary>The picture of what a price gives. Ships show themselves at their largest.</summary>
    public static string IconOf(IPrice price) => price.ResourceType == ReferenceType.Units ? price.GetIcon("slot", "hr") : price.Icon;
}
