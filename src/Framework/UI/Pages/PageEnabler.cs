/*
 * Follows the SetPage messages of the UI hub from its start on: the object is active while the
 * page sent is in the list, so an empty list hides it.
 */
namespace Varnok;

/// <summary>Shows its object on some pages only.</summary>
public class PageEnabler : VelmoreBase, ISubscriber
{
    public List<Page> pages = [];
    public bool hideOnStart = true;

    public override string Description { get; set; } = "";

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage) Object.SetActive(pages.Contains(parameters.Get<Page>()));
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (hideOnStart) Object.SetActive(false);
    }
}
