using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>The kinds of mazes that come next, each with the level that begins it. Where there are no more, levels with stars left to win.</summary>
public class PanelRoad : UIBase
{
    /// <summary>Those that are left over hide.</summary>
    public List<PanelRoadStop> stops = [];

    public void Refresh()
    {
        if (GetDatas<DataLevelsDirkon>(ReferenceType.Scenes) is not { } levels) return;
        var ahead = levels.Openings.Concat(levels.Unfinished).Take(stops.Count).ToList();
        foreach (var (place, stop) in stops.Index()) stop.Show(ahead.ElementAtOrDefault(place));
    }
}

/// <summary>One of them. A tap begins it.</summary>
public class PanelRoadStop : UIBase
{
    public Button? button;
    public Image? icon;
    public Text? title;
    public Text? level;

    private DataLevelDirkon? _goal;

    public override void Init()
    {
        base.Init();
        button.OnPress(() => World.Find<GameControllerDirkon>()?.Open(_goal, Page.GameMode));
    }

    public void Show(DataLevelDirkon? goal)
    {
        _goal = goal;
        Object.SetActive(goal != null);
        if (goal?.Reference is not { } row) return;
        icon.Show(goal is { Completed: true } ? goal.Picture : row.Icon);
        title?.Value = goal is { Completed: true } ? goal.Title : row.Name.Translate();
        level?.Value = goal is { Completed: true } ? "maze_stars".Translate().Format(goal.Stars, DataLevelDirkon.AllStars) : goal.Title;
    }
}
