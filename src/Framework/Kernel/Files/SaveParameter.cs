using System.Globalization;

namespace Varnok;

/// <summary>
/// A link of a saved value's key. The links before the last only add to the key (an item's id, a slot's number); the
/// last one carries the value. All links of a chain are of one kind.
/// </summary>
public abstract class SaveParameter(SaveKey key)
{
    private SaveParameter? _additional;
    private string? _keyString;
    private int _id = -1;

    public SaveKey Key => key;

    /// <summary>The key in the store. It is formed once: a link whose value changes later keeps writing under the old one.</summary>
    public string KeyString => _keyString ??= "_" + FullKey;

    public string FullKey => _additional == null
        ? key.ToString()
        : $"{key}_{Convert.ToString(Get(), CultureInfo.InvariantCulture)}_{_additional.FullKey}";

    /// <summary>The value of the chain, which is its last link's; the store is not touched.</summary>
    public object Value
    {
        get => Last.Get();
        set => Last.Set(value);
    }

    protected SaveParameter Last => _additional?.Last ?? this;

    /// <summary>Appends a link to the chain.</summary>
    public void SetDepth(SaveParameter additional) => Last._additional = additional;

    public virtual void Save() => Saves.Set(this);

    public virtual object Load() => Saves.Get(this);

    public virtual int Load(int defaultValue) => (int)Saves.Get(this);

    public virtual float Load(float defaultValue) => (float)Saves.Get(this);

    public virtual string Load(string defaultValue) => (string)Saves.Get(this);

    /// <summary>This link's own value.</summary>
    public abstract object Get();

    public abstract void Set(object value);

    /// <summary>Writes the chain's value into the store.</summary>
    public abstract void SaveToSystem();

    /// <summary>Reads the chain's value from the store; it stays as it is where nothing is stored.</summary>
    public abstract void LoadFromSystem();

    public override string ToString()
    {
        if (_id < 0) _id = ExtensionMethods.GetRandom(short.MaxValue + 1, false);
        return string.Create(CultureInfo.InvariantCulture, $"{_id} - {KeyString}: {Value}");
    }
}
