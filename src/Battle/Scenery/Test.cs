using Varnok.Engine;

namespace Varnok;

/// <summary>An empty place for a trial. No game uses it.</summary>
public class Test : Component
{
}
