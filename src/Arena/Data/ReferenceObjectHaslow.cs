using Varnok.Engine;

namespace Varnok;

/// <summary>Something to wear or show that the player buys, earns or gets.</summary>
public abstract class ReferenceObjectHaslow : ReferenceSelectableObject, IFilled
{
    /// <summary>The quest that unlocks it; none if empty.</summary>
    [NotSaved]
    public RequirementQuestComplete requirement = new();

    /// <summary>The purchase that unlocks it.</summary>
    [ContentKey("row")]
    public string purchaseId = "";

    /// <summary>A kind, by which lists colour it; its text key too.</summary>
    public string typeUnit = "";

    [Saved("price")]
    public ReferencePriceResource priceResource = new();

    [NotSaved]
    public ObjectGroup objectGroup;

    public ObjectGroup ObjectGroup => objectGroup;

    public IPrice Price => priceResource;

    public string TypeUnit => typeUnit;

    public string PurchaseId => purchaseId;

    public IRequirement Requirement => requirement;

    public bool CanBuy => priceResource is { id.Length: > 0, amount: > 0 };

    /// <summary>A price without an amount is none.</summary>
    public virtual void OnFilled()
    {
        priceResource.id = priceResource.amount > 0 ? id + ".price" : "";
        if (priceResource.color.A < 0.1f) priceResource.color = Color.White;
        if (requirement.IsNull) requirement.id = "";
    }
}
