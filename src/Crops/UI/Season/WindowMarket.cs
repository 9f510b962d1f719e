/*
 * Serves two steps of ending a season, told apart by nextSeason. The first window compares the
 * planted plots with the number the market asks for, shows the seeds to be gained, and its button
 * closes, leads to the harvest or plays an advertisement to skip the wait. The twin collects all
 * income as it appears, shows the resulting seeds, and its button starts the next season. OnFrame
 * keeps the remaining time and the button current in the first window only.
 */
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Ends the season: tells what it brings, calls for the harvest, and as its own twin takes the harvest's pay.</summary>
public class WindowMarket : WindowLorrish
{
    /// <summary>The twin that waits when the cart has left.</summary>
    public bool nextSeason;

    public Button? btnClose;
    public Button? btnMarket;

    /// <summary>What the market wants, or what it does.</summary>
    public Text? text1;

    /// <summary>How many plots are planted and how many it takes.</summary>
    public Text? text2;

    public Text? text3;
    public Text? value1;
    public Text? value2;
    public Text? value3;
    public Text? value4;
    public Text? buttonText;
    public Image? buttonBgr;

    /// <summary>Marks a button that plays an advertisement.</summary>
    public Image? film;

    public RectTransform? imagesRectLocked;
    public RectTransform? imagesRectUnlocked;

    public Color gain;
    public Color nothing;

    /// <summary>
    /// Planted plots, counted when the window appears. IsOpen rests on it, so the count does not
    /// follow plots planted while the window is showing.
    /// </summary>
    private long _opened;

    public RequirementTimeResource MarketOpens => Lorrish.Row.timeMarketOpens;

    public ReferencePriceAds MarketPrice => Lorrish.Row.marketPrice;

    private bool IsOpen => _opened >= Lorrish.Row.marketOpensAt;

    public override void Init()
    {
        base.Init();
        btnClose.OnPress(() => Pages.Open(Page.Base));
        btnMarket.OnPress(CheckToMarket);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (nextSeason) Lorrish.CollectAll();
        // Whole seeds only and never below zero: 3.9 becomes 3, and -0.5 becomes 0. The twin
        // passes 0 because CollectAll has already run, while the first window passes the income
        // still waiting.
        var seeds = Math.Max(0, Math.Floor(Lorrish.CalculateSeeds(nextSeason ? 0 : Lorrish.CurrentTotalReadyIncome)));
        if (nextSeason)
        {
            value4!.Value = "+" + seeds.ToFormatNumberLorrish(3);
            return;
        }

        _opened = Lorrish.Slots.Planted.Count();
        imagesRectLocked!.Object.SetActive(!IsOpen);
        imagesRectUnlocked!.Object.SetActive(IsOpen);
        text1!.Value = (IsOpen ? "market_about" : "market_requirement").Translate();
        text2!.Value = "market_planted".Translate().Format(_opened, Lorrish.Row.marketOpensAt);
        value1!.Value = "+" + seeds.ToFormatNumberLorrish(3);
        value2!.Value = $"+{(2 * seeds).ToFormatNumberLorrish(3)}%";
        // Nothing to gain, and everything would go.
        value1.Color = value2.Color = seeds > 0 ? gain : nothing;
        ShowTime();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!nextSeason) ShowTime();
    }

    private void ShowTime()
    {
        // Three states follow from this: too few plots gives the button that closes, enough plots
        // with time left gives the advertisement, and enough plots with no time left gives the way
        // to the harvest. Only the middle one can disable the button, when the price check fails.
        var left = MarketOpens.Left;
        var waits = IsOpen && left > 0;
        buttonText!.Value = (!IsOpen ? "market_button_understood" : waits ? "market_button_ad" : "market_button_toMarket").Translate();
        buttonBgr.Show(waits ? "ui/button_orange" : "ui/button_green");
        film!.Object.SetActive(waits);
        btnMarket!.Interactable = !waits || MarketPrice.Check(Profile!);
        text3!.Object.SetActive(waits);
        value3!.Object.SetActive(waits);
        if (waits) value3.Value = left.ToTimeFull();
    }

    private void CheckToMarket()
    {
        // The twin must be asked first, since its AfterShow returns before _opened is set and
        // IsOpen would mean nothing there.
        if (nextSeason) NextSeason();
        else if (!IsOpen) Close();
        else if (MarketOpens.Left <= 0) ToHarvest();
        else if (MarketPrice.Check(Profile!)) Watch(MarketPrice, () =>
        {
            Lorrish.AdsComplete();
            ToHarvest();
        });
    }

    private static void ToHarvest()
    {
        Pages.Open(Page.Harvest);
        Tell(Message.ToHarvest);
    }

    private void NextSeason()
    {
        Lorrish.NextSeason();
        Tell(Message.NextSeason);
        Pages.Open(Page.NextSeasonBonus);
    }
}
