using Varnok.Engine;

namespace Varnok;

/// <summary>Something at which one aims.</summary>
public interface IAimingTarget
{
    /// <summary>Called when there is nothing left to aim at.</summary>
    Action? OnDestroyEvent { get; set; }

    Transform Transform { get; }

    void Send();
}
