namespace Varnok.DROMLET;

/// <summary>What coins are saved for: the next car, and once all are there, the next paint.</summary>
internal readonly record struct Goal(double Price, bool IsPaint)
{
    public static Goal? Find(IPayer payer)
    {
        if (ExtensionsBase.GetDatas<DataUnitsDromlet>(ReferenceType.Units) is not { } cars) return null;
        if (cars.ReadyToBuy) return ExtensionsBase.GetRefs<ReferenceUnitsDromlet>(ReferenceType.Units) is { } table ? new Goal(table.price.GetAmount(payer), false) : null;
        // The car that is driven comes first.
        var price = GetPrices(cars.Current).Order().Concat(cars.All.SelectMany(GetPrices).Order()).FirstOrDefault();
        return price > 0 ? new Goal(price, true) : null;
    }

    private static IEnumerable<double> GetPrices(DataUnitDromlet? car) =>
        car is { Bought: true, Colors: { } colors } ? colors.All.Select(static color => color.Price?.amount ?? 0).Where(static price => price > 0) : [];
}
