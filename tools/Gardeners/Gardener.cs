/*
 * Simulates a player of the garden over several days and keeps a diary of what was reached. Live
 * builds the player, plays the first visit and then each later one that its habits name, letting
 * the garden's clock jump in between. Within a visit, Play moves time in small steps and collects
 * gold at each of them, but plants, buys, runs errands and ends seasons only once per pause. The
 * steps pass their results on through the season's shared data and report through Note, which
 * fills Diary and the output.
 */
using Varnok.Balance;
using Varnok.LORRISH;

namespace Varnok.Gardeners;

/// <summary>Plays as somebody with certain habits would, and writes down what was new.</summary>
public sealed class Gardener : IDisposable
{
    private const double Step = 0.5;

    /// <summary>An offer is taken when it pays for itself within so many seconds.</summary>
    private const double Patience = 900;

    private readonly Habits _habits;
    private readonly TextWriter _output;
    private readonly Finds _finds = new();
    /// <summary>
    /// Names already printed. Errands also asks it for "nap", which gets in only after a successful
    /// purchase, so the nap is tried again at each look until then.
    /// </summary>
    private readonly HashSet<string> _known = [];
    /// <summary>
    /// Moment on the Garden.Played clock before which Play only grows and collects; it lasts from
    /// one visit to the next.
    /// </summary>
    private double _nextLook;

    private Gardener(Habits habits, TextWriter output, string? folder, double days)
    {
        _habits = habits;
        _output = output;
        Garden = new Garden(days, folder);
    }

    public Garden Garden { get; }

    /// <summary>What came when, in seconds of play and days since the first start.</summary>
    public List<(string What, double Played, double Days)> Diary { get; } = [];

    private static DataLorrish Season => Garden.Season;
    private static IPayer Payer => FastGame.Payer;

    /// <summary>
    /// Returns the player with its garden still open, so the caller has to dispose it.
    /// </summary>
    public static Gardener Live(Habits habits, double days, TextWriter output, string? folder = null)
    {
        var player = new Gardener(habits, output, folder, days);
        player.Play(habits.First);
        var end = player.Garden.Begin.AddDays(days);
        // Counting starts at midnight of the first day, so hours still to come on that day are
        // played too. If the first visit ends at 9:15, a visit at 8 is dropped and the one at 13
        // takes place.
        for (var day = player.Garden.Begin.Date; day < end; day = day.AddDays(1))
        {
            foreach (var (hour, minutes) in habits.Day)
            {
                var time = day.AddHours(hour);
                if (time <= player.Garden.Now || time >= end) continue;
                player.Garden.Leave(time);
                player.Play(minutes);
            }
        }

        return player;
    }

    /// <summary>When something was new for the first time, in seconds of play; never for what did not come.</summary>
    public double When(string what) => Diary.Find(entry => entry.What == what) is { What: not null } entry ? entry.Played : double.PositiveInfinity;

    public void Dispose() => Garden.Dispose();

    private void Play(double minutes)
    {
        _output.WriteLine($"-- day {(Garden.Now - Garden.Begin).TotalDays:0.00}: gold {Short(Season.Gold.Value)}, season {Short(Season.GoldSeason.Value)}, seeds {Short(Season.Seeds.Value)}, gems {Season.Gems.Value:0}, rank {DataLorrish.RankLevel}, crops {Season.OpenedPlants}");
        Arrive();
        // The end is reckoned after Arrive, so the two seconds grown there are not taken from the
        // minutes of the visit.
        for (var end = Garden.Played + (minutes * 60); Garden.Played < end;)
        {
            Garden.Grow(Step);
            while (Garden.Screens.Close() != null) { }
            Collect();
            if (Garden.Played < _nextLook) continue;
            _nextLook = Garden.Played + _habits.Pause;
            Learn();
            Plant();
            Improve();
            Errands();
            Harvest();
        }
    }

    private void Arrive()
    {
        Garden.Grow(2);
        if (Season.Silos.IdleProfit > 0) Season.Silos.Collect(_habits.Watches ? 2 : 1);
        if (_habits.Watches && Season.Row.timeDailyDouble.Left <= 0 && Season.CurrentTotalReadyIncome > 0)
        {
            Season.Row.timeDailyDouble.Update(Payer);
            Season.Slots.DailyDoubleIncome();
            Season.AdsComplete();
        }
    }

    private void Collect()
    {
        foreach (var plot in Season.Slots.Planted)
        {
            // Empty plots are passed over before AddSwipe, so a swipe counts only where there was
            // gold.
            if (plot.IncomeReady <= 0) continue;
            Season.AddSwipe();
            plot.CollectReadyIncome();
            // Here _finds stands where a widget would: its SpawnExp adds 25 experience, its
            // SpawnBox does nothing.
            ExtensionsBase.Reaction(StaticType.UI, Message.IncomeCollected, _finds);
        }
    }

