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
}
