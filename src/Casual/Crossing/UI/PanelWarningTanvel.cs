namespace Varnok.UI.TANVEL;

/// <summary>Shows the win's notice as well, which names its panel first and has its text behind that.</summary>
public class PanelWarningTanvel : PanelWarning
{
    private const string Name = "TopInformer";

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters.Str() == Name ? [parameters.Get<string>(1), (int)parameters.Get<long>()] : parameters);
        // The menu has a card of its own for what comes next, and shows the garden where the strip would lie.
        if (message == Message.SetPage && parameters.Get<Page>() == Page.Base) selfRect?.Object.SetActive(false);
    }
}
