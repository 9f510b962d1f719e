namespace Varnok;

/// <summary>Tells of its changes. Components follow it with <see cref="VelmoreBase.Follow"/>.</summary>
public interface IChanging
{
    Callbacks Changes { get; }
}
