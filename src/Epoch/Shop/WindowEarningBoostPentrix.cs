using Varnok.Engine;

namespace Varnok;

/// <summary>Explains something, until the player has read it.</summary>
public class WindowEarningBoostPentrix : Window
{
    public Button? yesButton;

    public override void Init()
    {
        base.Init();
        yesButton.OnPress(() => Close());
    }
}
