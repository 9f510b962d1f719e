using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Asks whether the player really wants to go.</summary>
public class WindowExitGorvane : Window
{
    public Button? applyExit;
    public Button? cancelButton;

    public override void Init()
    {
        base.Init();
        applyExit.OnPress(OnExitClick);
    }

    public void OnExitClick() => World.Quit();
}
