using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The player chooses the maps that battles may take place on.</summary>
public class WindowMode : Window
{
    public Transform? mapsRoot;

    private readonly List<IUIItem> _items = [];

    public override void Show(bool show, params object?[] parameters)
    {
        base.Show(show, parameters);
        if (show) Fill();
    }

    private void Fill()
    {
        if (mapsRoot == null) return;
        var maps = ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)?.GetMapsByType(MapType.Battle) ?? [];
        Log.Info($"'{Object.Name}' show: maps: '{maps.Count}'", this);
        foreach (var item in _items) item.DestroySelf();
        _items.Clear();
        foreach (var map in maps)
            if (UIItemType.ItemMap.Create(mapsRoot, map) is { } item) _items.Add(item);
    }
}
