/*
 * Rolls for and hands out what the garden gives beside gold. Messages come in through
 * DataLorrish.Reaction, which passes on to RewardsReaction what it does not handle itself. After a
 * load, ExtractRewards has to run before StartRewards, which checks the loaded chain and then
 * offers the silo and fills the calendar. Drawn crops are written into the shared reward rows of
 * the design tables, while their ids are saved with the player, so each start has to write them
 * there again.
 */
using System.Collections;
using System.Globalization;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>What the garden gives beside gold: experience, boxes, the reward chain, the calendar's crops, quests and the silo.</summary>
public partial class DataLorrish
{
    private const string CommonBox = "lootBox.common";
    private const string GoldenBox = "lootBox.golden";
    private const int ChainLength = 4;

    /// <summary>The chain's rows from here on are its crops: the one that was chosen, then the four to choose from.</summary>
    private const int ChainPlantsRow = 5;

    private const int SiloRank = 4;
    private const int QuestsLesson = 13;
    private const double HarvestBoxDelta = 2.2;

    /// <summary>In percent.</summary>
    [Saved]
    private double _expChance;

    /// <summary>In tenths of a percent.</summary>
    [Saved]
    private double _boxChance = -1;

    /// <summary>
    /// Neither counter is saved: both begin at zero with every start of the game, while _boxChance
    /// carries on from the file.
    /// </summary>
    private long _expChanceCounter;
    private long _boxChanceCounter;
    [Saved]
    private string _dailyPlant12 = "";
    [Saved]
    private string _dailyPlant18 = "";
    [Saved]
    private string _dailyPlant24 = "";

    /// <summary>The crops of the present reward chain.</summary>
    public List<string> ChainPlants { get; } = ["", "", "", ""];

    /// <summary>The first step was taken, and the chain's time runs.</summary>
    [Saved]
    public bool ChainAdsLaunched { get; private set; }

    [Saved("chainAdsAwardReady")]
    public bool ChainAdsRewardReady { get; private set; }

    /// <summary>A roll for a box: at every harvested plot, and at every 101st time that gold is collected.</summary>
    public void BoxChance(IItemSlot? slot, double delta, bool force)
    {
        // Harvests move the counter too, so the 101st call may come after fewer than 101
        // collections. A lost roll keeps the chance, which goes on growing.
        _boxChanceCounter++;
        _boxChance += delta;
        if (_boxChanceCounter <= 100 && !force) return;
        if (_boxChanceCounter > 100) _boxChanceCounter = 0;
        if (_boxChance <= ExtensionMethods.GetRnd(1000, false)) return;
        _boxChanceCounter = 0;
        // Below zero no draw can win. The next harvest adds 2.2 and makes it 1.9, which beats the
        // draws 0 and 1 of a thousand; a second one makes it 4.1, which beats 0 to 4.
        _boxChance = -0.3;
        slot?.SpawnBox();
        GiveBox();
    }

    /// <summary>Every third advertisement brings a box.</summary>
    public void AdsComplete()
    {
        // The draws 0 to 33 win, 34 of a hundred. It is a chance and not a count, so two boxes may
        // come in a row.
        if (ExtensionMethods.GetRnd(100, false) <= 33) GiveBox();
    }

    public void GiveBox()
    {
        LootBoxes.AddLootBoxes(1);
        ExtensionsBase.Reaction(StaticType.UI, Message.NewPopup, PopupType.Box, 1.0);
    }

    /// <summary>Begins a chain with four new crops.</summary>
    public void RemakeChain()
    {
        Chain.Reset();
        Row.timeChainAds.seconds = 0;
        ChainAdsLaunched = false;
        ChainAdsRewardReady = false;
        // Has to be empty before the draw, since DrawChainPlant leaves out the crops that are in
        // this list.
        ChainPlants.Clear();
        while (ChainPlants.Count < ChainLength) ChainPlants.Add(DrawChainPlant());
        ShowChainPlants();
        Send();
    }

