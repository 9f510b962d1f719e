namespace Varnok;

/// <summary>Shows its object on one page only. No game uses it.</summary>
public class PanelMain : UIBase, ISubscriber
{
    /// <summary>None leaves the object as it is.</summary>
    public Page page;

    public override string Description
    {
        get => "Panel Main";
        set { }
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage && page != Page.None) Object.SetActive(parameters.Get<Page>() == page);
    }

    protected override void OnStart() => Listen(StaticType.UI);
}
