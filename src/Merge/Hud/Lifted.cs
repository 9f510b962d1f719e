using Varnok.Engine;

namespace Varnok;

/// <summary>Lies above all windows on some pages, and at its usual place on all others. Needs a canvas on its object.</summary>
public sealed class Lifted : UIBase, ISubscriber
{
    private const int AboveWindows = 20;

    public List<Page> pages = [];

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage) GetComponent<Canvas>()?.SortingOrder = pages.Contains(parameters.Get<Page>()) ? AboveWindows : 0;
    }

    protected override void OnStart() => Listen(StaticType.UI);
}
