namespace Varnok.UI;

/// <summary>What lies over the view while one looks through a scope. It comes and goes at once, on the word of others.</summary>
public class WindowCamera : Window
{
    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ShowWindowRequest) Object.SetActive(parameters.Get<bool>());
    }
}
