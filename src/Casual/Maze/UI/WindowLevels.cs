using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>All levels, to play any of them, and the days' pictures. It opens at the one that comes next, or at a given one.</summary>
public class WindowLevels : WindowCollection
{
    public ScrollView? list;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateAll();
        var shown = parameters.OfType<DataLevel>().FirstOrDefault() ?? GetDatas<DataLevels>(ReferenceType.Scenes)?.CurrentLevel;
        if (shown?.Reference is { } level && Items.Count > 1) list?.VerticalPosition = Math.Max(0, 1 - ((float)level.order / (Items.Count - 1)));
    }
}
