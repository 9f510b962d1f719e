using System.Globalization;

namespace Varnok;

/// <summary>A fixed price in one resource, or in units on the board.</summary>
public class ReferencePriceResource : ReferencePrice
{
    public ReferencePriceResource() { }

    public ReferencePriceResource(ReferenceType resourceType, string resourceId, double amount) : base(resourceType, resourceId, amount) { }

    public override string PriceType => "price.resource";

    public override bool Check(IPayer payer, long count = 1) => FindOrReport(payer)?.CheckPay(this, payer, 1) ?? false;

    public override string GetAmountString(IPayer payer)
    {
        if (resourceType != ReferenceType.Units) return base.GetAmountString(payer);
        var cost = GetAmount(payer).ToString(CultureInfo.InvariantCulture);
        return ReferenceResource != null && FindRecord(payer) is DataUnitMerge unit ? $"{unit.Amount}/{cost}" : cost;
    }
}
