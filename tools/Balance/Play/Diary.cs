using System.Text;

namespace Varnok.Balance;

/// <summary>Writes down what comes when, and how long nothing did.</summary>
public sealed class Diary(Harbour harbour, TextWriter output)
{
    /// <summary>Up to this time of play every piece of news gets a line of its own; later each session does.</summary>
    private const double Detailed = 3600;

    private Session _session = new(harbour.Begin);
    private double _lastNews;
    private double _gems;

    public List<Session> Sessions { get; } = [];

    /// <summary>The player's best ship.</summary>
    public long Level { get; private set; }

    public long Rank { get; private set; } = 1;
    public int Cells { get; private set; }
    public long Lanes { get; private set; }
    public double Gems => _gems;

    /// <summary>Gold that the best ships earn in a second when they are at sea.</summary>
    public static double Income => Harbour.Slots.Units.Where(static slot => slot.State != UnitState.Hidden)
        .Select(static slot => slot.DataUnit?.CurrentEarning ?? 0).OrderDescending().Take((int)Harbour.Slots.Spawns).Sum();

    private static long Place => ExtensionsBase.GetData<DataTop>(ReferenceType.Tops, "tops.earnings")!.Place + 1;

    /// <summary>A session begins.</summary>
    public void Open()
    {
        _session = new Session(harbour.Now);
        Sessions.Add(_session);
        _lastNews = harbour.Played;
        _gems = Harbour.Gems.Value;
        if (Cells == 0) (Cells, Lanes) = (Harbour.Slots.Items.Count, Harbour.Slots.Spawns);
        output.WriteLine($"\nday {(harbour.Now.Date - harbour.Begin.Date).Days + 1}, {harbour.Now:HH:mm}");
    }

    public void Away(double gold) => _session.Away = gold / Math.Max(Income, 1);

    /// <summary>Looks what has changed in the last moment of play.</summary>
    public void Pass(double seconds, bool isBusy, bool isStuck)
    {
        _session.Length += seconds;
        if (!isBusy) _session.Idle += seconds;
        if (isStuck) _session.Stuck += seconds;
        var gems = Harbour.Gems.Value - _gems;
        _gems += gems;
        _session.GemsEarned += Math.Max(gems, 0);
        _session.GemsSpent += Math.Max(-gems, 0);

        if (Harbour.Units.MaxLevel > Level) Write($"ship {Level = Harbour.Units.MaxLevel}");
        if (VelmoreBase.RankSystem?.Current?.Level > Rank) Write($"rank {Rank = VelmoreBase.RankSystem.Current.Level}");
        if (Harbour.Slots.Items.Count > Cells) Write($"cell {Cells = Harbour.Slots.Items.Count}");
        if (Harbour.Slots.Spawns > Lanes) Write($"lane {Lanes = Harbour.Slots.Spawns}");
        _session.Quiet = Math.Max(_session.Quiet, harbour.Played - _lastNews);
    }

    public void Write(string news)
    {
        _lastNews = harbour.Played;
        _session.News.Add(news);
        if (harbour.Played <= Detailed)
            output.WriteLine($"  {Time(harbour.Played),6}  {news,-28} gold {Short(Harbour.Gold.Value),6}   income {Short(Income),6}/s   next ship {Next()}");
    }

    /// <summary>The session is over.</summary>
    public void Close()
    {
        var session = _session;
        if (harbour.Played > Detailed && session.News.Count > 0) output.WriteLine("  new: " + Joined(session.News));
        output.WriteLine($"  {session.Length / 60:0} min: ship {Level}, rank {Rank}, {Cells} cells, {Lanes} lanes, place {Place}; "
            + $"income {Short(Income)}/s, gold {Short(Harbour.Gold.Value)}, next ship {Next()}; gems {_gems:0} (+{session.GemsEarned:0} -{session.GemsSpent:0}); "
            + (session.Away > 0 ? $"away earned {session.Away / 60:0} min of income; " : "")
            + $"nothing new for {Time(session.Quiet)}, nothing to do {session.Idle / session.Length:0%}, board stuck {session.Stuck / session.Length:0%}");
    }

    private static string Time(double seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    private static string Short(double number) => number.ToFormatNumber(3, 1, true);

    /// <summary>What the button beside the board asks for, and how long the ships need for that.</summary>
    private static string Next()
    {
        if (new ReferenceSettingsLevelHelper().CurrentFastBuyUnitId is not { } id) return "-";
        var price = Harbour.Units.GetItem<DataUnitMerge>(id)!.Reference!.Price.GetAmount(Harbour.Payer);
        return $"{Short(price)} = {price / Math.Max(Income, 1):0} s";
    }

    /// <summary>"ship 12" and "ship 13" read as "ship 12 13".</summary>
    private static string Joined(List<string> news)
    {
        var text = new StringBuilder();
        foreach (var group in news.GroupBy(static entry => entry.Split(' ')[0]))
            text.Append(text.Length > 0 ? ", " : "").Append(group.Key).Append(' ').AppendJoin(' ', group.Select(entry => entry[group.Key.Length..].Trim()));
        return text.ToString();
    }
}
