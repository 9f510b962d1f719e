using Varnok.Engine;

namespace Varnok;

/// <summary>Writes the fixed texts of a screen, and again whenever the player changes the language.</summary>
public class LocalizatorStyled : VelmoreBase, ISubscriber
{
    public List<LocalizationLabelStyled> labels = [];

    /// <summary>The language has changed: for what code has written on a screen that stays.</summary>
    public event Action? Changed;

    public void Translate() => labels.ForEach(static label => label.Localize());

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.TranslateAll) return;
        Translate();
        Changed?.Invoke();
    }

    /// <summary>A hidden screen starts only when it shows, but its texts must be there by then.</summary>
    protected override void OnCreate()
    {
        Listen(StaticType.Localization);
        Translate();
    }
}
