namespace Varnok;

/// <summary>The player's boosts.</summary>
public class DataTimeBonuses : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.TimeBonuses;

    public override Data? Create(JsonMap dictionary) => new DataTimeBonus(dictionary);

    public override Data? Create(IReference row) => row is ReferenceTimeBonus bonus ? new DataTimeBonus(NextId(), bonus) : null;
}
