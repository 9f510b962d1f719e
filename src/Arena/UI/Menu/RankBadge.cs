using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Who the player is: name, rank, and the way to the next one.</summary>
public class RankBadge : UIBase
{
    public Image? rankIcon;
    public Text? nick;
    public Slider? progress;
    public Text? progressText;

    private DataResource? experience;
    private DataString? login;

    protected override void OnStart()
    {
        experience = GetData<DataResource>(ReferenceType.Resources, "resources.experience");
        login = GetData<DataString>(ReferenceType.Strings, "strings.login");
        experience?.OnChangedItem += Show;
        login?.OnChangedItem += Show;
        Show();
    }

    protected override void OnDestroy()
    {
        experience?.OnChangedItem -= Show;
        login?.OnChangedItem -= Show;
    }

    private void Show()
    {
        nick?.Value = PlayerName.Friendly(login?.Value ?? "");
        if (experience == null || RankSystem?.GetRank(experience.Value) is not { } rank) return;
        rankIcon.Show(rank.Icon);
        var next = RankSystem.GetRank((int)rank.Level)?.Cost ?? rank.Cost;
        progress?.Value = next > rank.Cost ? (float)((experience.Value - rank.Cost) / (next - rank.Cost)) : 1;
        progressText?.Value = string.Create(CultureInfo.InvariantCulture, $"{experience.Value}/{next}");
    }
}
