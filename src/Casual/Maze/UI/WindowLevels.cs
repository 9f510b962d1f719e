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
        if (GetDatas<DataLevels>(ReferenceType.Scenes)?.CurrentLevel?.Reference is { } next && Items.Count > 1)
            list?.VerticalPosition = 1 - ((float)next.order / (Items.Count - 1));
    }
}
