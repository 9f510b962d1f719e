namespace Varnok;

/// <summary>The offers that float by.</summary>
public class ReferenceRandomBonuses() : ReferenceTable<ReferenceRandomBonus>(ReferenceType.RandomBonuses)
{
    /// <summary>The wait for the next offer lies between the bounds, in seconds.</summary>
    public Clamper period = new(0, 90, 120);

    /// <summary>Takes no rows: those made from maps would have neither prices nor values.</summary>
    public override void Save(List<IReference> list) { }
}
