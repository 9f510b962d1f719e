using Varnok.Engine;

namespace Varnok;

/// <summary>A whole number of the player's, with or without a cap.</summary>
public class ReferenceLong : ReferenceBase
{
    public long defaultValue;

    /// <summary>Localization key; its text may use {0} for the value and {1} for the cap.</summary>
    [ContentKey("text")]
    public string description = "";

    /// <summary>Below 1: no cap.</summary>
    public long maxValue = -1;

    public ReferenceLong() { }

    public ReferenceLong(JsonMap? dictionary) => Deserealize(dictionary);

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
        defaultValue = dictionary.Extract<long>("defaultValue");
    }
}
