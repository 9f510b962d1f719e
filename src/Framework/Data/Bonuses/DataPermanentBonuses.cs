namespace Varnok;

/// <summary>The player's permanent bonuses.</summary>
public class DataPermanentBonuses() : DataCollection<DataPermanentBonus>(ReferenceType.PermatentBonuses);