    /// <summary>The lessons end when the garden has grown far enough.</summary>
    private void Learn()
    {
        var tutorial = Season.Tutorial;
        // Step 13 matters elsewhere: Errands stops halfway until it is reached. Four open slots
        // bring the lessons there, the first harvest completes them.
        if (tutorial.Step < 13 && Season.OpenedSlots >= 4) while (tutorial.Step < 13) tutorial.IncrementStep();
        if (Season.MarketCount > 0) while (!tutorial.IsCompleted) tutorial.IncrementStep();
    }

    private void Plant()
    {
        foreach (var plot in Season.Slots.Plots)
        {
            if (plot.IsFilled || !plot.CurrentPrice.Check(Payer)) continue;
            // The crop has to be of the plot's own group. The result is used without a check, so a
            // plot that can be paid for needs at least one unlocked crop in its group.
            var crop = Season.Plants.Plants.Where(plant => plant.Unlocked && plant.Reference!.group == plot.Reference!.group).MaxBy(plant => plant.Level)!;
            if (plot.SetPlant(crop.ReferenceId, Payer)) Note($"plot {plot.Reference!.group + 1}", $": {100 * plot.IncomeValue / plot.IncomeInterval / Garden.Income:0.##}% of all gold");
        }
    }

    /// <summary>Buys whatever pays for itself soonest, as long as that is soon.</summary>
    private void Improve()
    {
        // Income is worked out anew on each turn, because a purchase changes what the next one is
        // worth. A look ends after 40 purchases or as soon as nothing qualifies.
        for (var i = 0; i < 40; i++)
        {
            var income = Garden.Income;
            // Time is the price divided by what Gain returns. A gain of 0 makes it infinite and
            // the filter drops the offer; an infinite gain makes it 0, which puts the offer first.
            var offer = Season.Bonuses.ShopList.Where(static offer => offer.EnoughMoney && offer.Grade!.level == offer.Bonus!.Grade + 1)
                .Select(offer => (Offer: offer, Time: offer.Price.amount / Gain(offer, income)))
                .Where(static entry => double.IsFinite(entry.Time))
                .OrderBy(static entry => entry.Time).FirstOrDefault();
            // One more seed is taken to add an equal share of the plot's income. With 10 seeds, 50
            // gold every 2 seconds and a price of 20, a seed adds 2.5 a second and is repaid after
            // 20 * 10 * 2 / 50 = 8 seconds.
            var seeds = Season.Slots.Planted.Where(static plot => plot.CurrentPrice.Check(Payer))
                .Select(static plot => (Plot: plot, Time: plot.AddSeedsPrice(Payer, 1) * plot.SeedsCount * plot.IncomeInterval / plot.IncomeValue))
                .OrderBy(static entry => entry.Time).FirstOrDefault();
            // True while the first empty plot is within reach. With 100 gold and 5 a second, that
            // means a price below 300 + 300 = 600. It holds back slow seeds only, not bonuses.
            var saves = Season.Slots.Plots.FirstOrDefault(static plot => !plot.IsFilled) is { } next && next.AddSeedsPrice(Payer, 1) < (Season.Gold.Value * 3) + (income * 60);
            // Without candidates FirstOrDefault gives a tuple of nulls, hence the null checks. A
            // bonus wins a tie against seeds; whatever costs less than a tenth of the gold may
            // exceed Patience.
            if (offer.Offer != null && (offer.Time < Patience || offer.Offer.Price.amount < Season.Gold.Value / 10) && (seeds.Plot == null || offer.Time <= seeds.Time))
            {
                offer.Offer.Buy(Payer, true);
                Note(offer.Offer.Bonus!.ReferenceId);
            }
            else if (seeds.Plot != null && (seeds.Time < 60 || (!saves && (seeds.Time < Patience || seeds.Plot.AddSeedsPrice(Payer, 1) < Season.Gold.Value / 10))))
            {
                seeds.Plot.AddSeeds(1, Payer, false);
            }
            else
            {
                return;
            }
        }
    }

    /// <summary>What a bonus adds to the income of a second.</summary>
    private static double Gain(ShopItemData offer, double income)
    {
        var bonus = offer.Bonus!;
        var plot = bonus.Reference!.slotGroup >= 0 ? Season.Slots.GetItem<DataSlotLorrish>($"slot.{bonus.Reference.slotGroup}") : null;
        // A bonus for one planted plot is measured by that plot's income, others by the income of
        // the whole garden.
        var own = plot is { IsFilled: true } ? plot.IncomeValue / plot.IncomeInterval : income;
        // Who leaves soon wants every plot to work by itself, seeds are worth more when they are spent on bonuses.
        if (bonus.ReferenceId.Contains("automation", StringComparison.Ordinal)) return own * 2;
        var factor = offer.Grade!.settings[SettingName.Count].current;
        // A factor of 3 on an income of 10 counts as 20 more; a factor below 2 still counts as the
        // full 10.
        if (offer.ResourceID != "resources.seeds") return own * Math.Max(1, factor - 1);
        // Each seed that is spent takes its 2 percent with it, for good.
        var left = (50 + Season.Seeds.Value - offer.Price.amount) / (50 + Season.Seeds.Value);
        // At 2 percent each, n seeds multiply income in proportion to 50 + n. Spending 30 of 100
        // leaves 120 / 150 = 0.8, so a factor of 2 gives 1.6 and the offer goes first in Improve,
        // while a factor of 1.5 gives 1.2 and it is dropped.
        return factor * left > 1.5 ? double.PositiveInfinity : 0;
    }

