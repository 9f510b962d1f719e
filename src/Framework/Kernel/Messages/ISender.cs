namespace Varnok;

/// <summary>Keeps subscribers and hands every message to each of them, in the order in which they joined.</summary>
public interface ISender : IDescribed
{
    List<ISubscriber> Subscribers { get; }

    void AddSubscriber(ISubscriber? subscriber);

    void RemoveSubscriber(ISubscriber subscriber);

    /// <summary>Delivers at once: everything that a subscriber does in answer is done before the next one hears it.</summary>
    void Event(Message message, params object?[] parameters);
}
