namespace Varnok;

/// <summary>The merge game's price view.</summary>
public class ItemPriceViewSarvanes : ItemPriceView;
