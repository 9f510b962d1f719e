namespace Varnok.Balance;

/// <summary>Stands for the interface: passes messages on, and keeps a window open until the player has seen it.</summary>
public sealed class Screens : StaticBehaviour
{
    private readonly Queue<Page> _open = [];

    public override StaticType StaticType => StaticType.UI;

    /// <summary>Every message, when all others have had it.</summary>
    public event Action<Message>? Heard;

    /// <summary>The player's records are there.</summary>
    public bool IsLoaded { get; private set; }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) IsLoaded = true;
        Event(message, parameters);
        Heard?.Invoke(message);
        if (message != Message.RequestPage) return;
        var page = parameters.Get<Page>();
        if (page is not (Page.Base or Page.Main)) _open.Enqueue(page);
        Event(Message.SetPage, parameters);
    }

    /// <summary>Closes the window that lies on top and tells which it was. The next one in line may open then.</summary>
    public Page? Close()
    {
        if (!_open.TryDequeue(out var page)) return null;
        Event(Message.SetPage, Page.Base);
        EventsQueue?.SendFromQueue();
        return page;
    }
}
