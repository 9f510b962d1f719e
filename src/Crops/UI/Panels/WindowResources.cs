using System.Globalization;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>What the player has. Whatever is earned flies there.</summary>
public partial class WindowResources : WindowLorrish
{
    public Text? goldValue;
    public Text? gemsValue;
    public Text? seedsValue;
    public Text? plantsValue;

    /// <summary>Gold a second.</summary>
    public Text? ipsValue;

    public Text? levelValue;
    public Image? levelBar;
    public Image? goldIcon;
    public Image? seedPrefab;
    public RectTransform? goldAnimationParent;
    public RectTransform? expAnimationParent;
    public Button? seedsButton;
    public Button? plantsButton;
    public Button? gemsButton;
    public Button? statButton;
    public RectTransform? IPSRect;

    [Plays(UIAnimationEvent.Custom1, UIAnimationEvent.Custom2)]
    public UTView? view;

    /// <summary>Gold has arrived.</summary>
    [ContentKey("sound")]
    public int soundMAC = -1;

    /// <summary>Experience has arrived.</summary>
    [ContentKey("sound")]
    public int soundEAC = -1;

    private bool _blockInput;

    private static DataSlotsLorrish Slots => DataLorrish.Current.Slots;

    public override void Init()
    {
        base.Init();
        Listen(StaticType.RankSystem);
        foreach (var plot in Slots.Plots)
        {
            plot.OnLocalBonusesModChanged += UpdateIncomePerSecond;
            plot.OnLocalProfitsModChanged += UpdateIncomePerSecond;
            plot.OnLocalIntervalModChanged += UpdateIncomePerSecond;
        }

        Follow(Lorrish.Resource("resources.experience"), UpdateExp);
        Follow(Lorrish.Resources, UpdateResources);
        Follow(Lorrish.Plants, UpdateResources);
        Follow(Slots, UpdateIncomePerSecond);
        Lorrish.Plants.OnProfitGlobalModChanged += UpdateIncomePerSecond;
        Lorrish.Plants.OnIntervalGlobalModChanged += UpdateIncomePerSecond;
        Follow(Lorrish.Bonuses, UpdateIncomePerSecond);
        UpdateExp();
        UpdateResources();
        UpdateIncomePerSecond();
        ShowGems();
        ShowBy(Lorrish.Tutorial.Step);
        Bind(statButton, Page.Stat);
        Bind(seedsButton, Page.SeedsInfo);
        Bind(plantsButton, Page.Crops, 0);
        Bind(gemsButton, Page.Shop, 4);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.SetPage:
                // The harvest and the end of a season have no way back.
                _blockInput = parameters.Get<Page>() is Page.NextSeasonBonus or Page.NextSeason or Page.Harvest;
                break;
            case Message.RankUp:
                UpdateExp();
                ShowGems();
                break;
            case Message.TranslateAll:
                UpdateResources();
                UpdateIncomePerSecond();
                break;
            case Message.TutorialStepComplete:
                ShowBy(parameters.Get<long>() + 1);
                break;
            default:
                Fly(message, parameters);
                break;
        }
    }

    public void UpdateIncomePerSecond() =>
        ipsValue!.Value = "stuff_incomePerSecondShort".Translate().Format(Slots.EarningPerSecond.ToFormatNumberLorrish(4));

    private void Bind(Button? button, Page page, params object?[] more) => button.OnPress(() =>
    {
        if (!_blockInput) Pages.Open(page, more);
    });

    private void ShowGems() => gemsButton!.Object.SetActive(DataLorrish.RankLevel > 1);

    private void ShowBy(long step)
    {
        seedsButton!.Object.SetActive(step > 7);
        plantsButton!.Object.SetActive(step > 7);
        IPSRect!.Object.SetActive(step > 9);
    }

    private void UpdateExp()
    {
        levelValue!.Value = DataLorrish.RankLevel.ToString(CultureInfo.InvariantCulture);
        levelBar!.FillAmount = RankSystem?.Current?.Done ?? 0;
    }

    private void UpdateResources()
    {
        goldValue!.Value = Lorrish.Gold.Value.ToFormatNumberLorrish(4);
        gemsValue!.Value = Lorrish.Gems.Value.ToFormatNumberLorrish(3);
        seedsValue!.Value = Math.Round(Lorrish.Seeds.Value, MidpointRounding.ToEven).ToFormatNumberLorrish(3);
        plantsValue!.Value = string.Create(CultureInfo.InvariantCulture, $"{Lorrish.OpenedPlants}/{Lorrish.Plants.Plants.Count()}");
    }
}
