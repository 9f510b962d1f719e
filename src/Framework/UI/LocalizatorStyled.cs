using Varnok.Engine;

namespace Varnok;

/// <summary>Writes the fixed texts of a screen, and again whenever the player changes the language.</summary>
public class LocalizatorStyled : Component, ISubscriber
{
    public List<LocalizationLabelStyled> labels = [];

    public string Description
    {
        get => $"[LocalizatorStyled] {this.GetName()}";
        set => Object.Name = value;
    }

    public void Translate() => labels.ForEach(static label => label.Localize());

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll) Translate();
    }

    /// <summary>A hidden screen starts only when it shows, but its texts must be there by then.</summary>
    protected override void OnCreate()
    {
        ExtensionsBase.AddSubscriber(StaticType.Localization, this);
        Translate();
    }

    protected override void OnDestroy() => ExtensionsBase.RemoveSubscriber(StaticType.Localization, this);
}
