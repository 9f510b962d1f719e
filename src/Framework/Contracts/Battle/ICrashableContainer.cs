namespace Varnok;

/// <summary>Knows what can be destroyed, by id.</summary>
public interface ICrashableContainer
{
    void AddCrashableObject(ICrashable obj);

    /// <summary>True when the object may be destroyed now.</summary>
    bool DestroyRequest(int id);

    void DestroyReceive(int id);
}
