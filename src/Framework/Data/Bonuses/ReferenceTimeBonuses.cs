namespace Varnok;

/// <summary>The boosts that run out.</summary>
public class ReferenceTimeBonuses() : ReferenceTable<ReferenceTimeBonus>(ReferenceType.TimeBonuses)
{
    /// <summary>Takes no rows: those made from maps would have neither prices nor values.</summary>
    public override void Save(List<IReference> list) { }
}
