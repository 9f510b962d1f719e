namespace Varnok;

/// <summary>A single value of the player's, and what new players start with.</summary>
public abstract class ReferenceValue<T> : ReferenceBase where T : notnull
{
    private readonly T _none;

    public T defaultValue;

    protected ReferenceValue(T none) => defaultValue = _none = none;

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["defaultValue"] = defaultValue;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        defaultValue = dictionary.Extract<T>("defaultValue") ?? _none;
    }
}
