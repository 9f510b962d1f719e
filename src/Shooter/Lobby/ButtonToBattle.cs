using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Asks for a battle in a game mode, once for each visit to the base page, and only with a unit that is the player's.</summary>
public class ButtonToBattle : UISender, ISubscriber
{
    public Button? button;
    public bool hideOnStart = true;
    public GameMode gameMode;

    /// <summary>Asks for as many players as in the last battle; <see cref="gameMode"/> is for the first one.</summary>
    public bool asBefore;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.EntityUpdated) Check();
        if (message is not (Message.SetPage or Message.SignIn) || parameters.Get<Page>() != Page.Base) return;
        Object.SetActive(true);
        Check();
    }

    public void ToBattle() => Request(asBefore ? WindowGlobalMap.LastMode(gameMode) : gameMode, true);

    public void ToBattle(int players) => Request(players, gameMode, true);

    protected override void OnStart()
    {
        if (hideOnStart) Object.SetActive(false);
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        Check();
    }

    private void Check() => button?.Interactable = ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.CurrentUnit?.State != ItemShopState.Locked;

    private void Request(params object[] parameters)
    {
        button?.Interactable = false;
        Event(Message.ToBattle, parameters);
    }
}
