/*
 * Plays the part of the day that is spent in menus, and returns from each errand the seconds it
 * would cost instead of moving the clock itself. Arrive settles the earnings of the time away,
 * Answer deals with a window that opened by itself, and Run makes a round of all menus. What is
 * bought or claimed goes straight through the game's own records with the same payer, and the
 * diary gets a line for what succeeded. An errand that achieves nothing costs no time.
 */
using Varnok.Engine;

namespace Varnok.Balance;

/// <summary>What a player does in the menus: takes what is offered, spends gems and gold on what is not a ship.</summary>
public sealed class Errands(Harbour harbour, Habits habits, Diary diary)
{
    /// <summary>Seconds that an advertisement takes.</summary>
    public const double Video = 20;

    private const string Vip = "olvantis.dovecrest.purchases.vip";
    private const string Earning = "timeBonuses.earningboost";
    private const string Speed = "timeBonuses.speedboost";
    private const double Window = 2;

    /// <summary>
    /// Counted in seconds of play, not by the calendar; zero means that an offer is due at once.
    /// </summary>
    private double _nextOffer;

    /// <summary>Takes what the ships have earned meanwhile; tells how long that took.</summary>
    public double Arrive()
    {
        _nextOffer = 0;
        if (!TimeAway.Settle()) return 0;
        // Read before collecting, so the diary gets the plain sum whichever way of collecting is
        // chosen.
        var amount = Harbour.Slots.OfflineEarned;
        var kind = habits.Watches ? OfflineEarningGettingType.Ads : habits.IsClever ? OfflineEarningGettingType.Gems : OfflineEarningGettingType.Usual;
        // If the video or the gems are refused, the usual way still brings the gold in.
        if (!Harbour.Slots.GetOfflineEarning(Harbour.Payer, kind)) Harbour.Slots.GetOfflineEarning(Harbour.Payer, OfflineEarningGettingType.Usual);
        diary.Away(amount);
        return habits.Watches ? Video : Window;
    }

    /// <summary>A window that has opened by itself offers something.</summary>
    public double Answer(Page page)
    {
        switch (page)
        {
            case Page.DailyBonus:
                TakeDaily();
                return 1;
            case Page.VIP:
                return Take(Vip, "membership") ? 1 : 0;
            default:
                return 0;
        }
    }

    /// <summary>Looks through the menus; tells how long that took.</summary>
    public double Run()
    {
        // Marks on the buttons lead to what is done; all else has to be looked for.
        if (habits.IsNew) return Claim();
        // The terms run from left to right, so rewards claimed first can already pay for what
        // follows. Warp comes last and sees the gems that the others have brought or left.
        var spent = Claim() + Packs() + Spin() + Drifting() + Improve();
        if (habits.Boosts) spent += Boost(Earning) + Boost(Speed);
        return spent + Warp();
    }

    private static IEnumerable<T> All<T>(ReferenceType type) where T : Data => Harbour.Datas<DataCollection>(type).ItemsSorted.OfType<T>();

    /// <summary>A sum of gold as minutes of income.</summary>
    private static string Worth(double gold, double income) => gold <= 0 ? "" : $" = {gold / Math.Max(income, 1) / 60:0} min";

    private void TakeDaily()
    {
        var daily = ExtensionsBase.GetData<DataRewardCounter>(ReferenceType.RewardsCounter, "rewards.counter.daily")!;
        // Taken before the payment, which may move the counter; a counter of 0 reads as day 1.
        var day = daily.Counter + 1;
        if (daily.Get()?.Pay(Harbour.Payer) == true) diary.Write($"daily gift {day}");
    }

    private bool Take(string id, string name)
    {
        // An unknown id gives null, which counts as not taken just like a refusal.
        if (ExtensionsBase.GetData<DataPurchase>(ReferenceType.Purchases, id)?.Take(Harbour.Payer) != true) return false;
        diary.Write(name);
        return true;
    }

    private double Claim()
    {
        var spent = 0.0;
        foreach (var quest in All<DataQuest>(ReferenceType.Quests))
        {
            // Collecting may lead to a next level that is completed too, so the same quest is
            // asked until it no longer is.
            while (quest.State == QuestState.Completed)
            {
                diary.Write($"quest {quest.ReferenceId["quests.".Length..]} {quest.Level + 1}");
                quest.Collect(Harbour.Payer);
                spent += 1;
            }
        }

        // Opening the window is counted once a round: three rewards take 3 + 2 = 5 seconds.
        return spent > 0 ? spent + Window : 0;
    }

    /// <summary>The presents in the gem shop.</summary>
    private double Packs()
    {
        // Who has just begun finds the way there later.
        if (harbour.Played < 240) return 0;
        var spent = 0.0;
        if (habits.IsClever && Take(Vip, "membership")) spent += Window;
        foreach (var offer in All<DataPurchase>(ReferenceType.Purchases))
        {
            // Shop offers are open at any time, sale offers only while their time runs; Take then
            // decides whether one can be had.
            var open = offer.Reference!.place == BonusPlace.Shop || (offer.Reference.place == BonusPlace.Sale && offer.SaleLeftTime(Harbour.Payer) > 0);
            if (open && Take(offer.ReferenceId, offer.ReferenceId["purchases.".Length..])) spent += 1;
        }

        return spent > 0 ? spent + Window : 0;
    }

