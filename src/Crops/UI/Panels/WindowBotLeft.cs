/*
 * Runs the buttons that switch between the garden and the plant page, set the number of seeds and
 * open the market. The mode button only opens a page. The SetPage message then reaches Reaction,
 * and SetMode plays the animations and tells the rest of the UI, so the mode follows the page
 * however it was changed. Tutorial progress decides when the market and mode buttons appear.
 */
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The gardener and his buttons: sowing, how many seeds at once, and the market.</summary>
public class WindowBotLeft : WindowLorrish
{
    private const float ButtonDelay = 1.8f;

    public Button? btnMarket;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnMarketView;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? gardener;

    public Button? modeButton;
    public Image? modeBgr;

    /// <summary>The market asks for more plots.</summary>
    public Image? marketQuestion;

    public Button? pcmModeButton;

    [Plays(UIAnimationEvent.Open)]
    public UTView? modeButtonView;

    public Text? pcmModeButtonText;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? pcmModeButtonView;

    /// <summary>
    /// Starts as Income, so a first SetPage to a page other than Plant changes nothing and plays no
    /// animation.
    /// </summary>
    private GardenMode _mode = GardenMode.Income;

    public override void Init()
    {
        base.Init();
        ShowQuestion();
        UpdateTexts();
        // Steps passed earlier send no new message, so the buttons are set here as well. Above 10
        // and above 1 match the completed steps 10 and 1 in Reaction.
        btnMarket!.Object.SetActive(Lorrish.Tutorial.Step > 10);
        modeButton!.Object.SetActive(Lorrish.Tutorial.Step > 1);
        btnMarket.OnPress(() => Pages.Open(Page.Market, true));
        modeButton.Click += OnChangeMode;
        pcmModeButton!.Click += OnChangePCMMode;
        Repeat(1, 1, CheckButtonAnimation);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.SetPage:
                // Any page but Plant counts as Income.
                SetMode(parameters.Get<Page>() == Page.Plant ? GardenMode.AddPlants : GardenMode.Income);
                break;
            case Message.TutorialStepComplete when parameters.Get<long>() == 10:
                DelayedAction(ButtonDelay, () => btnMarket!.Object.SetActive(true));
                break;
            case Message.TutorialStepComplete when parameters.Get<long>() == 1:
                DelayedAction(ButtonDelay, () => modeButton!.Object.SetActive(true));
                break;
            case Message.SlotOpened:
                ShowQuestion();
                break;
        }
    }

    /// <summary>Writes the button again in a new language.</summary>
    public void UpdateTexts() => pcmModeButtonText!.Value = Lorrish.SeedsAtOnce switch
    {
        PlantCountMode.PCM_1 => "1x",
        PlantCountMode.PCM_10 => "10x",
        _ => "stuff_max".Translate(),
    };

    /// <summary>On the plant page the key does what the button does.</summary>
    protected override void OnFrame()
    {
        // The mode is tested first, so outside the plant page Escape is not taken and stays for
        // others.
        if (_mode == GardenMode.AddPlants && World.Input.TakeKey(Key.Escape)) OnChangeMode();
    }

    /// <summary>However the page has changed, the garden hears of it.</summary>
    private void SetMode(GardenMode mode)
    {
        // Without this the animations would start again, and the message be sent again, at each
        // page change within the same mode.
        if (mode == _mode) return;
        _mode = mode;
        var planting = mode == GardenMode.AddPlants;
        btnMarketView!.PlayAnimation(planting ? UIAnimationEvent.Disable : UIAnimationEvent.Enable);
        gardener!.PlayAnimation(planting ? UIAnimationEvent.Enable : UIAnimationEvent.Disable);
        pcmModeButtonView!.PlayAnimation(planting ? UIAnimationEvent.Enable : UIAnimationEvent.Disable);
        modeBgr.Show("UI/Icons/Elements/button_square_" + (planting ? "green" : "yellow"));
        ExtensionsBase.Reaction(StaticType.UI, Message.GardenModeChanged, mode);
    }

    /// <summary>
    /// _mode is not touched here. It changes when SetPage comes back from the opened page.
    /// </summary>
    private static void OnChangeMode() => Pages.Open(UI!.CurrentPage == Page.Plant ? Page.Base : Page.Plant);

    private void OnChangePCMMode()
    {
        // Steps to the next enum value and from PCM_Max back to PCM_1. This needs the values to
        // follow one another without gaps, with PCM_Max last.
        Lorrish.SeedsAtOnce = Lorrish.SeedsAtOnce == PlantCountMode.PCM_Max ? PlantCountMode.PCM_1 : Lorrish.SeedsAtOnce + 1;
        ExtensionsBase.Reaction(StaticType.UI, Message.GardenPCMModeChanged, Lorrish.SeedsAtOnce);
        UpdateTexts();
    }

    private void ShowQuestion() => marketQuestion!.Object.SetActive(Lorrish.OpenedSlots < Lorrish.Row.marketOpensAt);

    /// <summary>The button beckons while more seeds can be paid.</summary>
    private void CheckButtonAnimation()
    {
        var canAdd = _mode == GardenMode.Income && Lorrish.CanAddCrops(Profile!);
        // Checked once a second, so a playing animation must not be started again. Before tutorial
        // step 7 it is not started at all, though it can still be stopped.
        if (!canAdd) modeButtonView!.StopCyclicAnimations();
        else if (Lorrish.Tutorial.Step >= 7 && modeButtonView!.GetSet(UIAnimationEvent.Open)?.isPlaying != true) modeButtonView.PlayAnimation(UIAnimationEvent.Open);
    }
}
