using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Asks whether the player really wants to leave: the game, or the battle.</summary>
public class WindowApplyExit : Window
{
    public Text? captionText;

    /// <summary>Where the player wants to go; none for out of the game.</summary>
    public Page windowAfterApply = Page.Base;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.ApplyExitWindowData:
                captionText?.Value = parameters.Str() ?? "";
                windowAfterApply = parameters.Get<Page>();
                break;
            // Its own answer comes back with true.
            case Message.ApplyWindowApply when !parameters.Get<bool>():
                Event(Message.ApplyWindowApply, windowAfterApply, true);
                Show(false);
                break;
            case Message.ApplyWindowCancel:
                Show(false);
                break;
        }
    }

    public override void Show(bool show, params object?[] parameters)
    {
        base.Show(show, parameters);
        Object.SetAsLastSibling();
    }
}
