using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Asks whether to leave: the match for a page, or without one the game.</summary>
public class WindowExit : Window
{
    public Button? exitButton;
    public Button? cancelButton;

    public Page goToPage = Page.None;

    public Page cancelPage;

    public override void Init()
    {
        base.Init();
        exitButton.OnPress(() => { if (goToPage != Page.None) OnClickToPage(); else OnExitGame(); });
        cancelButton.OnPress(OnReturnGame);
    }

    public void OnClickToPage()
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar);
        ExtensionsBase.Reaction(StaticType.UI, Message.GamePhase, GamePhase.Result);
        Pages.Open(goToPage);
    }

    public void OnExitGame() => World.Quit();

    /// <summary>Through the hub, which notices depend on: it has to know that the question is gone.</summary>
    public void OnReturnGame()
    {
        Show(false);
        Pages.Open(cancelPage);
    }

    /// <summary>The back key does what the button does.</summary>
    public override void Close(float timeout = -1, params object?[] parameters) => OnReturnGame();
}
