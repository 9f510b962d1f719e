namespace Varnok;

/// <summary>A switch of the player's.</summary>
public class ReferenceBool : ReferenceBase
{
    public bool defaultValue;

    public ReferenceBool() { }

    public ReferenceBool(JsonMap? dictionary) => Deserealize(dictionary);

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
        defaultValue = dictionary.Extract<bool>("defaultValue");
    }
}
