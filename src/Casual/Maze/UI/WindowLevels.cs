using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>All levels, to play any of them. It opens at the one that comes next.</summary>
public class WindowLevels : WindowCollection
{
    public ScrollView? list;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateAll();
        var next = GetDatas<DataLevels>(ReferenceType.Scenes)?.CurrentLevel?.Reference;
        if (next != null && itemsParent?.Object.Children.ElementAtOrDefault((int)next.order)?.Rect is { } tile) list?.Center(tile);
    }
}
