using Varnok.Engine;

namespace Varnok;

/// <summary>The camera that shows the world.</summary>
public interface IMainCamera
{
    Camera Camera { get; }
}
