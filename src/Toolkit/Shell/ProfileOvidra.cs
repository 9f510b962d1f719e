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

    /// <summary>Where the reader stopped in a chapter; null where nobody has read yet.</summary>
    public string? StationOf(string chapter) => Stations.GetValueOrDefault(chapter) is { } known
        ? (Rows.FirstOrDefault(row => row.Id == known) ?? Rows.FirstOrDefault(row => row.replaces.Contains(known)))?.Id
        : null;

    /// <summary>Is this the farewell, the last of all stations?</summary>
    public static bool IsFinished(string station) => Rows.LastOrDefault(static row => row.isStation)?.Id == station;

    /// <summary>The riddle that a station is, or that comes next. The last station is the farewell and no riddle.</summary>
    public static (int Number, int Total)? Place(string page)
    {
        var stations = Rows.Where(static row => row.isStation).ToList();
        var at = stations.FindIndex(row => row.Id == page);
        var total = stations.Count(static row => !row.isSign) - 1;
        return at < 0 ? null : (Math.Min(stations.Take(at).Count(static row => !row.isSign) + 1, total), total);
    }

    /// <summary>The colour of the chapter that a reader is in.</summary>
    public static Color? TintOf(IReadOnlyList<string> way)
    {
        var station = way.LastOrDefault(static page => Place(page) != null);
        return station == null ? null : Rows.TakeWhile(row => row.Id != station).Append(Rows.First(row => row.Id == station)).LastOrDefault(static row => row.tint != null)?.tint;
    }

    /// <summary>
    /// Keeps where the reader goes on: at the first riddle, and from then on behind the one that was solved last, be it an
    /// earlier one or of a later chapter. Who only looks at other riddles keeps the place.
    /// </summary>
    public void Remember(string chapter, string page)
    {
        var rows = Rows.ToList();
        var at = rows.FindIndex(row => row.Id == page);
        var known = rows.FindIndex(row => row.Id == StationOf(chapter));
        if (at < 0 || !(rows[at].isSolved || (known < 0 && rows[at].isStation))) return;
        var next = rows.FindIndex(at, static row => row.isStation);
        if (next < 0 || next == known) return;
        Stations[chapter] = rows[next].Id;
        Send();
    }

    public DataTutorials? Tutorials => _tutorials ??= ExtensionsBase.GetDatas<DataTutorials>(ReferenceType.Tutorials);
    public DataTutorial? Tutorial => _tutorial ??= Tutorials?.Items.FirstOrDefault() as DataTutorial;
    public DataPurchases? Purchases => _purchases ??= ExtensionsBase.GetDatas<DataPurchases>(ReferenceType.Purchases);
    public DataResources? Resources => _resources ??= ExtensionsBase.GetDatas<DataResources>(ReferenceType.Resources);
    public DataResource? Gold => _gold ??= ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold");
    public IRankSystem? Rank => _rank ??= ExtensionsBase.Instance<IRankSystem>(StaticType.RankSystem);
}
