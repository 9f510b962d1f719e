namespace Varnok;

/// <summary>The player's boosts.</summary>
public class DataTimeBonuses() : DataCollection<DataTimeBonus>(ReferenceType.TimeBonuses);
