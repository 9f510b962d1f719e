using Varnok.Engine;

namespace Varnok;

/// <summary>Marks a field that holds the number of a map. No game uses it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MapSelector() : ContentKeyAttribute("map");
