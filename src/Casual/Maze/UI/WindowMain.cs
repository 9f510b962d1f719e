using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>The first screen: the next level and the ways to everything else.</summary>
public class WindowMain : Window
{
    public Text? textLevel;
    public Button? btnPlay;

    /// <summary>Leads to all levels.</summary>
    public Button? btnCC;

    /// <summary>Leads to the settings.</summary>
    public Button? btnScores;

    public Button? btnSelect;
    public Button? btnNoAdds;
    public string dataPurchaseAdsId = "brisvane.talmoray.removeads";
    public ReferenceGetter? dataCheat;

    /// <summary>Shows the ball that the player rolls.</summary>
    public Image? ball;

    /// <summary>Skips a level, for developers.</summary>
    public Button? buttonCheat;

    public override void Init()
    {
        base.Init();
        btnPlay.OnPress(Play);
        btnCC.OnPress(static () => Pages.Open(Page.Levels));
        btnScores.OnPress(static () => Pages.Open(Page.Settings));
        btnSelect.OnPress(static () => Pages.Open(Page.Inventory));
        btnNoAdds.OnPress(static () => Pages.Open(Page.NoAds, Page.Base));
        buttonCheat.OnPress(() => World.Find<FieldDirkon>()?.EndGame());
        buttonCheat?.Object.SetActive(dataCheat?.GetData<DataBool>() is { Value: true });
        Refresh();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Refresh();
    }

    /// <summary>Also called when the language changes.</summary>
    public void Refresh()
    {
        ball.Show(GetDatas<DataUnitsDirkon>(ReferenceType.Units)?.Current?.Reference?.Icon);
        btnNoAdds?.Object.SetActive(GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseAdsId) is { Count: 0 });
        if (GetDatas<DataLevels>(ReferenceType.Scenes) is { } levels) textLevel?.Value = $"{"main_level".Translate()} {levels.CurrentLevelName}";
    }

    private static void Play() => Pages.Open(Page.GameMode);
}
