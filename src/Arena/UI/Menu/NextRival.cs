using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The player's place in the league, who has passed him since he was last here, and whom he passes next. A reward that he sees but has not taken counts.</summary>
public class NextRival : UIBase
{
    /// <summary>Shown once the player has any stars.</summary>
    public SceneObject? card;

    public Text? placeText;

    /// <summary>How much more it takes to pass the next rival.</summary>
    public Text? nextText;
    public SceneObject? next;

    [ContentKey("row")]
    public string dataTopId = "tops.town";

    [ContentKey("row")]
    public string dataOwedId = "longs.owed.experience";

    private DataTop? _top;
    private DataLong? _owed;

    public void Show()
    {
        if (_top?.Members.Me is not { } me) return;
        var score = me.Score + (_owed?.Value ?? 0);
        card?.SetActive(score > 0);
        var ahead = _top.Members.Items.OfType<DataMember>().Where(member => !member.IsMe && member.Score > score).ToList();
        // Who has as much as he is ranked by who came first, until one of them earns more.
        var before = _top.Place + 1;
        var place = score > me.Score ? ahead.Count + 1 : before;
        var rival = ahead.MinBy(static member => member.Score);
        next?.SetActive(rival != null);
        nextText?.Value = rival == null ? "" : "league_next".Translate().Format(Math.Floor(rival.Score - score) + 1, rival.Nick);
        placeText?.Value = place < before ? "league_climb".Translate().Format(before, place)
            : (GameManager as GameManagerHaslow)?.Overtaken > 0 && rival != null ? "league_passed".Translate().Format(rival.Nick)
            : "league_place".Translate().Format(place);
    }

    protected override void OnEnable() => Show();

    protected override void OnStart()
    {
        _top = GetData<DataTop>(ReferenceType.Tops, dataTopId);
        _owed = GetData<DataLong>(ReferenceType.Longs, dataOwedId);
        Follow(_top, Show);
        Follow(_owed, Show);
        Show();
    }
}