    /// <summary>One step further, after an advertisement; each makes the wait for the last reward longer.</summary>
    public void ChainStep()
    {
        Chain.Get();
        // The wait is counted from the first step, and later steps only lengthen it: with 10800
        // seconds a step, three steps ask for 32400 seconds from the first.
        Row.timeChainAds.seconds += Row.chainAdsAddition;
        if (Chain.Counter == 1)
        {
            ChainAdsLaunched = true;
            Row.timeChainAds.Update(VelmoreBase.Profile!);
        }

        Send();
    }

    public void ChainAdsCheck()
    {
        // The flag lets the message go out once for a chain; StartRewards repeats it after a load
        // while the reward is still waiting.
        if (ChainAdsRewardReady || !ChainAdsLaunched || Row.timeChainAds.Left >= 0) return;
        ChainAdsRewardReady = true;
        Send();
        ExtensionsBase.Reaction(StaticType.UI, Message.ChainRewardReady);
    }

    /// <summary>Draws the calendar's crops that are missing, or all.</summary>
    public void GenerateMonthDaily(bool force)
    {
        if (force || _dailyPlant12.Length == 0) _dailyPlant12 = DrawPlant(CommonBox);
        if (force || _dailyPlant18.Length == 0) _dailyPlant18 = DrawPlant(GoldenBox);
        if (force || _dailyPlant24.Length == 0) _dailyPlant24 = DrawPlant(GoldenBox);
        var rewards = RewardsCounter.GetItem<DataRewardCounter>("rewards.counter.daily")!.Reference!.rewards.items;
        // Rows count from zero, so 11, 17 and 23 are days 12, 18 and 24. They are set even if
        // nothing was drawn, because only the ids are saved.
        SetPlant(rewards[11], _dailyPlant12);
        SetPlant(rewards[17], _dailyPlant18);
        SetPlant(rewards[23], _dailyPlant24);
        Send();
    }

    /// <summary>Fills the quest slots that are free and have waited long enough.</summary>
    public void QuestsCheck(IPayer payer)
    {
        if (Tutorial.Step < QuestsLesson) return;
        for (var i = 0; i < QuestTimes.Length; i++)
        {
            if (Quests.IsBusy(i) || QuestTimes[i].Left > 0) continue;
            // GetInactiveQuest does the work here, not just the wording: it draws the quest and
            // starts it. Without this line no slot would be filled.
            Log.Info($"NEW QUEST {i + 1} {Quests.GetInactiveQuest(i, payer)}");
            Send();
        }
    }

