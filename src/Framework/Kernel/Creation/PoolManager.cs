/*
 * Keeps hidden components in one list for each type name. PutIntoPool adds at the end and Get
 * takes from the front, which gives the order of waiting; with a template, Get makes a new
 * component when none is free.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Reuses objects, the one that has waited longest first.</summary>
public class PoolManager : StaticBehaviour, IPool
{
    private readonly Dictionary<string, List<Component>> _poolDictionary = [];

    public override StaticType StaticType => StaticType.Pool;

    /// <summary>The free components of a type.</summary>
    public List<Component> GetList(string type)
    {
        // An unknown type gets an empty list that is stored at once, so PutIntoPool can add
        // straight to the result.
        if (!_poolDictionary.TryGetValue(type, out var list)) _poolDictionary[type] = list = [];
        return list;
    }

    /// <summary>A free component, or null when none waits.</summary>
    public T? Get<T>(string type) where T : Component
    {
        var list = GetList(type);
        // Components destroyed while they waited are dropped first, so the count and the first
        // place hold only living ones.
        list.RemoveAll(static item => !item.Exists());
        if (list.Count == 0) return null;
        Log.Info($"{type}=>{list.Count}", this);
        var item = list[0];
        list.RemoveAt(0);
        item.Object.SetActive(true);
        return item as T;
    }

    public T? Get<T>(string type, string templatePath) where T : Component =>
        Get<T>(type) ?? ResourcesLoader?.Load<Template>(templatePath)?.Create<T>();

    public T? Get<T>(string type, Template template) where T : Component => Get<T>(type) ?? template.Create<T>();

    public void PutIntoPool<T>(string type, T item) where T : Component
    {
        item.Object.SetParent(null);
        item.Object.SetActive(false);
        GetList(type).Add(item);
    }
}
