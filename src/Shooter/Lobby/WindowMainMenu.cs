namespace Varnok.UI;

/// <summary>The lobby's menu.</summary>
public class WindowMainMenu : Window
{
    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.MainMenuToExit) Event(Message.ApplyExitWindow, "iExitCaption".Translate(), Page.None);
    }
}
