using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The settings, with the way to the garden's numbers and to the question for a rating.</summary>
public class WindowSettingsLorrish : Varnok.UI.WindowSettings
{
    public Button? btnLanguage;
    public Button? btnStat;

    /// <summary>Gone once the player has rated the game.</summary>
    public RectTransform? rate;

    public WindowSettingsLorrish() => dataTutorialId = "";

    public override void Init()
    {
        base.Init();
        btnStat.OnPress(static () => Open(Page.Stat));
        btnLanguage.OnPress(static () => Open(Page.Language));
    }

    public override void AfterShow(object?[] parameters)
    {
        rate!.Object.SetActive(GetData<DataBool>(ReferenceType.Bools, "bools.rateUs")?.Value != true);
        base.AfterShow(parameters);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.Rate) rate!.Object.SetActive(false);
    }

    /// <summary>Both lead back here.</summary>
    private static void Open(Page page) => Pages.Open(page, Page.Settings);
}
