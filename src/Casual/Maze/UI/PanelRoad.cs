using System.Globalization;
using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>The kinds of mazes that come next, each with the level that begins it.</summary>
public class PanelRoad : UIBase
{
    /// <summary>One for each kind; those that are left over hide.</summary>
    public List<PanelRoadStop> stops = [];

    public void Refresh()
    {
        var openings = GetDatas<DataLevelsDirkon>(ReferenceType.Scenes)?.Openings.Take(stops.Count).ToList() ?? [];
        foreach (var (place, stop) in stops.Index()) stop.Show(openings.ElementAtOrDefault(place)?.Reference);
    }
}

/// <summary>One of them.</summary>
public class PanelRoadStop : UIBase
{
    public Image? icon;
    public Text? title;
    public Text? level;

    public void Show(ReferenceLevel? opening)
    {
        Object.SetActive(opening != null);
        if (opening == null) return;
        icon.Show(opening.Icon);
        title?.Value = opening.Name.Translate();
        level?.Value = $"{"main_level".Translate()} {(opening.order + 1).ToString(CultureInfo.InvariantCulture)}";
    }
}
