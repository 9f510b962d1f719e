namespace Varnok;

/// <summary>A price from a list, one entry further with everything that was bought; the last one stays. No game uses it.</summary>
public class ReferencePriceTable : ReferencePriceDependence
{
    public long[] amounts = [];

    public override double GetAmount(IPayer payer, long count = 1) =>
        amounts.Length == 0 ? 0 : amounts[Math.Clamp(Dependence(payer), 0, amounts.Length - 1)];
}