    private void RewardsReaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.IncomeCollected:
                RollExperience(parameters.Get<IItemSlot>());
                BoxChance(parameters.Get<IItemSlot>(), Row.boxChanceDelta, false);
                break;
            case Message.SlotHarvested when parameters.Get<bool>():
                BoxChance(parameters.Get<IItemSlot>(), HarvestBoxDelta, true);
                break;
            case Message.RankUp when parameters.Get<IRank>() is { Level: >= SiloRank }:
                OfferSilo();
                break;
            case Message.DailyNewMonth:
                GenerateMonthDaily(true);
                break;
            case Message.RemakeChain:
                RemakeChain();
                break;
            case Message.QuestStateChanged when parameters.Get<DataQuest>() is { State: QuestState.Collected } quest:
                var slot = Quests.SlotOf(quest.ReferenceId);
                // A collected quest keeps its place until another is drawn, so its slot is still
                // found; from now on the slot waits.
                if (slot >= 0) QuestTimes[slot].Update(VelmoreBase.Profile!);
                break;
        }
    }

    private void StartRewards()
    {
        if (RankLevel >= SiloRank) OfferSilo();
        if (ChainAdsRewardReady) ExtensionsBase.Reaction(StaticType.UI, Message.ChainRewardReady);
        GenerateMonthDaily(false);
        // One crop that the plants do not know is enough to draw the whole chain anew, and its
        // progress is lost with it.
        if (ChainPlants.Exists(id => !Plants.Contains(id))) RemakeChain();
        else ShowChainPlants();
        // Rank 1 starts at 2 percent, rank 2 at 0.
        if (RankLevel <= 2) _expChance = 4 - (2 * RankLevel);
    }

    private void RollExperience(IItemSlot? slot)
    {
        var level = RankLevel;
        _expChanceCounter++;
        // With a delta of 0.1, rank 1 gains 1 percent a collection and rolls each time. Rank 5
        // gains 0.2 and rolls at every fifth, rank 9 and above 0.1 and at every ninth.
        _expChance += Row.expChanceDelta * Math.Max(12 - (2 * level), 1);
        if (_expChanceCounter <= Math.Min(8, level - 1)) return;
        _expChanceCounter = 0;
        // While the sun shines nothing drops, but the chance is kept and grows on.
        if (_expChance <= ExtensionMethods.GetRnd(100, false) || IsBonusSunActive) return;
        slot?.SpawnExp();
        _expChance = level < 3 ? 1 : 0;
    }

    private void OfferSilo()
    {
        if (!Silos.SiloReceived) VelmoreBase.Coroutines?.StartStaticCoroutine(this, SiloOffer());
    }

    private IEnumerator SiloOffer()
    {
        // Looks every five seconds, and first after five, until the base page is open, so that the
        // offer does not break into another page.
        do yield return new WaitSeconds(5);
        while (VelmoreBase.UI?.CurrentPage != Page.Base);
        ExtensionsBase.Reaction(StaticType.UI, Message.SiloOffer);
        yield return new WaitSeconds(1);
        Pages.Open(Page.SiloReceived);
    }

    private void ShowChainPlants()
    {
        var rows = Chain.Reference!.rewards.items;
        // Row 5 begins with the last of the four crops; rows 6 to 9 take all four in order. The
        // chain's table therefore needs at least ten rows.
        rows[ChainPlantsRow].resourceId = ChainPlants[^1];
        for (var i = 0; i < ChainLength; i++) SetPlant(rows[ChainPlantsRow + 1 + i], ChainPlants[i]);
    }

    private void SetPlant(ReferenceRewardUniversal reward, string id)
    {
        reward.resourceId = id;
        reward.icon = Plants.GetItem<DataPlant>(id)?.Reference?.icon ?? "";
    }

    private string DrawPlant(string boxId) => DrawBox(boxId)?.rewards.GetOne()?.resourceId ?? "";

    /// <summary>
    /// Two draws: the box gives the id of another box, and that one's rewards are the crops. Null
    /// if either is missing.
    /// </summary>
    private ReferenceLootBox? DrawBox(string boxId) =>
        LootBoxes.GetItem<DataLootBox>(boxId)?.GetReward() is { } drawn ? LootBoxes.GetItem<DataLootBox>(drawn.ResourceId)?.Reference : null;

    /// <summary>A crop that the chain does not have yet, by its weight; after ten boxes without one, any.</summary>
    private string DrawChainPlant()
    {
        for (var i = 0; i < 10; i++)
        {
            // Filters into a new table, so the box's own rewards stay whole for other draws.
            var rest = new ReferenceRewardsWeight { items = DrawBox(CommonBox)?.rewards.items.FindAll(row => !ChainPlants.Contains(row.resourceId)) ?? [] };
            if (rest.GetOne() is { } drawn) return drawn.resourceId;
        }

        // May repeat a crop or be empty, but always gives a string, so the loop in RemakeChain
        // comes to its end.
        return DrawPlant(CommonBox);
    }

    private void ExtractRewards(JsonMap document)
    {
        // Every start of the game begins the chance afresh.
        _expChance = 0;
        // Writes by index and so needs the four entries with which the list is created.
        for (var i = 0; i < ChainLength; i++) ChainPlants[i] = document.Extract<string>(ChainKey(i)) ?? "";
        Row.timeChainAds.seconds = document.Extract<long>("chainSeconds");
    }

    private void SerializeRewards(JsonMap document)
    {
        for (var i = 0; i < ChainPlants.Count; i++) document[ChainKey(i)] = ChainPlants[i];
        // The seconds stand in the design table, which is not saved with the player, so they are
        // stored here by hand.
        document["chainSeconds"] = Row.timeChainAds.seconds;
    }

    private static string ChainKey(int index) => string.Create(CultureInfo.InvariantCulture, $"chainPlant_{index}");
}
