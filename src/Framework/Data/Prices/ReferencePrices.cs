using Varnok.Engine;

namespace Varnok;

/// <summary>Prices of any kind that are paid together.</summary>
public class ReferencePrices() : ReferenceTable<ReferencePrice>(ReferenceType.Prices)
{
    /// <summary>Pays all rows or none: what several of them ask of one record must be there together.</summary>
    public bool Pay(IPayer payer)
    {
        if (!Check(payer)) return false;
        foreach (var row in items)
            if (!row.Pay(payer)) return false;
        return true;
    }

    public bool Check(IPayer payer)
    {
        foreach (var row in items)
            if (!row.Check(payer)) return false;
        foreach (var sameRecord in items.OfType<ReferencePriceResource>().GroupBy(row => (row.resourceType, row.resourceId)))
        {
            if (sameRecord.Count() == 1) continue;
            var together = new ReferencePriceResource(sameRecord.Key.resourceType, sameRecord.Key.resourceId, sameRecord.Sum(row => row.GetAmount(payer)))
            {
                round = sameRecord.Max(row => row.round),
            };
            if (!together.Check(payer)) return false;
        }

        return true;
    }

    /// <summary>A price or a reward of the kind that the map names.</summary>
    protected override IReference? NewRow(JsonMap dictionary)
    {
        var kind = dictionary.Extract<string>("priceType");
        switch (kind)
        {
            case "price.resource" or "price.resources": return new ReferencePriceResource();
            case "price.ads": return new ReferencePriceAds();
            case "reward.slot": return new ReferenceRewardSlot();
            case "reward.spawn": return new ReferenceRewardSpawn();
            case "reward.resource": return new ReferenceRewardResource();
            case "reward.universal": return new ReferenceRewardUniversal();
            default:
                Log.Error($"Try create price '{kind}'! Result: ");
                return null;
        }
    }
}
