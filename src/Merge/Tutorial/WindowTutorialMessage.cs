using Varnok.Engine;

namespace Varnok;

/// <summary>A hint of the captain. Who waits for the player to have read it hears a button message.</summary>
public class WindowTutorialMessage : Window
{
    public Text? message;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateMessage(parameters.Str());
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        ExtensionsBase.Reaction(StaticType.UI, Message.Button);
    }

    public void UpdateMessage(string? key)
    {
        message?.Value = key.Translate();
    }
}
