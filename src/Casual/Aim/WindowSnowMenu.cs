using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>The first page: the next level or one that is won, and the weapons to choose from.</summary>
public class WindowSnowMenu : Window
{
    public Button? go;
    public Button? settings;

    public Text? level;

    /// <summary>What is special about the level.</summary>
    public Text? levelName;

    /// <summary>To the level before, and the one after.</summary>
    public Button? earlier;
    public Button? later;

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
        weapons?.Show();
    }

    private void Choose(int chosen)
    {
        Campaign.Choose(chosen);
        ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager)?.Prepare();
        Fill();
    }
}
