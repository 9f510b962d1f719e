namespace Varnok;

/// <summary>A price in gems on a creature's button.</summary>
public class ItemPriceViewUnitGem : ItemPriceView;
