using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The player's season, and the one way in which gold and seeds are earned. A collection without records.</summary>
public partial class DataLorrish : DataCollection, ISubscriber
{
    /// <summary>How much faster everything moves while the sun shines.</summary>
    public const float SunHurry = 3;

    private const int LastLesson = 16;
    private const long RateUsPlots = 3;

    public static DataLorrish Current => ExtensionsBase.GetDatas<DataLorrish>(ReferenceType.Lorrish)!;

    public override ReferenceType ReferenceType => ReferenceType.Lorrish;

    public ReferenceLorrish Row => (ReferenceLorrish)Reference!;

    public bool FirstSeason { get; private set; } = true;

    /// <summary>The market has called for the harvest, and the season has not ended yet.</summary>
    [Saved("harvestMode")]
    public bool HarvestModeEnabled { get; private set; }

    [Saved]
    public long TotalSwipes { get; private set; }

    /// <summary>The last moment in which the garden was watched.</summary>
    [Saved]
    public double NonIdleTimeStamp { get; private set; }

    /// <summary>How many seeds a tap sows, as the player has chosen.</summary>
    [Saved("seedsAtOnce")]
    private long _seedsAtOnce;

    public PlantCountMode SeedsAtOnce
    {
        get => Enum.IsDefined((PlantCountMode)_seedsAtOnce) ? (PlantCountMode)_seedsAtOnce : PlantCountMode.PCM_1;
        set
        {
            _seedsAtOnce = (long)value;
            Send();
        }
    }

    /// <summary>Gold earned while the sun shines.</summary>
    public double SunProfits { get; private set; }

    /// <summary>The offer that the shop features.</summary>
    public int PurchaseWithPriority { get; set; }

    /// <summary>The gem offer that the shop features.</summary>
    public int PurchaseGemsWithPriority { get; set; }

    /// <summary>All nine plots were planted at the same time once.</summary>
    [Saved]
    public bool AllSlotsOpened { get; private set; }

    public long OpenedPlants { get; private set; }

    /// <summary>Planted plots.</summary>
    public long OpenedSlots { get; private set; }

