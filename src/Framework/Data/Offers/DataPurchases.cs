namespace Varnok;

/// <summary>The player's offers.</summary>
public class DataPurchases : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Purchases;

    public bool AnyPurchased => Items.Exists(static item => item is DataPurchase { Count: > 0 });

    public override Data? Create(JsonMap dictionary) => new DataPurchase(dictionary);

    public override Data? Create(IReference row) => row is ReferencePurchase offer ? new DataPurchase(NextId(), offer) : null;
}
