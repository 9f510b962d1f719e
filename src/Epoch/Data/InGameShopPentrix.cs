namespace Varnok;

/// <summary>Sells creatures into the board of their own epoch.</summary>
public class InGameShopPentrix : InGameShopSarvanes
{
    public override DataSlot? GetSlot(string unitId) =>
        GetData<DataUnitPentrix>(ReferenceType.Units, unitId)?.DataEpoch?.DataSlots.GetFree();
}
