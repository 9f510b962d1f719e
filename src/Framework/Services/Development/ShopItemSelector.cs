using Varnok.Engine;

namespace Varnok;

/// <summary>Marks a field that holds the id of something that a shop sells. No game uses it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ShopItemSelector() : ContentKeyAttribute("row");
