namespace Varnok.Engine;

/// <summary>What a text field accepts.</summary>
public enum InputKind
{
    Any,
    Integer,
    Decimal,

    /// <summary>Anything, shown as dots.</summary>
    Password,
}
