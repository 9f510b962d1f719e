using Varnok.Engine;

namespace Varnok;

/// <summary>A set of clothes. No game uses it.</summary>
public interface ICloakSet
{
    string SetsIcon { get; set; }

    Color SetsColor { get; set; }
}
