namespace Varnok;

/// <summary>The player's records of the offers that float by.</summary>
public class DataRandomBonuses() : DataCollection<DataRandomBonus>(ReferenceType.RandomBonuses);
