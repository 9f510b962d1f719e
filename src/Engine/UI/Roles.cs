namespace Varnok.Engine;

/// <summary>What a component is to the interface. Found once for each, because asking for interfaces takes its time.</summary>
[Flags]
internal enum Roles
{
    None = 0,
    Known = 1,
    Canvas = 2,
    Graphic = 4,

    /// <summary>Draws something beside the object's picture.</summary>
    Extra = 8,
    Scope = 16,
    Layout = 32,
    Handler = 64,
    Selectable = 128,

    /// <summary>Takes the pointer anywhere in its rectangle.</summary>
    Widget = 256,
}
