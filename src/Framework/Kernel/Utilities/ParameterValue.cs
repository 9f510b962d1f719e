/*
 * Carries a name and a number to and from a JSON map.
 */
namespace Varnok;

/// <summary>A named number.</summary>
public sealed class ParameterValue
{
    public string key = "";
    public double value;

    public ParameterValue() { }

    public ParameterValue(JsonMap? dictionary) => Deserealize(dictionary);

    public string Key => key;

    public double Value => value;

    public JsonMap Serialize() => new() { ["key"] = key, ["value"] = value };

    /// <summary>
    /// Overwrites both fields even on failure: a null map or missing entry is logged and leaves ""
    /// or 0.
    /// </summary>
    public void Deserealize(JsonMap? dictionary)
    {
        key = ExtensionsBase.Extract<string>(dictionary, "key") ?? "";
        value = ExtensionsBase.Extract<double>(dictionary, "value");
    }
}
