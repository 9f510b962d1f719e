using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The player of the shell: the common records and its own.</summary>
public class ProfileOvidra : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("lorrish", new DataOvidra())];
}

/// <summary>What the shell keeps of the player, with short ways to the records that its exercises will need.</summary>
public class DataOvidra : DataCollection
{
    /// <summary>The first page of the riddles.</summary>
    private const string Book = "training";

    private DataTutorials? _tutorials;
    private DataTutorial? _tutorial;
    private DataPurchases? _purchases;
    private DataResources? _resources;
    private DataResource? _gold;
    private IRankSystem? _rank;

    private static IEnumerable<ReferencePage> Rows => ExtensionsBase.GetRefs<ReferenceOvidra>(ReferenceType.Ovidra)?.items ?? [];

    public override ReferenceType ReferenceType => ReferenceType.Ovidra;

    /// <summary>Where the reader goes on in each chapter, by the chapter's first page.</summary>
    [Saved]
    public Dictionary<string, string> Stations { get; private set; } = [];

    /// <summary>The riddles that the reader solved, by their pages.</summary>
    [Saved]
    public List<string> Solved { get; private set; } = [];

    /// <summary>The solved riddles; in a book from before they were kept, all up to the place where its reader stopped.</summary>
    public IReadOnlyList<string> AllSolved => Solved.Count > 0 || StationOf(Book) is not { } station ? Solved : [.. Riddles.TakeWhile(id => id != station)];

    /// <summary>All riddles in their order. The last station is the farewell and none.</summary>
    public static IReadOnlyList<string> Riddles => [.. Rows.Where(static row => row.isStation).Select(static row => row.Id).SkipLast(1)];

    /// <summary>Where the reader stopped in a chapter; null where nobody has read yet.</summary>
    public string? StationOf(string chapter) => Stations.GetValueOrDefault(chapter) is { } known
        ? (Rows.FirstOrDefault(row => row.Id == known) ?? Rows.FirstOrDefault(row => row.replaces.Contains(known)))?.Id
        : null;

    /// <summary>The page at which a chapter opens: where the reader stopped, and after the last riddle the puzzle of the day.</summary>
    public string OpeningOf(string chapter) => StationOf(chapter) switch
    {
        null => chapter,
        var station when IsFinished(station) => Rows.FirstOrDefault(static row => row.puzzle is { isDaily: true })?.Id ?? station,
        var station => station,
    };

    /// <summary>Is this the farewell, the last of all stations?</summary>
    public static bool IsFinished(string station) => Rows.LastOrDefault(static row => row.isStation)?.Id == station;

    /// <summary>The place of a station among all of them. The last station is the farewell and no riddle.</summary>
    public static (int Number, int Total)? Place(string page)
    {
        var stations = Rows.Where(static row => row.isStation).ToList();
        var at = stations.FindIndex(row => row.Id == page);
        return at < 0 ? null : (Math.Min(at + 1, stations.Count - 1), stations.Count - 1);
    }

    /// <summary>The colour of the chapter that a reader is in.</summary>
    public static Color? TintOf(IReadOnlyList<string> way)
    {
        var station = way.LastOrDefault(static page => Place(page) != null);
        return station == null ? null : Rows.TakeWhile(row => row.Id != station).Append(Rows.First(row => row.Id == station)).LastOrDefault(static row => row.tint != null)?.tint;
    }

    /// <summary>Where a reader who leaves from a page goes on: there, or after a solved riddle at the next. Null leaves it as it was.</summary>
    public static string? StationToRemember(string page)
    {
        var rows = Rows.ToList();
        return rows.SkipWhile(row => row.Id != page).FirstOrDefault() is { } shown && (shown.isStation || shown.isSolved)
            ? rows.SkipWhile(row => row != shown).FirstOrDefault(static row => row.isStation)?.Id
            : null;
    }

    /// <summary>Keeps the riddle that a page solves. A reader who only leafed there has solved nothing.</summary>
    public bool Solve(string page, IReadOnlyList<string> way)
    {
        if (!Rows.Any(row => row.Id == page && row.isSolved)) return false;
        var riddle = Rows.TakeWhile(row => row.Id != page).LastOrDefault(static row => row.isStation)?.Id;
        if (riddle == null || !way.Contains(riddle) || AllSolved.Contains(riddle)) return false;
        Solved = [.. AllSolved, riddle];
        return true;
    }

    public DataTutorials? Tutorials => _tutorials ??= ExtensionsBase.GetDatas<DataTutorials>(ReferenceType.Tutorials);
    public DataTutorial? Tutorial => _tutorial ??= Tutorials?.Items.FirstOrDefault() as DataTutorial;
    public DataPurchases? Purchases => _purchases ??= ExtensionsBase.GetDatas<DataPurchases>(ReferenceType.Purchases);
    public DataResources? Resources => _resources ??= ExtensionsBase.GetDatas<DataResources>(ReferenceType.Resources);
    public DataResource? Gold => _gold ??= ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold");
    public IRankSystem? Rank => _rank ??= ExtensionsBase.Instance<IRankSystem>(StaticType.RankSystem);
}
