using Varnok.Engine;

namespace Varnok;

/// <summary>Asks for a battle in a game mode, once for each visit to the base page.</summary>
public class ButtonToBattle : UISender, ISubscriber
{
    public Button? button;
    public bool hideOnStart = true;
    public GameMode gameMode;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message is not (Message.SetPage or Message.SignIn) || parameters.Get<Page>() != Page.Base) return;
        Object.SetActive(true);
        button?.Interactable = true;
    }

    public void ToBattle() => Request(gameMode, true);

    public void ToBattle(int players) => Request(players, gameMode, true);

    protected override void OnStart()
    {
        if (hideOnStart) Object.SetActive(false);
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    protected override void OnDestroy() => ExtensionsBase.RemoveSubscriber(StaticType.UI, this);

    private void Request(params object[] parameters)
    {
        button?.Interactable = false;
        Event(Message.ToBattle, parameters);
    }
}
