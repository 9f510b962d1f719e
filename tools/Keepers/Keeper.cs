using Varnok.Balance;
using Varnok.UI.PENTRIX;

namespace Varnok.Keepers;

/// <summary>Plays as somebody with certain habits would, and writes down what was new.</summary>
public sealed class Keeper : IDisposable
{
    /// <summary>A bonus is bought when it costs no more than this share of the coins, or when it is dear but useful.</summary>
    private const double Spare = 0.35;

    /// <summary>Who has so many times the price of the largest creature for sale gets it in the shop, which takes some seconds.</summary>
    private const double Rich = 4;
    private const double WayToShop = 4;

    /// <summary>Seconds after which the first lessons are over.</summary>
    private const double Settled = 240;

    private readonly Habits _habits;
    private readonly TextWriter _output;
    private readonly List<long> _bought = [];
    private long _level;
    private long _epoch;

    private Keeper(Habits habits, TextWriter output, string? folder, double days)
    {
        _habits = habits;
        _output = output;
        Waters = new Waters(days, folder);
    }

    public Waters Waters { get; }

    /// <summary>What came when, in seconds of play and days since the first start.</summary>
    public List<(string What, double Played, double Days)> Diary { get; } = [];

    /// <summary>The longest time of play in which there was nothing to open, merge or buy, before a moment of play.</summary>
    public double LongestWait { get; private set; }

    /// <summary>The share of the first visit, from the fourth minute on, in which there was nothing to open, merge or buy.</summary>
    public double IdleShare { get; private set; } = double.NaN;

    /// <summary>What the creatures cost now that the player can buy for coins, in the order of their levels.</summary>
    public static IEnumerable<(long Level, double Price)> Prices =>
        Waters.Units.All.Where(static unit => unit.OwnNumber > 0 && unit.Level < Waters.Units.MaxLevel - 2).Select(static unit => (unit.Level, unit.Reference!.price.GetAmount(Payer))).Order();

    private static IPayer Payer => FastGame.Payer;

    public static Keeper Live(Habits habits, double days, TextWriter output, string? folder = null)
    {
        var player = new Keeper(habits, output, folder, days);
        player.Play(habits.First);
        player.LongestWait = player._longest;
        var end = player.Waters.Begin.AddDays(days);
        for (var day = player.Waters.Begin.Date; day < end; day = day.AddDays(1))
        {
            foreach (var (hour, minutes) in habits.Day)
            {
                var time = day.AddHours(hour);
                if (time <= player.Waters.Now || time >= end) continue;
                player.Waters.Leave(time);
                player.Play(minutes);
            }
        }

        return player;
    }

    /// <summary>When something was new for the first time, in seconds of play; never for what did not come.</summary>
    public double When(string what) => Diary.Find(entry => entry.What == what) is { What: not null } entry ? entry.Played : double.PositiveInfinity;

    public void Dispose() => Waters.Dispose();

    private double _longest;
    private double _idle;

    private void Play(double minutes)
    {
        var tutorial = ExtensionsBase.GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main")!;
        if (!tutorial.IsCompleted) tutorial.Complete();
        if (Waters.Epochs.GetOfflineEarningValue() > 0) Waters.Epochs.OfflineEarning(_habits.Watches ? 2 : 1);
        _output.WriteLine($"-- day {(Waters.Now - Waters.Begin).TotalDays:0.00}: coins {Short(Waters.Coins.Value)}, +{Short(Waters.Epochs.EarningInSecond)}/s, gems {Waters.Gems.Value:0}, rank {VelmoreBase.RankSystem!.Current!.Level}, level {Waters.Units.MaxLevel}, book {Waters.Units.CollectedCount}/{Waters.Units.All.Count()}");
        var (rests, deeds) = (0, 0);
        for (var end = Waters.Played + (minutes * 60); Waters.Played < end;)
        {
            Waters.Live(_habits.Pause);
            while (Waters.Screens.Close() != null) { }
            Tap();
            var isBusy = Open() || Merge() || Buy();
            _idle = isBusy ? 0 : _idle + _habits.Pause;
            _longest = Math.Max(_longest, _idle);
            if (Waters.Played > Settled && isBusy) deeds++;
            else if (Waters.Played > Settled) rests++;
            Improve();
            Note();
        }

        if (double.IsNaN(IdleShare)) IdleShare = rests / Math.Max(1.0, rests + deeds);
        var prices = Prices.Select(static unit => unit.Price).ToArray();
        _bought.Sort();
        if (_bought.Count > 0) _output.WriteLine($"   bought {_bought.Count}, half of them of level {_bought[_bought.Count / 2]} or more, the best of level {_bought[^1]}");
        _bought.Clear();
        _output.WriteLine($"   nothing to do in {rests / Math.Max(1.0, rests + deeds):0%} of the time; {prices.Length} for sale, {prices.Zip(prices.Skip(1)).Count(static pair => pair.First > pair.Second)} of them dearer than the next, from {Short(prices.FirstOrDefault())} to {Short(prices.LastOrDefault())}");
    }