    private double Spin()
    {
        var wheel = ExtensionsBase.GetData<DataLootBox>(ReferenceType.LootBox, "roulettes.main")!;
        var spent = 0.0;
        // Buy stands last because it really uses up a spin; its refusal ends the loop. Two spins
        // cost 56 seconds.
        while (habits.Watches && harbour.Played > 300 && wheel.Buy(Harbour.Payer, ads: true))
        {
            var prize = (ReferencePrice)wheel.GetReward()!;
            // The difference in gold after the payment is the prize's worth; a prize of gems
            // leaves it at zero and adds no minutes.
            var gold = Harbour.Gold.Value;
            prize.Pay(Harbour.Payer);
            diary.Write($"wheel: {(prize.ResourceId == "resources.gems" ? $"{prize.amount} gems" : prize.ResourceId.Split('.')[1])}{Worth(Harbour.Gold.Value - gold, Diary.Income)}");
            spent += Video + 8;
        }

        return spent;
    }

    /// <summary>What drifts over the bay, for somebody who looks there now and then.</summary>
    private double Drifting()
    {
        if (!habits.Watches || harbour.Played < _nextOffer) return 0;
        var table = ExtensionsBase.GetRefs<ReferenceRandomBonuses>(ReferenceType.RandomBonuses)!;
        // Set before the purchase, so a refused offer uses up the wait as well.
        _nextOffer = harbour.Played + table.period.max;
        var left = World.Current.Random.Range(0f, table.items.Sum(static row => (float)row.weight));
        // Draws by weight: with weights 1 and 3 and a draw of 2.5, the first row leaves 1.5 and
        // the second goes below zero and wins. The first row steps in if rounding leaves a rest
        // after the last.
        var drawn = table.items.Find(row => (left -= row.weight) <= 0) ?? table.items[0];
        if (!ExtensionsBase.GetData<DataRandomBonus>(ReferenceType.RandomBonuses, drawn.Id)!.Buy(Harbour.Payer, ads: true)) return 0;
        diary.Write($"offer: {drawn.Id.Split('.')[1]}");
        return Video;
    }

    private double Boost(string id)
    {
        var boost = ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, id)!;
        // A boost is renewed only when 60 or less is left of it.
        if (boost.Left.current > 60 || !boost.Buy(Harbour.Payer, habits.Watches)) return 0;
        diary.Write(id.Split('.')[1]);
        return habits.Watches ? Video : Window;
    }

    /// <summary>Raises bonuses that last while they cost less than some minutes of income.</summary>
    private double Improve()
    {
        var rate = ExtensionsBase.GetRef<ReferenceAction>(ReferenceType.Actions, "actions.goldtopremium")!;
        var spent = 0.0;
        foreach (var bonus in All<DataPermanentBonus>(ReferenceType.PermatentBonuses))
        {
            if (bonus.Reference!.place == BonusPlace.None) continue;
            while (bonus.NextGrade is { } grade)
            {
                var missing = Math.Max(0, grade.price.amount - Harbour.Points.Value);
                var gold = missing * rate.price.amount;
                // Missing points are bought with gold, within two limits. With 6 missing at 100
                // gold each, the 600 gold need at least 1200 in hand and an income of 2 a second.
                // If no points are missing, the sum is 0 and passes.
                if (gold > Harbour.Gold.Value * 0.5 || gold > Diary.Income * 300) break;
                // The exchange has to come before Buy, which needs the points to be there.
                Harbour.Gold.Increment(-gold);
                Harbour.Points.Increment(missing);
                if (!bonus.Buy(Harbour.Payer)) break;
                diary.Write($"{bonus.ReferenceId.Split('.')[^1]} {bonus.Grade}");
                spent += 2;
            }
        }

        return spent > 0 ? spent + Window : 0;
    }

    /// <summary>Gems go into hours of income as soon as there are enough.</summary>
    private double Warp()
    {
        var warp = ExtensionsBase.GetData<DataTimeWarp>(ReferenceType.TimeWarps, habits.Warp)!;
        var boosts = new[] { Earning, Speed }.Select(static id => ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, id)!).ToArray();
        // A clever player waits until the gems cover the boosts too: a warp of 50 with boosts of
        // 10 and 15 needs 75. Otherwise the boosts could eat up the gems for the warp.
        var price = warp.Reference!.price.amount + (habits.IsClever ? boosts.Sum(static boost => boost.Reference!.price!.amount) : 0);
        if (Harbour.Gems.Value < price) return 0;
        // Both are noted before the boosts start, so the diary measures the gain in minutes of the
        // income as it was without them.
        var (gold, income) = (Harbour.Gold.Value, Diary.Income);
        if (habits.IsClever) foreach (var boost in boosts) boost.Buy(Harbour.Payer, ads: false);
        if (!warp.Buy(Harbour.Payer)) return 0;
        diary.Write($"{warp.ReferenceId.Split('.')[1]} of income{Worth(Harbour.Gold.Value - gold, income)}");
        return Window;
    }
}
