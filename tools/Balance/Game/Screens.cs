namespace Varnok.Balance;

/// <summary>Stands for the interface: passes messages on, and keeps a window open until the player has seen it.</summary>
public sealed class Screens : StaticBehaviour
{
    private readonly Queue<Page> _open = [];

    public override StaticType StaticType => StaticType.UI;

    /// <summary>The player's records are there.</summary>
    public bool IsLoaded { get; private set; }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) IsLoaded = true;
        Event(message, parameters);
        Teach(message);
        if (message != Message.RequestPage) return;
        var page = parameters.Get<Page>();
        if (page is not (Page.Base or Page.Main)) _open.Enqueue(page);
        Event(Message.SetPage, parameters);
    }

    /// <summary>The lessons for a new player count what is done, as the panel that shows them would.</summary>
    private void Teach(Message message)
    {
        if (IsLoaded && Harbour.Tutorial is { IsCompleted: false } lessons && lessons.CurrentStep?.message == message) lessons.IncrementAmount();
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
