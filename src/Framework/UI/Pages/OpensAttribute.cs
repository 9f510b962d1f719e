namespace Varnok;

/// <summary>Marks a switch that, when on, leads to a page. The check of content then asks for a window there.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OpensAttribute(Page page) : Attribute
{
    public Page Page { get; } = page;
}
