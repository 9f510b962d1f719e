namespace Varnok;

/// <summary>What the player has of a <see cref="ReferenceValue{T}"/>.</summary>
public abstract class DataValue<T>(T none) : Data where T : notnull
{
    /// <summary>Set it to change the value without a cap and without telling anybody.</summary>
    public T Value { get; set; } = none;

    /// <summary>Announces the value even when it was the same.</summary>
    public virtual void Set(T value)
    {
        Value = value;
        Send();
    }

    protected override void OnCreated() => Value = ((ReferenceValue<T>)Reference!).defaultValue;
}
