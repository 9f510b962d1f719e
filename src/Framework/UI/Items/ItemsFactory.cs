using Varnok.Engine;

namespace Varnok;

/// <summary>Makes the items of lists. The name of an item's kind is the file name of its template.</summary>
public class ItemsFactory : Component, IItemsFactory
{
    private static readonly PerWorld<ItemsFactory> Present = new();

    public string pathToItems = "UI/Items";

    /// <summary>The factory that was created last; none once it is destroyed.</summary>
    public static ItemsFactory? Instance => Present.Value;

    /// <summary>An item as the class that the caller expects; a template of another class is a fault.</summary>
    public T? Create<T>(UIItemType type, Transform parent, params object?[] parameters) where T : class, IUIItem =>
        (T?)Create(type, parent, parameters);

    public virtual IUIItem? Create(UIItemType type, Transform parent, params object?[] parameters) =>
        Create($"{pathToItems}/ItemType/{type}", parent, parameters);

    public virtual IUIItem? Create(string path, Transform parent, params object?[] parameters)
    {
        if (World.Templates.Find(path) is not { } template)
        {
            Log.Error($"{Object.Name}: Path '{path}' is not found", this);
            return null;
        }

        if (template.Create(parent.Object).GetComponent<IUIItem>() is not { } item)
        {
            Log.Error($"{Object.Name}: Type of 'IItems' in path '{path}' is not found", this);
            return null;
        }

        item.Initialize(parameters);
        return item;
    }

    protected override void OnCreate()
    {
        Present.Value = this;
        Object.SurviveScenes();
    }

    protected override void OnDestroy() => Present.Value = null;
}
