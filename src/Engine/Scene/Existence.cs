using System.Diagnostics.CodeAnalysis;

namespace Varnok.Engine;

/// <summary>Tests for objects and components that may have been destroyed meanwhile.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? item) => item is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? item) => item is { IsDestroyed: false };
}
