namespace Varnok.Balance;

/// <summary>The merge game, with its ships at sea and the lessons for new players.</summary>
public sealed class Harbour : FastGame
{
    private static readonly string[] Services =
    [
        "Coroutines", "EventsQueue", "Files", "JsonParcer", "Localization", "ResourcesLoader", "ReferencesContainer", "SummaryInfo",
        "Profile", "RankSystem", "CaseGenerator", "DailyBonus", "InGameShop", "LocalLeague",
    ];

    public Harbour(double days, string? folder = null, int seed = 1) : base("merge", Services, days, folder, seed) => Open();

    public Fleet Fleet { get; private set; } = null!;

    public static DataSlots Slots => Datas<DataSlots>(ReferenceType.Slots);
    public static DataUnitsMerge Units => Datas<DataUnitsMerge>(ReferenceType.Units);
    public static DataTutorial Tutorial => ExtensionsBase.GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main")!;
    public static DataResource Gold => Resource("resources.gold");
    public static DataResource Gems => Resource("resources.gems");
    public static DataResource Points => Resource("resources.premium");

    protected override void Open()
    {
        base.Open();
        Screens.Heard += Teach;
        Fleet = new Fleet(Slots);
        Run(1);
    }

    /// <summary>The lessons for a new player count what is done, as the panel that shows them would.</summary>
    private static void Teach(Message message)
    {
        if (Tutorial is { IsCompleted: false } lessons && lessons.CurrentStep?.message == message) lessons.IncrementAmount();
    }
}
