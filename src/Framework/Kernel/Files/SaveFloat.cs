/*
 * Holds one float and carries the chain's value to and from the preferences.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A saved real number.</summary>
public sealed class SaveFloat(SaveKey key, float value) : SaveParameter(key)
{
    private float _value = value;

    public override object Get() => _value;

    /// <summary>
    /// The cast unboxes: a boxed int or double throws here.
    /// </summary>
    public override void Set(object value) => _value = (float)value;

    public override void SaveToSystem() => World.Current.Preferences.Set(KeyString, (float)Value);

    public override void LoadFromSystem() => Value = World.Current.Preferences.Get(KeyString, (float)Value);
}
