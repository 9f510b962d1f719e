using Varnok.Engine;

namespace Varnok;

/// <summary>Marks a field that holds the number of a visual effect.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EffectSelector() : ContentKeyAttribute("effect");
