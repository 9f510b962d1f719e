namespace Varnok;

/// <summary>The player's records of the offers that float by.</summary>
public class DataRandomBonuses : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.RandomBonuses;

    public override Data? Create(JsonMap dictionary) => new DataRandomBonus(dictionary);

    public override Data? Create(IReference row) => row is ReferenceRandomBonus bonus ? new DataRandomBonus(NextId(), bonus) : null;
}
