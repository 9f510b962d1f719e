namespace Varnok;

/// <summary>The player's permanent bonuses.</summary>
public class DataPermanentBonuses : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.PermatentBonuses;

    public override Data? Create(JsonMap dictionary) => new DataPermanentBonus(dictionary);

    public override Data? Create(IReference row) => row is ReferencePermanentBonus bonus ? new DataPermanentBonus(NextId(), bonus) : null;
}
