using Varnok.Engine;

namespace Varnok;

/// <summary>The sphere with which a unit touches what it meets.</summary>
public interface ITouchSphere
{
    Collider? Collider { get; }
}
