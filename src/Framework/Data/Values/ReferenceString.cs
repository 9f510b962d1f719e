namespace Varnok;

/// <summary>A text of the player's, such as the name.</summary>
public class ReferenceString : ReferenceBase
{
    public string defaultValue = "";

    public ReferenceString() { }

    public ReferenceString(JsonMap? dictionary) => Deserealize(dictionary);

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
        defaultValue = dictionary.Extract<string>("defaultValue") ?? "";
    }
}
