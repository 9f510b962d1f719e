using Varnok.Engine;

namespace Varnok.VENNIC;

/// <summary>The islands ahead as small cakes: on each stands the friend whom its boss keeps, as a shadow until he is free.</summary>
public class PanelFriends : UIBase
{
    private static readonly Color Shadow = new(0.2f, 0.26f, 0.46f, 0.88f);

    public List<Image> pictures = [];

    /// <summary>Show who is free.</summary>
    public List<SceneObject> marks = [];

    /// <summary>Who is next, and how far away.</summary>
    public Text? caption;

    private int _next;

    public void Refresh()
    {
        var friends = GetDatas<DataStagesVennic>(ReferenceType.Stages)?.Friends.ToList() ?? [];
        _next = friends.FindIndex(static friend => !friend.IsFree);
        for (var i = 0; i < Math.Min(pictures.Count, friends.Count); i++)
        {
            pictures[i].Show(friends[i].Ally.Icon);
            pictures[i].Color = friends[i].IsFree || i == _next ? Color.White : Shadow;
            marks[i].SetActive(friends[i].IsFree);
        }

        caption?.Value = _next < 0 ? "all_saved".Translate() : "menu_way".Translate().Format(friends[_next].Ally.Name.Translate(), friends[_next].Stage.stepsToBoss);
    }

    /// <summary>The next one waves for help.</summary>
    protected override void OnFrame()
    {
        if (_next >= 0 && _next < pictures.Count) pictures[_next].Rect.LocalEuler = new System.Numerics.Vector3(0, 0, 7 * MathF.Sin((float)World.Time.Now * 5));
    }
}
