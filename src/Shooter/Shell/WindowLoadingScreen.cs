using System.Collections;
using Varnok.Engine;

namespace Varnok.MORTHEL;

/// <summary>Stands until the player's records are there, then leads to the lobby and to the question who plays.</summary>
public class WindowLoadingScreen : Window
{
    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.ProfileLoaded) return;
        Pages.Open(Page.Base);
        Coroutines?.StartStaticCoroutine(new object(), Login());
    }

    /// <summary>The window has gone by then, and the lobby's windows listen.</summary>
    private static IEnumerator Login()
    {
        yield return EndOfFrame.Wait;
        yield return null;
        yield return null;
        Pages.Open(Page.Login);
    }
}
