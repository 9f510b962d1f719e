using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>
/// Tells a new player one thing at a time. A step's hint comes when its page is open, and the step ends when the garden
/// shows that it was done, whoever did it and in whatever way.
/// </summary>
public class WindowTutorial : WindowLorrish
{
    private const float HintDelay = 1.4f;

    private const long SowStep = 3;

    /// <summary>Later hints would only lie over the shop.</summary>
    private const long LastShopStep = 9;

    /// <summary>A goal that takes hours shrinks to its figure after a while.</summary>
    private const double LongStep = 13;

    /// <summary>From here on the hints are about the first harvest.</summary>
    private const double HarvestStep = 16;

    /// <summary>The last one comes in the second season, once a box can be had.</summary>
    private const double BoxStep = 18;

    private const float ShrinkDelay = 10;

    /// <summary>Whoever takes nothing to the cart for so long is told again how it goes.</summary>
    private const double HarvestPatience = 5;

    public Image? image;
    public Text? text;

    /// <summary>Shows only the figure, when the hint has shrunk.</summary>
    public Text? textSize;

    public RectTransform? hint;
    public RectTransform? small;

    private bool _firstMarket;
    private bool _active;
    private bool _launched;
    private bool _firstTask = true;

    /// <summary>When the last plant went to the cart, or the cart came.</summary>
    private double _lastLoaded;

    /// <summary>The hint is about the harvest, whatever the present step is.</summary>
    private bool _reminds;

    /// <summary>Counts the hints that were scheduled, so that one that was called off stays away.</summary>
    private int _scheduled;

    private DataTutorial Tutorial => Lorrish.Tutorial;

    private DataSlotLorrish FirstPlot => Lorrish.Slots.Plots.First();