    private void Tap()
    {
        var best = Waters.Epochs.All.SelectMany(static epoch => epoch.DataSlots.Units).Where(static slot => slot.State == UnitState.Normal).MaxBy(static slot => slot.DataUnit!.Level);
        if (best != null) Waters.Coins.Increment(best.DataUnit!.CurrentEarning * _habits.Taps);
    }

    private static bool Open()
    {
        foreach (var epoch in Waters.Epochs.All)
        {
            if (epoch.DataSlots.Units.FirstOrDefault(static slot => slot.State == UnitState.Hidden) is { } egg)
            {
                egg.SetState(UnitState.Normal);
                return true;
            }

            if (epoch is { Available: true, Reference.autoSpawn: false } && epoch.Generate(UnitState.None, UnitAction.Generated)) return true;
        }

        return false;
    }

    /// <summary>The best pair first: that makes room on the boards below.</summary>
    private static bool Merge()
    {
        foreach (var epoch in Waters.Epochs.All.Reverse())
        {
            foreach (var pair in epoch.DataSlots.Units.Where(static slot => slot.State == UnitState.Normal).GroupBy(static slot => slot.UnitId).Where(static same => same.Count() > 1).OrderByDescending(static same => same.First().DataUnit!.Level))
            {
                var row = (ReferenceUnitPentrix)pair.First().DataUnit!.Reference!;
                if (row.NextUnits.Count > 1 && epoch.Branch.Length == 0) epoch.SetBranch(row.NextUnits.Keys.ElementAt((int)epoch.Epoch % 2));
                else if (row.NextUnits.Count > 1 && ItemUnitPentrix.IsFreeAgain(epoch.Epoch)) epoch.SetBranch(GetMissing(epoch));
                if (row.NextUnit is not { } next)
                {
                    // Two of the last level make room where nobody else can.
                    if (epoch is not { DataSlots.Free: 0, CanMerge: false }) continue;
                    pair.First().SetUnit("", UnitAction.Removed);
                    return true;
                }

                var target = next.epoch == epoch.Epoch ? pair.First() : Waters.Epochs.GetEpochByNumber(next.epoch)!.DataSlots.GetFree();
                if (target == null) continue;
                foreach (var slot in pair.Take(2)) slot.SetUnit("", UnitAction.Removed);
                target.SetUnit(next.Id, UnitAction.Merged);
                Waters.Epochs.GetEpochByNumber(next.epoch)!.Get(Payer);
                if (ExtensionsBase.GetData<DataFeature>(ReferenceType.Features, "features.mergeslider")!.Opened(Payer)) next.RewardOnCreate.Pay(Payer);
                return true;
            }
        }

        return false;
    }

    /// <summary>The family of an epoch that is not complete in the book.</summary>
    private static string GetMissing(DataEpochPentrix epoch) =>
        Waters.Units.All.First(unit => unit.OwnNumber == 0 && unit.Reference!.epoch == epoch.Epoch).Reference!.branch;

    private bool Buy()
    {
        var largest = Waters.Units.All.Where(static unit => unit.OwnNumber > 0 && unit.Level < Waters.Units.MaxLevel - 2).MaxBy(static unit => unit.Level);
        if (largest != null && Waters.Coins.Value > Rich * largest.Reference!.price.GetAmount(Payer) && Take(largest))
        {
            Waters.Live(WayToShop);
            return true;
        }

        return Waters.Units.GetBestBuy(Payer) is DataUnitPentrix unit && Take(unit);
    }

    private bool Take(DataUnitPentrix unit)
    {
        if (unit.DataEpoch is not { DataSlots: { Free: > 0 } slots } || !unit.Reference!.price.Check(Payer) || !unit.Buy(Payer, slots.GetFree()!, fastBuy: true)) return false;
        _bought.Add(unit.Level);
        return true;
    }

    private static void Improve()
    {
        var cheapest = Waters.Bonuses.Items.OfType<DataPermanentBonus>().Where(static bonus => bonus is { Draw: true, NextGrade: not null }).MinBy(static bonus => bonus.NextGrade!.price.amount);
        if (cheapest?.NextGrade!.price.amount < Math.Max(Waters.Coins.Value * Spare, Waters.Epochs.EarningInSecond * 30)) cheapest.Buy(Payer);
    }

    private void Note()
    {
        if (Waters.Units.MaxLevel > _level) Write($"level {_level = Waters.Units.MaxLevel}");
        if (Waters.Epochs.Max > _epoch) Write($"epoch {_epoch = Waters.Epochs.Max}");
    }

    private void Write(string what)
    {
        Diary.Add((what, Waters.Played, (Waters.Now - Waters.Begin).TotalDays));
        _output.WriteLine($"   {TimeSpan.FromSeconds(Waters.Played):h\\:mm\\:ss} {what}, boards {string.Join(' ', Waters.Epochs.All.Select(static epoch => epoch.DataSlots.Units.Count()))}");
    }

    private static string Short(double number) => number.ToFormatNumber(3, 1, true);
}
