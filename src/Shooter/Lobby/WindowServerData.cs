using Varnok.Engine;

namespace Varnok.UI;

/// <summary>
/// Progress on a server beside that on this device: the player says with which he goes on. Whoever knows both requests the
/// page with a map of values for each, the server's first.
/// </summary>
public class WindowServerData : Window
{
    public DataView serverView = new();
    public DataView localView = new();

    public override void Init()
    {
        base.Init();
        Attach(serverView, Message.ServerClick);
        Attach(localView, Message.LocalClick);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<Dictionary<string, object?>>() is { } server) serverView.Set(server);
        if (parameters.Get<Dictionary<string, object?>>(1) is { } local) localView.Set(local);
    }

    private void Attach(DataView view, Message message)
    {
        view.Attach();
        view.OnClick = () =>
        {
            ExtensionsBase.Reaction(StaticType.UI, message);
            Close();
        };
    }
}
