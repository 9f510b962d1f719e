using Varnok.Engine;

namespace Varnok;

/// <summary>Keeps components that are not needed at present, by the name of their type.</summary>
public interface IPool
{
    /// <summary>A free component, or a new one from the template at the path.</summary>
    T? Get<T>(string type, string templatePath) where T : Component;

    /// <summary>A free component, or a new one from the template.</summary>
    T? Get<T>(string type, Template template) where T : Component;

    /// <summary>Hides a component's object and keeps it for the next <c>Get</c>.</summary>
    void PutIntoPool<T>(string type, T item) where T : Component;
}
