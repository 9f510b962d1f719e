namespace Varnok;

/// <summary>The merge game's price view. No game uses it.</summary>
public class ItemPriceViewSarvanes : ItemPriceView;
