namespace Varnok.UI;

/// <summary>The menu of a battle, which stands still behind it where only bots play.</summary>
public class WindowBattleMenu : Window
{
    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.BattleMenuToExit:
                Event(Message.ApplyExitWindow, "iExitCaption".Translate(), Page.None);
                break;
            case Message.BattleMenuToBase:
                Event(Message.ApplyExitWindow, "iToBaseCaption".Translate(), Page.Base);
                break;
            case Message.EndPause:
                Pages.Open(Page.Battle);
                break;
        }
    }
}
