using Varnok.Engine;

namespace Varnok;

/// <summary>A set of clothes.</summary>
public interface ICloakSet
{
    string SetsIcon { get; set; }

    Color SetsColor { get; set; }
}
