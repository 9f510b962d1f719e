using Varnok.Engine;

namespace Varnok;

/// <summary>A price that knows a second record by which its kinds grow; the plain one does not grow.</summary>
public class ReferencePriceDependence : ReferencePriceResource
{
    public ReferenceType dependenceReferenceType = ReferenceType.Units;

    [ContentKey("row")]
    public string dependenceReferenceId = "units.ship001";

    protected long Dependence(IPayer payer) => payer.GetDependence(dependenceReferenceType, dependenceReferenceId);
}
