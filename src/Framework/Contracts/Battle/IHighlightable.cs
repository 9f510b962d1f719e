using Varnok.Engine;

namespace Varnok;

/// <summary>Somebody over whom a name can stand.</summary>
public interface IHighlightable
{
    string Label { get; }

    /// <summary>Over which point.</summary>
    Transform Pivot { get; }

    int Team { get; }
}
