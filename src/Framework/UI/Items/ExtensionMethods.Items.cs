using Varnok.Engine;

namespace Varnok;

/// <summary>Short ways to the item factory.</summary>
public static partial class ExtensionMethods
{
    /// <summary>Makes an item of a kind below a parent and fills it from the parameters.</summary>
    public static IUIItem? Create(this UIItemType type, Transform parent, params object?[] parameters) =>
        ItemsFactory.Instance?.Create(type, parent, parameters);

    /// <summary>The same as the class that the caller expects.</summary>
    public static T? Create<T>(this UIItemType type, Transform parent, params object?[] parameters) where T : class, IUIItem =>
        ItemsFactory.Instance?.Create<T>(type, parent, parameters);
}
