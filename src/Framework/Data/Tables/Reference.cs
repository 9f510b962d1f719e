using Varnok.Engine;

namespace Varnok;

/// <summary>A row with texts (localization keys) and an object template.</summary>
public abstract class Reference : ReferenceIcon
{
    [ContentKey("text")]
    public string name = "";

    [ContentKey("text")]
    public string description = "";

    public string prefab = "";

    public virtual string Description
    {
        get => description;
        set => description = value;
    }

    public virtual string Name
    {
        get => name;
        set => name = value;
    }

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["name"] = name;
        dictionary["prefab"] = prefab;
        dictionary["description"] = description;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        name = dictionary.Extract<string>("name") ?? "";
        prefab = dictionary.Extract<string>("prefab") ?? "";
        description = dictionary.Extract<string>("description") ?? "";
    }
}
