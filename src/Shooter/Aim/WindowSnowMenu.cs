using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>The first page: the next level or one that is won, and the weapons to choose from.</summary>
public class WindowSnowMenu : Window
{
    public Button? go;
    public Button? settings;

    /// <summary>Opens the daily gifts, for who has won some levels.</summary>
    public SceneObject? gift;

    /// <summary>Opens the wardrobe, for who has won a hat.</summary>
    public SceneObject? hats;

    public Text? level;

    /// <summary>What is special about the level.</summary>
    public Text? levelName;

    /// <summary>To the level before, and the one after.</summary>
    public Button? earlier;
    public Button? later;

    /// <summary>Those of the level, and of all levels.</summary>
    public List<Image> levelStars = [];
    public Text? stars;

    /// <summary>In their place for a storm: its hat, and how many have fallen of those that the hat asks for, or the record.</summary>
    public SceneObject? storm;
    public Image? stormIcon;
    public Text? stormBest;
    public Sprite? star;
    public Sprite? noStar;

    public WeaponShelf? weapons;

    public override void Init()
    {
        base.Init();
        go.OnPress(static () => Pages.Open(Page.GameMode));
        settings.OnPress(static () => Pages.Open(Page.Settings, Page.Base));
        earlier.OnPress(() => Choose(Campaign.Level - 1));
        later.OnPress(() => Choose(Campaign.Level + 1));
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
        level?.Value = Campaign.LevelText;
        levelName?.Value = (Campaign.CurrentLevel?.name).Translate();
        earlier?.Object.SetActive(Campaign.Level > 0);
        later?.Object.SetActive(Campaign.Level < Campaign.Furthest);
        var record = Campaign.Record;
        bool[] won = [record?.IsWon == true, record?.IsUnhurt == true, record?.IsHeads == true];
        for (var i = 0; i < levelStars.Count; i++)
        {
            levelStars[i].Sprite = won[i] ? star : noStar;
            levelStars[i].Object.SetActive(Campaign.Storm == null);
        }

        storm?.SetActive(Campaign.Storm != null);
        if (Campaign.Storm is { } chosen)
        {
            stormIcon.Show(Hats.Of(chosen)?.Icon);
            stormBest?.Value = record is { IsWon: true } ? "aim_storm_best".Translate().Format(record.Best) : $"{record?.Falls}/{chosen.goal}";
        }

        stars?.Value = Campaign.Stars > 0 ? "aim_stars".Translate().Format(Campaign.Stars, Campaign.AllStars) : "";
        gift?.SetActive(ExtensionsBase.Instance<DailyBonusKelbrin>(StaticType.DailyBonus)?.IsExperienced == true);
        hats?.SetActive(Hats.All.Exists(static hat => hat.skin.Length > 0 && Hats.Owns(hat)));
        weapons?.Show();
    }

    private void Choose(int chosen)
    {
        Campaign.Choose(chosen);
        ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager)?.Prepare();
        Fill();
    }
}
