/*
 * Holds one int and carries the chain's value to and from the preferences.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A saved whole number.</summary>
public sealed class SaveInt(SaveKey key, int value) : SaveParameter(key)
{
    private int _value = value;

    public override object Get() => _value;

    public override void Set(object value) => _value = (int)value;

    /// <summary>
    /// KeyString covers the links from here on, Value is the last one's.
    /// </summary>
    public override void SaveToSystem() => World.Current.Preferences.Set(KeyString, (int)Value);

    public override void LoadFromSystem() => Value = World.Current.Preferences.Get(KeyString, (int)Value);
}
