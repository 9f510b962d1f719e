namespace Varnok;

/// <summary>Knows what can be destroyed, by id.</summary>
public interface ICrashableContainer
{
}
