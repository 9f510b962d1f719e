using Varnok.Engine;

namespace Varnok;

/// <summary>Marks a field that holds the key of a text. No game uses it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LocalSelector() : ContentKeyAttribute("text");
