namespace Varnok.ZANTHE;

/// <summary>Stands until the player's records are read.</summary>
public class WindowLoadingScreen : Window
{
    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ProfileLoaded) Pages.Open(Page.Base);
    }
}
