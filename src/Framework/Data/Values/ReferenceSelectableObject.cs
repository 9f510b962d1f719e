namespace Varnok;

/// <summary>One of several things of which the player picks one: a skin, a colour.</summary>
public class ReferenceSelectableObject : Reference
{
    public bool isDefault;

    public ReferenceSelectableObject() { }

    public ReferenceSelectableObject(JsonMap? dictionary) => Deserealize(dictionary);

    public bool IsDefault
    {
        get => isDefault;
        set => isDefault = value;
    }
}
