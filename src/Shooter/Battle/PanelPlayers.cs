/*
 * Keeps a mark for each player under his team's place and dims it while he is out. OnFrame looks
 * through the teams of the game rules every 0.2 seconds, and Show creates a mark at first sight
 * and colours it each time.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A mark for each player beside his team's score; it is pale while he is out.</summary>
public class PanelPlayers : UIBase
{
    private const float Pale = 0.25f;
    private const float Pause = 0.2f;

    /// <summary>A place for each team.</summary>
    public Transform[] teams = [];

    public Color[] colors = [];
    public Template? mark;

    private readonly Dictionary<INetPlayer, Image?> _marks = [];
    private float _wait;

    protected override void OnFrame()
    {
        // The wait starts at 0, so the first frame already draws.
        if ((_wait -= World.Time.Delta) > 0) return;
        _wait = Pause;
        foreach (var (id, team) in ExtensionsBase.Instance<GameRules>(StaticType.GameRules)?.Teams ?? [])
        {
            // A team needs both a place and a colour, or it is passed over.
            if (id < 0 || id >= teams.Length || id >= colors.Length) continue;
            foreach (var player in team.Players) Show(player, id);
        }
    }

    private void Show(INetPlayer player, int team)
    {
        // The mark stays where it was first created, even if the player's team changes later; only
        // its colour follows.
        if (!_marks.TryGetValue(player, out var image)) _marks[player] = image = mark?.Create(teams[team].Object).GetComponent<Image>();
        // Out means that his object is gone or his hit points are at their minimum. Without a
        // component as Sync he counts as in.
        var isOut = player.Sync is Component { Object: var unit } && (!unit.Exists() || unit.GetComponent<IHitPointsSystem>() is { HitPoints.Minimum: true });
        image?.Color = colors[team].WithAlpha(isOut ? Pale : 1);
    }
}
