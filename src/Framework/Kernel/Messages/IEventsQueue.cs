namespace Varnok;

/// <summary>Requests that wait until the screen is free.</summary>
public interface IEventsQueue : IStatic, ISender, ISubscriber
{
    /// <summary>Appends a message for a service; <paramref name="immediate"/> also asks for the next delivery.</summary>
    void AddToQueue(StaticType emitter, Message message, bool immediate, params object?[] parameters);

    /// <summary>Takes out the first request for a page.</summary>
    void RemoveFromQueue(Page page);

    /// <summary>Delivers one entry at the end of this frame, unless a delivery is under way.</summary>
    void SendFromQueue();

    /// <summary>Lets no entry through for a moment, so that what happens on the screen is seen first.</summary>
    void Hold(float seconds);
}
