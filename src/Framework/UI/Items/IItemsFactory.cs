using Varnok.Engine;

namespace Varnok;

/// <summary>Makes list items from their templates.</summary>
public interface IItemsFactory
{
    IUIItem? Create(UIItemType type, Transform parent, params object?[] parameters);

    IUIItem? Create(string path, Transform parent, params object?[] parameters);
}
