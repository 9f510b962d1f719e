namespace Varnok;

/// <summary>A price in gems on a creature's button. No game uses it.</summary>
public class ItemPriceViewUnitGem : ItemPriceView;
