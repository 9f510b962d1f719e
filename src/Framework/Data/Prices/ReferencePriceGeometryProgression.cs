namespace Varnok;

/// <summary>A price that is multiplied by <see cref="q"/> with everything that was bought.</summary>
public class ReferencePriceGeometryProgression : ReferencePriceDependence
{
    public double q;

    public override string PriceType => "price.resource.geometryProgression";

    /// <summary>The cost of the next <paramref name="count"/> together.</summary>
    public override double GetAmount(IPayer payer, long count = 1)
    {
        var next = base.GetAmount(payer, count) * Math.Pow(q, Dependence(payer));
        double sum = 0;
        for (long i = 0; i < count; i++, next *= q) sum += next;
        return ExtensionMethods.Round(sum, round);
    }

    public override bool Check(IPayer payer, long count = 1) => FindOrReport(payer)?.CheckPay(this, payer, count) ?? false;

    public override long GetMaximumCount(IPayer payer) => FindOrReport(payer)?.GetMaximumCount(this, payer) ?? 0;
}