    public override void Init()
    {
        base.Init();
        Hide();
        Repeat(2, 0.2f, Check);
        Repeat(2, 0.2f, CheckActive);
        Repeat(2, 0.2f, CheckHarvest);
        FirstPlot.OnSeedsAdded += OnSeedsAdded;
        if (Tutorial.Step > LastShopStep) pages.Remove(Page.Shop);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.SetPage:
                _lastLoaded = World.Time.Now;
                EndReminder();
                SetPage(parameters.Get<Page>());
                break;
            case Message.SlotHarvested:
                _lastLoaded = World.Time.Now;
                break;
            case Message.TutorialStepComplete when parameters.Get<long>() >= LastShopStep:
                pages.Remove(Page.Shop);
                break;
            case Message.AllSlotsHarvested:
                EndReminder();
                if (Tutorial.Step == HarvestStep) CompleteStep();
                break;
            case Message.NextSeason:
                while (Tutorial.Step is 16 or 17) CompleteStep();
                break;
        }
    }

    /// <summary>Also after a change of the language.</summary>
    public void SetText()
    {
        if (_reminds) text!.Value = "tutorials.main.16".Translate();
        if (_reminds || Tutorial.CurrentStep is not { } step) return;
        var amount = ((double)step.count).ToFormatNumberLorrish(3);
        text!.Value = step.count > 0 ? step.id.Translate().Format(amount) : step.id.Translate();
        textSize!.Value = amount;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        FirstPlot.OnSeedsAdded -= OnSeedsAdded;
    }

    private void SetPage(Page page)
    {
        if (page == Page.Base) _firstMarket = false;
        if ((Tutorial.Step, page) is (2, Page.Plant) or (4, Page.Base) or (8, Page.Shop) or (10, Page.BonusCloud) or (12, Page.BonusSun) or (15, Page.Market) or (18, Page.Crops))
            CompleteStep();
        // The hint that stands there speaks of the garden, which is out of reach until the cart is full.
        if (_active && Tutorial.Step > HarvestStep && page == Page.Harvest) Remind();
    }

    /// <summary>Schedules the hint of the present step once its page is open.</summary>
    private void Check()
    {
        // Whoever is quick sells the harvest before the hints have come as far as the market.
        while (Tutorial.Step < HarvestStep && Lorrish.HarvestModeEnabled) CompleteStep();
        // Who has bought one already knows.
        if (Tutorial.Step == BoxStep && Lorrish.LootBoxes.Bought > 0) CompleteStep();
        if (Tutorial.Step == SowStep && UI!.CurrentPage == Page.Base)
        {
            // Nothing can be sown here: first the way back.
            Tutorial.DecrementStep();
            BackStep();
        }

        if (_launched || _active || Tutorial.IsCompleted) return;
        var page = UI!.CurrentPage;
        _launched = Tutorial.Step switch
        {
            5 or 10 => page == Page.Base,
            16 => _firstMarket = page == Page.Harvest,
            17 => !_firstMarket && page == Page.Harvest,
            18 => page == Page.Base && (Lorrish.LootBoxes.Owned > 0 || Lorrish.Gold.Value >= Lorrish.LootBoxes.CurrentPrice),
            _ => true,
        };
        if (!_launched) return;
        var number = ++_scheduled;
        DelayedAction(_firstTask ? 0 : HintDelay, () =>
        {
            if (number == _scheduled && this.Exists()) ShowStep(number);
        });
    }

    private void ShowStep(int number)
    {
        _firstTask = false;
        _active = true;
        image.Show("UI/Icons/Elements/icon_sickle");
        SetText();
        hint!.Object.SetActive(true);
        small!.Object.SetActive(false);
        if (Tutorial.Step != LongStep) return;
        DelayedAction(ShrinkDelay, () =>
        {
            if (number != _scheduled || !_active || !this.Exists()) return;
            hint.Object.SetActive(false);
            small.Object.SetActive(true);
        });
    }

    private void CheckActive()
    {
        if (!_active || Tutorial.CurrentStep is not { } step) return;
        var (gold, plots, count) = (Lorrish.Gold.Value, Lorrish.OpenedSlots, step.count);
        var before = Tutorial.PreviousStep?.count ?? 0;
        switch (Tutorial.Step)
        {
            case 0 or 14 when plots >= count:
            case 1 or 7 or 11 or 13 when gold >= count:
            case 3 when FirstPlot.SeedsCount >= count:
            case 4 when UI!.CurrentPage == Page.Base:
            case 5 when plots >= Tutorial.NextStep!.count || gold >= count:
            case 6 when plots >= count:
            case 9 when Lorrish.Bonuses.GetItem<DataBonusLorrish>("pBonus.automation.0")!.Grade > 0:
                CompleteStep();
                break;
            case 6 or 8 when gold < before:
                BackStep();
                break;
        }
    }

    private void CheckHarvest()
    {
        if (_reminds || Tutorial.Step <= HarvestStep || UI!.CurrentPage != Page.Harvest) return;
        if (World.Time.Now - _lastLoaded < HarvestPatience) return;
        Remind();
    }

    private void Remind()
    {
        _reminds = true;
        image.Show("UI/Icons/Elements/icon_sickle");
        SetText();
        hint!.Object.SetActive(true);
    }

    private void EndReminder()
    {
        if (!_reminds) return;
        _reminds = false;
        SetText();
        hint!.Object.SetActive(_active);
    }

    private void OnSeedsAdded()
    {
        if (Tutorial.Step == 3 && FirstPlot.SeedsCount >= Tutorial.CurrentStep!.count) CompleteStep();
    }

    /// <summary>Everybody hears of the step that is done; only then the next one begins.</summary>
    private void CompleteStep()
    {
        Tell(Message.TutorialStepComplete, Tutorial.Step);
        Tutorial.IncrementStep();
        BackStep();
        Hide();
    }

    /// <summary>The hint comes again: what it asks for cannot be paid at present.</summary>
    private void BackStep()
    {
        _active = _launched = false;
        _scheduled++;
    }

    private void Hide()
    {
        hint!.Object.SetActive(false);
        small!.Object.SetActive(false);
    }
}
