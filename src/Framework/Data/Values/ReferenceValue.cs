namespace Varnok;

/// <summary>A single value of the player's, and what new players start with.</summary>
public abstract class ReferenceValue<T> : ReferenceBase where T : notnull
{
    private readonly T _none;

    public T defaultValue;

    protected ReferenceValue(T none) => defaultValue = _none = none;
}