    public DataPlants Plants => field ??= ExtensionsBase.GetDatas<DataPlants>(ReferenceType.Plants)!;
    public DataTutorials Tutorials => field ??= ExtensionsBase.GetDatas<DataTutorials>(ReferenceType.Tutorials)!;
    public DataTutorial Tutorial => field ??= (DataTutorial)Tutorials.Items[0];
    public DataSlotsLorrish Slots => field ??= ExtensionsBase.GetDatas<DataSlotsLorrish>(ReferenceType.Slots)!;
    public DataPurchases Purchases => field ??= ExtensionsBase.GetDatas<DataPurchases>(ReferenceType.Purchases)!;
    public DataBonusesLorrish Bonuses => field ??= ExtensionsBase.GetDatas<DataBonusesLorrish>(ReferenceType.PermatentBonuses)!;
    public DataLootBoxesLorrish LootBoxes => field ??= ExtensionsBase.GetDatas<DataLootBoxesLorrish>(ReferenceType.LootBox)!;
    public DataResources Resources => field ??= ExtensionsBase.GetDatas<DataResources>(ReferenceType.Resources)!;
    public DataSilos Silos => field ??= ExtensionsBase.GetDatas<DataSilos>(ReferenceType.Silos)!;
    public DataRewardsCounter RewardsCounter => field ??= ExtensionsBase.GetDatas<DataRewardsCounter>(ReferenceType.RewardsCounter)!;
    public DataRewardCounter Chain => field ??= RewardsCounter.GetItem<DataRewardCounter>("rewards.counter.chain")!;
    public DataQuestsLorrish Quests => field ??= ExtensionsBase.GetDatas<DataQuestsLorrish>(ReferenceType.Quests)!;
    public DataTimeBonus BonusSun => field ??= ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, "timeBonuses.sun")!;
    public DataResource Gold => field ??= Resource("resources.gold");
    public DataResource GoldSeason => field ??= Resource("resources.gold.season");
    public DataResource GoldTotal => field ??= Resource("resources.gold.total");
    public DataResource Seeds => field ??= Resource("resources.seeds");
    public DataResource SeedsTotal => field ??= Resource("resources.seeds.total");
    public DataResource Gems => field ??= Resource("resources.gems");

    /// <summary>The player's rank, 1 before the ranks are there.</summary>
    public static long RankLevel => VelmoreBase.RankSystem?.Current?.Level ?? 1;

    public long MarketCount => (long)Resource("resources.market").Value;

    public bool TutorialCompleted => Tutorial.Step > LastLesson;

    public bool IsBonusSunActive => BonusSun.Left.current > 0;

    public RequirementTimeResource[] QuestTimes => field ??= [Row.timeQuest1, Row.timeQuest2, Row.timeQuest3];

    /// <summary>What waits on all plots. Asked before the garden is shown, too.</summary>
    public double CurrentTotalReadyIncome
    {
        get
        {
            foreach (var plot in Slots.Planted) plot.UpdateIncome();
            return Slots.Plots.Sum(plot => plot.IncomeReady);
        }
    }

    public DataResource Resource(string id) => Resources.GetItem<DataResource>(id)!;

    public bool CanAddCrops(IPayer payer) => Slots.Planted.Any(plot => plot.CurrentPrice.Check(payer));

    public void AddGold(double value)
    {
        if (IsBonusSunActive) SunProfits += value;
        Gold.Increment(value);
        GoldSeason.Increment(value);
        GoldTotal.Increment(value);
        Send();
    }

    public void AddSeeds(double value)
    {
        Seeds.Increment(value);
        SeedsTotal.Increment(value);
        Send();
    }

    public void AddSwipe()
    {
        TotalSwipes++;
        Send();
    }

    public void UpdateNonIdleTimeStamp()
    {
        NonIdleTimeStamp = ExtensionMethods.CurrentTime();
        Send();
    }

    /// <summary>
    /// The seeds that the season's gold buys, with a fraction: n of them cost the start sum + n x first + delta x n (n - 1) / 2.
    /// <paramref name="more"/> is gold that the season has yet to get.
    /// </summary>
    public double CalculateSeeds(double more = 0)
    {
        var (delta, first) = (Row.seedsDelta, Row.seedsFirst);
        var root = Math.Pow((2 * first) - delta, 2) + (delta * (GoldSeason.Value + more - Row.seedsStartSum) * 8);
        return root > 0 ? (delta - (2 * first) + Math.Sqrt(root)) / (2 * delta) : 0;
    }

    /// <summary>
    /// Gold that still waits on the beds counts for the season's seeds, also what helpers have earned since the harvest began:
    /// that may have been yesterday.
    /// </summary>
    public void CollectAll()
    {
        foreach (var plot in Slots.Planted)
        {
            plot.UpdateIncome();
            plot.CollectReadyIncome();
        }
    }

    /// <summary>Turns the season's gold into seeds. The message that follows clears the plots.</summary>
    public void NextSeason()
    {
        FirstSeason = false;
        HarvestModeEnabled = false;
        CollectAll();
        Log.Info("Incrementing by 1 market");
        Resource("resources.market").Increment(1);
        AddSeeds(Math.Max(0, Math.Floor(CalculateSeeds())));
        Gold.Set(0);
        GoldSeason.Set(0);
        Silos.Reset();
        Send();
    }

    public void UpdateOpenedPlants() => OpenedPlants = Plants.Plants.Count(plant => plant.Unlocked);

    /// <summary>Counts the planted plots; with <paramref name="init"/> nothing follows from it.</summary>
    public void UpdateOpenedSlots(bool init)
    {
        OpenedSlots = Slots.Planted.Count();
        if (!init)
        {
            if (OpenedSlots == Row.marketOpensAt) Row.timeMarketOpens.Update(VelmoreBase.Profile!);
            AskForRating();
        }

        AllSlotsOpened |= OpenedSlots == ((ReferenceSlotsLorrish)Slots.Reference!).maxSlots;
        ExtensionsBase.Reaction(StaticType.UI, Message.SlotOpened, OpenedSlots);
    }

    public void UpdatePurchaseWithPriority() => PurchaseWithPriority = ExtensionMethods.GetRnd(Purchases.Items.Count, false);

    public void UpdateGemsPurchaseWithPriority() =>
        PurchaseGemsWithPriority = ExtensionMethods.GetRnd(ExtensionsBase.GetRefs<ReferenceCollection>(ReferenceType.Rewards)?.Items.Count ?? 0, false);

    /// <summary>Also for a new player, who has no file: everything that follows from the records.</summary>
    public override void Initialization()
    {
        base.Initialization();
        UpdateOpenedSlots(true);
        UpdatePurchaseWithPriority();
        UpdateGemsPurchaseWithPriority();
        Purchases.OnChangedCollection += UpdatePurchaseWithPriority;
        ExtensionsBase.AddSubscriber(StaticType.RankSystem, this);
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
        ExtensionsBase.AddSubscriber(StaticType.DailyBonus, this);
        UpdateOpenedPlants();
        foreach (var plant in Plants.Plants) plant.OnLevelUp += UpdateOpenedPlants;
        ChooseStartPage();
    }

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.SetPage when parameters.Get<Page>() == Page.Sun:
                SunProfits = 0;
                break;
            case Message.ToHarvest:
                HarvestModeEnabled = true;
                CollectAll();
                Send();
                break;
            case Message.SiloReceived:
                Silos.SiloReceived = true;
                Silos.SaveTS();
                break;
            case Message.NextSeason:
                UpdateOpenedSlots(true);
                break;
            case Message.ProfileLoaded:
                foreach (var plot in Slots.Plots) plot.OnPlantAdded += () => UpdateOpenedSlots(false);
                StartRewards();
                break;
            default:
                RewardsReaction(message, parameters);
                break;
        }
    }

    public override void Extract(JsonMap document)
    {
        base.Extract(document);
        FirstSeason = !document.Extract<bool>("firstSeasonEnded");
        ExtractRewards(document);
    }

    public override JsonMap Serialize()
    {
        var document = base.Serialize();
        document["firstSeasonEnded"] = !FirstSeason;
        SerializeRewards(document);
        return document;
    }

    private void ChooseStartPage()
    {
        var away = ExtensionMethods.CurrentTime() - NonIdleTimeStamp;
        if (HarvestModeEnabled) ExtensionsBase.Reaction(StaticType.UI, Message.SetStartPage, Page.NextSeason);
        else if (away > Row.idleResultWindowDeltaTime && Slots.Planted.Any(plot => plot.Automation))
            ExtensionsBase.Reaction(StaticType.UI, Message.SetStartPage, Page.IdleResult);
    }

    /// <summary>The question comes when the garden is back from the choice of a crop.</summary>
    private void AskForRating()
    {
        if (ExtensionsBase.GetData<DataBool>(ReferenceType.Bools, "bools.rateUs") is not { Value: false }) return;
        var isTime = TutorialCompleted ? OpenedSlots >= RateUsPlots && Row.timeRateUs.Left <= 0 : OpenedSlots == Row.marketOpensAt;
        if (!isTime) return;
        Pages.Queue(now: true, Page.RateUs);
        Row.timeRateUs.Update(VelmoreBase.Profile!);
    }
}
