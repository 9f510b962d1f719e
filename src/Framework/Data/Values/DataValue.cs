namespace Varnok;

/// <summary>What the player has of a <see cref="ReferenceValue{T}"/>.</summary>
public abstract class DataValue<T> : Data where T : notnull
{
    private readonly T _none;

    protected DataValue(T none) => Value = _none = none;

    protected DataValue(string id, ReferenceValue<T> row, T none) : base(id, row) => (Value, _none) = (row.defaultValue, none);

    /// <summary>Set it to change the value without a cap and without telling anybody.</summary>
    public T Value { get; set; }

    /// <summary>Announces the value even when it was the same.</summary>
    public virtual void Set(T value)
    {
        Value = value;
        Send();
    }
}
