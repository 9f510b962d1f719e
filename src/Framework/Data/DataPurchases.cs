/*
 * Makes the collection's DataPurchase records, either from a map or from a ReferencePurchase row.
 */
namespace Varnok;

/// <summary>The player's offers.</summary>
public class DataPurchases : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Purchases;

    public bool AnyPurchased { get; set; }

    public override Data? Create(JsonMap dictionary) => new DataPurchase(dictionary);

    /// <summary>
    /// A row of another type gives null, and NextId is not called for it.
    /// </summary>
    public override Data? Create(IReference row) => row is ReferencePurchase offer ? new DataPurchase(NextId(), offer) : null;
}
