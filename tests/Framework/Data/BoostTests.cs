/*
 * Checks boosts for a time, the random offers that sell them or golden boxes, the summary that
 * folds bonuses into a factor, and the checker that announces a boost's end. Each test gets a
 * started Career on the small tables built at the end of the class, and a Generator that notes the
 * boxes it is given. Purchases go through the career's payer; those for an advertisement stay open
 * until the test calls Store.End. Time moves by Pass, Restart or running the host.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class BoostTests : IDisposable
{
    private const string Boost = "timeBonuses.earningboost";

    private readonly Career _career;
    private readonly Generator _generator;

    public BoostTests()
    {
        _career = new Career(Tables).Start();
        _generator = new SceneObject("generator").AddComponent<Generator>();
    }

    /// <summary>
    /// Looked up at each use, so that after a restart it is the record of the new run and not the
    /// old one.
    /// </summary>
    private DataTimeBonus Earning => _career.Record<DataTimeBonus>(ReferenceType.TimeBonuses, Boost);

    /// <summary>
    /// Rounded to whole seconds, so that a fraction already gone by doesn't spoil a comparison.
    /// </summary>
    private double Left => Math.Round(Earning.Left.current);

    public void Dispose() => _career.Dispose();

    [Fact]
    public void TimeIsAddedUpToTheCap()
    {
        Assert.Equal(0, Earning.GetBonus(SettingName.Earning));
        var left = new List<double>();
        for (var i = 0; i < 4; i++)
        {
            // Three purchases of 300 seconds reach the cap of 900, and the fourth is refused.
            Assert.Equal(i < 3, Earning.Buy(_career.Payer, ads: false));
            left.Add(Left);
        }

        Assert.Equal([300, 600, 900, 900], left);
        // Three times 2 gems are gone from 10; the refused purchase cost nothing.
        Assert.Equal((1, 4), (Earning.GetBonus(SettingName.Earning), _career.Gems));
        _career.Player.Resource("resources.gems").Set(1);
        Assert.False(Earning.Buy(_career.Payer, ads: false));
        _career.Restart(1);
        Assert.Equal(0, Earning.GetBonus(SettingName.Earning));
        Earning.Activate();
        // The 900 seconds have run out while away, so this is one fresh duration and not a sum.
        Assert.Equal(300, Left);
    }

    [Fact]
    public void AnAdvertisementGivesTimeOnlyWhenItWasWatched()
    {
        var outcomes = new List<bool>();
        // True means here that the video has begun. Whether it was watched comes later, through
        // the callback.
        Assert.True(Earning.Buy(_career.Payer, ads: true, outcomes.Add));
        _career.Store.End(watched: false);
        Assert.Equal(0, Earning.EndTS);
        Earning.Buy(_career.Payer, ads: true, outcomes.Add);
        _career.Store.End(watched: true);
        Assert.Equal(300, Left);
        _career.Store.Available = false;
        // Without a video Buy fails at once, and still reports false to the callback: that is the
        // third outcome.
        Assert.False(Earning.Buy(_career.Payer, ads: true, outcomes.Add));
        Assert.Equal([false, true, false], outcomes);
    }

    [Fact]
    public void AnOfferDeliversGoldenBoxesAndCountsItsPrice()
    {
        var offer = _career.Record<DataRandomBonus>(ReferenceType.RandomBonuses, "boxes");
        Assert.True(offer.Buy(_career.Payer, ads: false));
        offer.Buy(_career.Payer, ads: true);
        _career.Store.End(watched: false);
        // All three come from the purchase with gems: a Count of 2.5 is taken up to 3, and the
        // video that wasn't watched adds none.
        Assert.Equal([1, 1, 1], _generator.Boxes);
        _career.Restart();
        offer = _career.Record<DataRandomBonus>(ReferenceType.RandomBonuses, "boxes");
        Assert.True(offer.Buy(_career.Payer, ads: false));
        // One purchase before the restart and one after it, so the count is kept on the disk.
        Assert.Equal(new Dictionary<string, long> { ["boxes.price"] = 2 }, offer.Boughts);
    }

    [Fact]
    public void AnOfferOfEarningsProlongsTheBoostAtTheBoostsPrice()
    {
        var offer = _career.Record<DataRandomBonus>(ReferenceType.RandomBonuses, "earning");
        Assert.True(offer.Buy(_career.Payer, ads: false));
        // The offer's own price is 1 gem, but 2 are taken, the price of the boost: 10 − 2 = 8. The
        // purchase is counted under the offer's price all the same.
        Assert.Equal((300, 8, 1), (Left, _career.Gems, offer.Boughts["earning.price"]));
        // One gem would pay the offer's own price but not that of the boost, so the refusal shows
        // which one is asked.
        _career.Player.Resource("resources.gems").Set(1);
        Assert.False(offer.Buy(_career.Payer, ads: false));
    }

    /// <summary>
    /// The wind gives 0.25 and the boost 1, each as a factor on top of 1. Multiplied that is 1.25 ×
    /// 2 = 2.5, and 1.25 once the boost is over. Added to a base of 1 it is 1 + 1.25 + 2 = 4.25,
    /// and then 1 + 1.25 + 1 = 3.25.
    /// </summary>
    [Theory]
    [InlineData(true, 2.5f, 1.25f)]
    [InlineData(false, 4.25f, 3.25f)]
    public void BonusesAreFoldedIntoOneFactor(bool multiply, float during, float after)
    {
        _career.Record<DataPermanentBonus>(ReferenceType.PermatentBonuses, "wind").Grade = 1;
        var summary = new DataBonusSummary
        {
            multiply = multiply,
            bonuses = [new() { id = "wind" }, new() { type = ReferenceType.TimeBonuses, id = Boost }],
        };
        var changes = 0;
        summary.OnChanged += () => changes++;
        // The counter is attached before Init, so the single change expected below covers Init and
        // Activate together.
        summary.Init();
        Earning.Activate();
        Assert.Equal((during, 1), (summary.Bonus, changes));
        // One second more than the boost lasts.
        _career.Pass(301);
        Assert.Equal(after, summary.Bonus);
        // Without bonuses both ways of folding give 1, which changes nothing.
        Assert.Equal(1, new DataBonusSummary { multiply = multiply }.Bonus);
    }

    [Fact]
    public void TheEndOfABoostIsAnnouncedOnce()
    {
        var lamp = new SceneObject("lamp", rect: true);
        var effect = lamp.AddComponent<ParticleEffect>(made => made.Settings = new() { Rate = 10 });
        var checker = new SceneObject("checker").AddComponent<TimeBonusChecker>(made =>
        {
            made.timeBonus = new(ReferenceType.TimeBonuses, Boost);
            made.effect = effect;
        });
        _career.Player.Host.Step(2);
        var changes = 0;
        Earning.OnChangedItem += () => changes++;
        Earning.EndTS = ExtensionMethods.CurrentTime() + 3;
        Earning.Send();
        Earning.Send();
        _career.Player.Host.Run(2);
        // One change for each Send; the checker has added none, as the boost still runs.
        Assert.Equal((2, true), (changes, effect.IsPlaying));
        _career.Player.Host.Run(2.5);
        // 4.5 seconds have passed and the boost lasted 3: its end adds one change, and no more
        // than one.
        Assert.Equal(3, changes);

        // One that ends while the checker is hidden is announced when it comes back.
        Earning.EndTS = ExtensionMethods.CurrentTime() + 3;
        Earning.Send();
        checker.Object.SetActive(false);
        _career.Player.Host.Run(5);
        // The fourth is the Send above. The end went by while the checker was hidden, and nobody
        // announced it.
        Assert.Equal(4, changes);
        checker.Object.SetActive(true);
        _career.Player.Host.Run(2);
        Assert.Equal(5, changes);
        checker.Object.Destroy();
        _career.Player.Host.Step();
        // A checker that still listened after being destroyed could fail here, and that would show
        // among the errors.
        Earning.Send();
        Assert.Empty(_career.Player.Host.Errors);
    }

    private static IEnumerable<ReferenceCollection> Tables()
    {
        // Grade 0 is empty and grade 1 gives 0.25, which is why the test of the summary sets Grade
        // to 1.
        var wind = new ReferencePermanentBonus { id = "wind", grades = new() { items = [new(), new() { settings = Values(SettingName.Earning, 0.25f) }] } };
        wind.OnFilled();
        var boost = Values(SettingName.Earning, 1);
        // 300 is what one purchase adds and 900 the cap; the tests above count on both.
        boost.Set(SettingName.Duration, new Clamper(0, 300, 900));
        return
        [
            new ReferencePermanentBonuses { items = [wind] },
            new ReferenceTimeBonuses { items = [new() { id = Boost, settings = boost, price = Cost(2, "boost"), adsPrice = Ads() }] },
            new ReferenceRandomBonuses
            {
                items =
                [
                    new() { id = "earning", price = Cost(1, "earning"), adsPrice = Ads() },
                    new() { id = "boxes", bonusType = RandomBonusType.GoldBox, price = Cost(1, "boxes"), adsPrice = Ads(), settings = Values(SettingName.Count, 2.5f) },
                ],
            },
        ];
    }

    private static Settings Values(SettingName name, float value) => new(new Dictionary<SettingName, Clamper> { [name] = new(value) });

    /// <summary>
    /// The id is the key under which Boughts counts: boxes becomes boxes.price.
    /// </summary>
    private static ReferencePriceResource Cost(double gems, string owner) => new(ReferenceType.Resources, "resources.gems", gems) { id = owner + ".price", category = "test" };

    private static ReferencePriceAds Ads() => new() { resourceId = "resources.ads", amount = -1 };

    /// <summary>
    /// Makes no boxes, but notes the kinds it is asked for, in order. Its StaticType marks it as
    /// the case generator.
    /// </summary>
    private sealed class Generator : StaticBehaviour, ICaseGenerator
    {
        public override StaticType StaticType => StaticType.CaseGenerator;
        public List<int> Boxes { get; } = [];
        public Action<bool>? OnEnableTimer { get; set; }
        public Action<Clamper, Clamper>? OnTimer { get; set; }

        public void Generate() { }

        public void AddToQueue(int kind) => Boxes.Add(kind);
    }
}
