/*
 * Finds one resource by type and id in the payer's data and raises it by the reward's amount.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Adds to a resource.</summary>
public class ReferenceRewardResource : ReferencePrice
{
    public override string PriceType => "reward.resource";

    public override void Do(IPayer payer, Action<bool>? callback = null, long count = 1)
    {
        // An empty id ends quietly, while a missing collection or unknown id is logged as an
        // error.
        if (resourceId.Length == 0) return;
        if (payer.GetDatas<DataResources>(resourceType) is not { } resources) Log.Error($"Data Resources is NULL: {resourceType}");
        else if (resources.Dictionary.GetValueOrDefault(resourceId) is not DataResource resource) Log.Error($"Data Resources is NULL: {resourceType}=>{resourceId}");
        else resource.Increment(GetAmount(payer));
    }
}
