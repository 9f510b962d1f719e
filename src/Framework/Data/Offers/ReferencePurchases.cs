namespace Varnok;

/// <summary>The offers.</summary>
public class ReferencePurchases() : ReferenceTable<ReferencePurchase>(ReferenceType.Purchases);
