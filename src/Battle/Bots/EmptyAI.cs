/*
 * Fills the brain and sender interfaces with empty methods: the properties keep what is set, but
 * adding a subscriber stores nothing and an event reaches nobody, even if the list was filled
 * directly.
 */
namespace Varnok;

/// <summary>A brain that does nothing. No game uses it.</summary>
public class EmptyAI : IAI, ISender
{
    public bool Main { get; set; }
    public bool Enabled { get; set; }
    public int Team { get; set; }
    public string Description { get; set; } = "";
    public List<ISubscriber> Subscribers { get; } = [];

    public void OnDestroy() { }

    public void OnCreate() { }

    public void OnStart() { }

    public void OnTick() { }

    public void AddSubscriber(ISubscriber? subscriber) { }

    public void RemoveSubscriber(ISubscriber subscriber) { }

    public void Event(Message message, params object?[] parameters) { }
}
