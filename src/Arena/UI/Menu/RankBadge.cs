/*
 * Mirrors the login and the experience resource: OnStart fetches both, follows them and draws
 * once, and Show redraws everything from their current values.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Who the player is: name, rank, and the way to the next one.</summary>
public class RankBadge : UIBase
{
    public Image? rankIcon;
    public Text? nick;
    public Slider? progress;
    public Text? progressText;

    /// <summary>What the next rank brings; nothing after the last one.</summary>
    public SceneObject? prize;

    private DataResource? _experience;
    private DataString? _login;

    public void Show()
    {
        nick?.Value = PlayerName.Friendly(_login?.Value ?? "");
        if (_experience == null || RankSystem?.GetRank(_experience.Value) is not { } rank) return;
        rankIcon.Show(rank.Icon);
        // Without a further rank its own cost stands in, which makes hasNext false and the bar
        // full.
        var next = RankSystem.GetRank((int)rank.Level)?.Cost ?? rank.Cost;
        var hasNext = next > rank.Cost;
        prize?.SetActive(hasNext);
        // Share of the span between the two costs: with 100 and 300, an experience of 150 gives 50
        // / 200 = 0.25. As hasNext is true here, the divisor is above zero.
        progress?.Value = hasNext ? (float)((_experience.Value - rank.Cost) / (next - rank.Cost)) : 1;
        progressText?.Value = _experience.Value.ToFormatNumberSimple() + (hasNext ? $"/{next.ToFormatNumberSimple()}" : "");
    }

    protected override void OnStart()
    {
        _experience = GetData<DataResource>(ReferenceType.Resources, "resources.experience");
        _login = GetData<DataString>(ReferenceType.Strings, "strings.login");
        Follow(_experience, Show);
        Follow(_login, Show);
        Show();
    }
}
