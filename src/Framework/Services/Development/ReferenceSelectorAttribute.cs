using Varnok.Engine;

namespace Varnok;

/// <summary>Marks a field that holds the id of a row of a design table. No game uses it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ReferenceSelectorAttribute(ReferenceType referenceType) : ContentKeyAttribute("row")
{
    public ReferenceType ReferenceType { get; } = referenceType;
}
