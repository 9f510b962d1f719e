namespace Varnok;

/// <summary>A single value of the player's, and what new players start with.</summary>
public abstract class ReferenceValue<T>(T none) : ReferenceBase where T : notnull
{
    public T defaultValue = none;
}
