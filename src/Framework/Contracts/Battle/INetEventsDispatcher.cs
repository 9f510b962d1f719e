namespace Varnok;

/// <summary>Carries events between those who take part in a match.</summary>
public interface INetEventsDispatcher
{
    /// <summary>To all others.</summary>
    void RaiseEvent(NetEvent code, params object[] parameters);

    /// <summary>To all, the sender included.</summary>
    void RaiseEventAll(NetEvent code, params object[] parameters);
}
