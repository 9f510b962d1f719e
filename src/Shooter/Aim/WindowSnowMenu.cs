using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>The first page: the next level, and the weapons to choose from.</summary>
public class WindowSnowMenu : Window
{
    public Button? go;
    public Button? settings;
    public Text? level;

    /// <summary>Those of this run, and of the best one.</summary>
    public Text? stars;

    /// <summary>A place for each weapon, in their order.</summary>
    public List<WeaponCard> cards = [];

    public override void Init()
    {
        base.Init();
        go.OnPress(static () => Pages.Open(Page.GameMode));
        settings.OnPress(static () => Pages.Open(Page.Settings, Page.Base));
        foreach (var card in cards) card.Chosen += ShowCards;
        Fill();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Fill();
    }

    /// <summary>Writes everything anew, also after a change of the language.</summary>
    public void Fill()
    {
        level?.Value = "aim_level".Translate().Format(Campaign.Level + 1, Campaign.LevelCount);
        var all = Campaign.LevelCount * Campaign.StarsOfALevel;
        List<string> lines = [];
        if (Campaign.Stars > 0) lines.Add("aim_end_stars".Translate().Format(Campaign.Stars, all));
        if (Campaign.Rounds > 0) lines.Add("aim_best".Translate().Format(Campaign.BestStars, all));
        stars?.Value = string.Join('\n', lines);
        ShowCards();
    }

    private void ShowCards()
    {
        foreach (var card in cards) card.Show();
    }
}
