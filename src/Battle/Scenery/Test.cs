using Varnok.Engine;

namespace Varnok;

/// <summary>An empty place for a trial.</summary>
public class Test : Component
{
}
