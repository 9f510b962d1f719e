namespace Varnok;

/// <summary>One of several things of which the player picks one: a skin, a colour.</summary>
public class ReferenceSelectableObject : Reference
{
    public bool isDefault;

    public bool IsDefault
    {
        get => isDefault;
        set => isDefault = value;
    }
}
