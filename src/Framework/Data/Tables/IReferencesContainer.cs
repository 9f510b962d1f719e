namespace Varnok;

/// <summary>Holds the design tables of a game.</summary>
public interface IReferencesContainer
{
    T? GetRefs<T>(ReferenceType type) where T : class;
}
