using Varnok.Engine;

namespace Varnok;

/// <summary>Shows the name of the skin that the player's character wears, and leads to the next and the one before.</summary>
public class SkinSelector : UIBase, ISubscriber
{
    public Text? title;
    public Button? nextButton;
    public Button? previousButton;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SkinSet && title != null && parameters.Get<UnitSkin>() is { } skin) title.Value = skin.Name.Translate();
        else if (message == Message.TranslateAll) AskForSkin();
    }

    public override void Init()
    {
        nextButton?.OnPress(static () => ExtensionsBase.Reaction(StaticType.UI, Message.NextSkin, 1));
        previousButton?.OnPress(static () => ExtensionsBase.Reaction(StaticType.UI, Message.NextSkin, -1));
    }

    /// <summary>The character told what it wears before anybody listened: it tells again.</summary>
    protected override void OnStart()
    {
        Listen(StaticType.UI);
        AskForSkin();
    }

    private static void AskForSkin() => ExtensionsBase.Reaction(StaticType.UI, Message.NextSkin, 0);
}
