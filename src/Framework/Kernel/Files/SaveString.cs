/*
 * Holds one text, never null, and carries the chain's value to and from the preferences.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A saved text.</summary>
public sealed class SaveString(SaveKey key, string value = "") : SaveParameter(key)
{
    private string _value = value;

    public override object Get() => _value;

    /// <summary>
    /// Null becomes the empty text, so Get always has an object to return.
    /// </summary>
    public override void Set(object? value) => _value = (string?)value ?? "";

    public override void SaveToSystem() => World.Current.Preferences.Set(KeyString, (string)Value);

    public override void LoadFromSystem() => Value = World.Current.Preferences.Get(KeyString, (string)Value);
}
