/*
 * Holds the offer records and answers from their Count whether any stands granted.
 */
namespace Varnok;

/// <summary>The player's offers.</summary>
public class DataPurchases() : DataCollection<DataPurchase>(ReferenceType.Purchases)
{
    public bool AnyPurchased => Items.Exists(static item => item is DataPurchase { Count: > 0 });
}
