using Varnok.Engine;

namespace Varnok;

/// <summary>A button that stands over an object of the world.</summary>
public interface IButtonContext
{
    SceneObject Object { get; }
}
