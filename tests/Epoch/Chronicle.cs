namespace Varnok.Tests;

/// <summary>Writes down which page follows each choice of a family.</summary>
internal sealed class Chronicle : ISubscriber
{
    private bool _hasChosen;

    public Chronicle() => ExtensionsBase.AddSubscriber(StaticType.UI, this);

    public string Description { get; set; } = "";

    public List<Page> AfterChoices { get; } = [];

    public void Reaction(Message message, object?[] parameters)
    {
        _hasChosen |= message == Message.SelectBranch;
        if (message != Message.SetPage || parameters.Get<Page>() is Page.Base or Page.CharacterMessage) return;
        if (_hasChosen) AfterChoices.Add(parameters.Get<Page>());
        _hasChosen = false;
    }
}