    private void Errands()
    {
        var boxes = Season.LootBoxes;
        while (boxes.Owned > 0) Open();
        if (boxes.CurrentPrice < Season.Gold.Value / 10)
        {
            Season.Gold.Increment(-boxes.CurrentPrice);
            Open();
            boxes.OneBought(false);
            Note("single box");
        }

        for (var i = 0; i < 3; i++)
            if (Season.Quests.At(i) is { State: QuestState.Completed } quest && quest.Collect(Payer)) Note("quest");
        // Calendar, silo, nap, rain and chain wait for the lessons that Learn ends; boxes and
        // quests do not.
        if (Season.Tutorial.Step < 13) return;
        var daily = Season.RewardsCounter.GetItem<DataRewardCounter>("rewards.counter.daily")!;
        if (daily.Reference!.requirement.Left <= 0 && daily.Get() is { } gift)
        {
            gift.Do(Payer, null, (long)gift.amount);
            daily.Reference.requirement.Update(Payer);
            Note("calendar");
        }

        // A silo stays behind the rank: at level 1 the next one is bought from rank 4 on, as 1 + 2
        // < 4.
        if (Season.Silos.SiloReceived && Season.Silos.CurrentLevel + 2 < DataLorrish.RankLevel && Season.Silos.Buy(Payer)) Note("silo");
        if (!Season.Silos.SiloReceived && DataLorrish.RankLevel >= 4) ExtensionsBase.Reaction(StaticType.UI, Message.SiloReceived);
        // Everybody tries a nap once, to see what it is.
        if (!_known.Contains("nap") && Season.Slots.EarningPerSecond > 0 && ExtensionsBase.GetData<DataTimeWarp>(ReferenceType.TimeWarps, "timeWarps.4hours")!.Buy(Payer)) Note("nap");
        if (!_habits.Watches) return;
        var rain = ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, "timeBonuses.rain")!;
        if (rain.Left.current <= 0 && rain.Buy(Payer, true)) Season.AdsComplete();
        Chain();
    }

    private void Chain()
    {
        // Each look does one thing: it pays out a chain that is ready or takes one step. The
        // rewards are paid before RemakeChain, while Counter still tells how many were earned.
        if (Season.ChainAdsRewardReady)
        {
            for (var i = 0; i < Season.Chain.Counter; i++)
            {
                var gift = Season.Chain.Reference!.rewards.items[i];
                gift.Do(Payer, null, (long)gift.amount);
            }

            Season.RemakeChain();
            Note("chain");
        }
        else if (Season.Chain.Counter < 6)
        {
            Season.ChainStep();
            Season.AdsComplete();
        }
    }

    private void Open()
    {
        // What a box brought shows only by comparison, so both figures have to be taken before
        // Buy. If neither rises, nothing is noted.
        var (levels, opened) = (Season.Plants.Plants.Sum(static plant => plant.Level), Season.OpenedPlants);
        ExtensionsBase.GetData<DataLootBox>(ReferenceType.LootBox, "lootBox.common")!.Buy(Payer, false);
        if (Season.OpenedPlants > opened) Note($"crop {Season.OpenedPlants}");
        else if (Season.Plants.Plants.Sum(static plant => plant.Level) > levels) Note("crop rises");
    }

    /// <summary>Ends the season when its seeds make a difference.</summary>
    private void Harvest()
    {
        if (Season.OpenedSlots < Season.Row.marketOpensAt || Season.Row.timeMarketOpens.Left > 0) return;
        var gain = Math.Floor(Season.CalculateSeeds());
        // With 100 seeds the harvest must bring at least 70 more; with few seeds the floor of 10
        // decides.
        if (gain < Math.Max(10, Season.Seeds.Value * 0.7)) return;
        Season.NextSeason();
        ExtensionsBase.Reaction(StaticType.UI, Message.NextSeason);
        Note($"harvest {Season.MarketCount}", $": {Short(gain)} seeds");
    }

    /// <summary>
    /// Diary takes every note, repeats included, and When finds the first; the output shows a name
    /// only once. Plots get the season's number added while MarketCount is below 3, so "plot 2" is
    /// printed in seasons 0, 1 and 2 and just once more after that.
    /// </summary>
    private void Note(string what, string more = "")
    {
        var days = (Garden.Now - Garden.Begin).TotalDays;
        Diary.Add((what, Garden.Played, days));
        // Each season plants its beds anew.
        if (_known.Add(what.StartsWith("plot", StringComparison.Ordinal) && Season.MarketCount < 3 ? $"{what} {Season.MarketCount}" : what)) _output.WriteLine($"   {TimeSpan.FromSeconds(Garden.Played):h\\:mm\\:ss} {what}{more}");
    }

    private static string Short(double number) => number.ToFormatNumberLorrish(3);
}
