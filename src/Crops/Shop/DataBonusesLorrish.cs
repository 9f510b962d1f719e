/*
 * Keeps the shop's offers in step with the grades that the player has, the plots that bear a crop
 * and the resources at hand. Init subscribes to those changes and makes the first grades. From
 * then on a Send, a new plant or the next season leads to GenerateGrades, which writes fresh
 * grades into the shared reference rows and then rebuilds ShopList from them. A change of
 * resources rebuilds nothing; it just asks the present offers whether they have become affordable.
 */
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The player's bonuses, and the list of those that the shop offers for gold and seeds.</summary>
public class DataBonusesLorrish : DataPermanentBonuses, ISubscriber
{
    private const string Permanent = "pBonus.profits.permanent";

    /// <summary>Bonuses of the whole garden that end with the season.</summary>
    private static readonly string[] Seasonal = ["pBonus.acceleration", "pBonus.profits", "pBonus.seeds", "pBonus.seeds.percent", "pBonus.seeds.profits"];

    /// <summary>The grade at which each bonus last got its grades.</summary>
    private readonly Dictionary<string, long> _lastGrades = [];

    /// <summary>
    /// While this is set, Send does nothing, so a run of changes ends in one rebuild.
    /// </summary>
    private bool _ignoreSend;

    /// <summary>What can be bought for gold and seeds, the cheapest first.</summary>
    public List<ShopItemData> ShopList { get; private set; } = [];

    // Nothing reads these two: they are kept for players' files.
    [Saved]
    private long BonusLevelAcceleration { get; set; }

    [Saved]
    private long BonusLevelProfits { get; set; }

    private ReferenceBonusesLorrish Table => (ReferenceBonusesLorrish)Reference!;

    private static DataSlotsLorrish Slots => DataLorrish.Current.Slots;

    protected override DataBonusLorrish NewRecord() => new();

    public override void Init()
    {
        base.Init();
        DataLorrish.Current.Resources.OnChangedCollection += ResourcesChanged;
        foreach (var plot in Slots.Plots) plot.OnPlantAdded += () => GenerateGrades(false);
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
        GenerateGrades(true);
    }

    public override void Send()
    {
        // Grades and offers are renewed before the base sends, so ShopList already fits the new
        // grades by then.
        if (_ignoreSend) return;
        GenerateGrades(false);
        base.Send();
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.NextSeason) ResetBonuses();
    }

    /// <summary>Gives each bonus whose grade has changed its next grades. Those of bare plots wait for a crop.</summary>
    public void GenerateGrades(bool initial)
    {
        var count = Table.shopItemsCount;
        Generate("pBonus.profits", (bonus, grade) => BonusGrades.Profits(bonus, grade, count));
        Generate("pBonus.seeds", static (bonus, _) => BonusGrades.SeedsWorth(bonus));
        var plots = Slots.Plots.ToArray();
        for (var i = 0; i < Table.slotProfitsStartValue.Count; i++)
        {
            // Start values and plots pair up by position, so there must not be more values than
            // plots.
            if (!initial && !plots[i].IsFilled) continue;
            var start = Table.slotProfitsStartValue[i];
            Generate($"pBonus.slot.profits.{i}", (bonus, grade) => BonusGrades.SlotProfits(bonus, grade, count, start));
        }

        Generate("pBonus.seeds.percent", (bonus, grade) => BonusGrades.SeedsPercent(bonus, grade, count));
        Generate("pBonus.seeds.profits", (bonus, grade) => BonusGrades.SeedsProfits(bonus, grade, count));
        Generate(Permanent, static (bonus, grade) => BonusGrades.Permanent(bonus, grade));
        ListOffers();
    }

    /// <summary>Tells when something has just become affordable.</summary>
    public void ResourcesChanged()
    {
        var news = false;
        // Reading JustGotMoney also stores the answer for next time, so no offer may be skipped: a
        // short-circuiting "or" would leave stale answers behind.
        foreach (var offer in ShopList) news |= offer.JustGotMoney;
        if (news) ExtensionsBase.Reaction(StaticType.UI, Message.ShopNotification);
    }

    /// <summary>The season takes all bonuses but the permanent one.</summary>
    public void ResetBonuses()
    {
        string[] ofPlots = [.. Slots.Plots.Select(plot => plot.Reference!).SelectMany(row =>
            new[] { row.automationBonusID, row.profitsBonusID, row.profitsSeedsBonusID, row.prices20BonusID })];
        var reset = ofPlots.Concat(Seasonal).Select(id => Dictionary.GetValueOrDefault(id)).OfType<DataBonusLorrish>().ToArray();
        foreach (var bonus in reset) bonus.Grade = 0;
        // A bare plot's bonus is passed over here, but its last noted grade, say 7, still differs
        // from 0, so its grades are made once a crop arrives.
        GenerateGrades(false);
        _ignoreSend = true;
        foreach (var bonus in reset) bonus.Send();
        _ignoreSend = false;
        Send();
    }

    private void Generate(string id, Func<ReferencePermanentBonus, long, IEnumerable<ReferenceBonusGrade>> grades)
    {
        // The fallback of -1 matches no grade, so a bonus at grade 0 gets its grades the first
        // time too.
        if (GetItem<DataBonusLorrish>(id) is not { Reference: { } row } bonus || _lastGrades.GetValueOrDefault(id, -1) == bonus.Grade) return;
        _lastGrades[id] = bonus.Grade;
        row.grades.Save([.. grades(row, bonus.Grade)]);
    }

    private void ListOffers()
    {
        var known = ShopList.Select(static offer => offer.ID).ToHashSet();
        // The first grade is the present one or grade 0, never an offer. At grade 3 with a count
        // of 10, profits have grades 3 to 13, and 4 to 13 are offered.
        ShopList = [.. Items.Cast<DataBonusLorrish>().Where(IsOffered)
            .SelectMany(static bonus => bonus.Reference!.grades.items.Skip(1).Where(grade => grade.level > bonus.Grade).Select(grade => new ShopItemData(bonus, grade)))
            .OrderBy(static offer => offer.Price.amount)];
        // A new offer starts out knowing whether it is affordable, so JustGotMoney would stay
        // silent about it; comparing IDs with the former list catches it.
        if (ShopList.Exists(offer => offer.EnoughMoney && !known.Contains(offer.ID))) ExtensionsBase.Reaction(StaticType.UI, Message.ShopNotification);
    }

    private static bool IsOffered(DataBonusLorrish bonus)
    {
        if (bonus.Reference is not { } row) return false;
        if (row.SlotAttachment && Slots.GetItem<DataSlotLorrish>($"slot.{row.slotGroup}") is not { IsFilled: true }) return false;
        // A fixed row of four grades, 0 to 3, is sold out at 3. A dynamic row moves along with the
        // grade, so its length says nothing about an end.
        return row.dynamic || bonus.Grade < row.grades.items.Count - 1;
    }
}
