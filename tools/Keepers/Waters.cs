/*
 * Gives Keeper a running epoch game and short ways to its epochs, creatures, bonuses and money.
 * The constructor starts the game through Open; after that, Live moves time on and pays the coins.
 * The properties are static and look their data up at each use, so they need a game that has been
 * opened.
 */
using Varnok.Balance;

namespace Varnok.Keepers;

/// <summary>The epoch game without its screens.</summary>
public sealed class Waters : FastGame
{
    private static readonly string[] Services =
    [
        "Coroutines", "EventsQueue", "Files", "JsonParcer", "Localization", "ResourcesLoader", "ReferencesContainer", "SummaryInfo",
        "Profile", "RankSystem", "CaseGenerator", "InGameShop",
    ];

    public Waters(double days, string? folder = null) : base("epoch", Services, days, folder) => Open();

    public static DataEpochsPentrix Epochs => Datas<DataEpochsPentrix>(ReferenceType.Epochs);
    public static DataUnitsPentrix Units => Datas<DataUnitsPentrix>(ReferenceType.Units);
    public static DataPermanentBonuses Bonuses => Datas<DataPermanentBonuses>(ReferenceType.PermatentBonuses);
    public static DataResource Coins => Resource("resources.pentrix.coins");
    public static DataResource Gems => Resource("resources.pentrix.gems");

    /// <summary>Lets time pass in which the creatures earn, as their pictures on the board do.</summary>
    public void Live(double seconds)
    {
        Run(seconds);
        // The rate is read after Run, for the whole span: at 5 coins a second, 0.8 seconds bring
        // 4.
        Coins.Increment(Epochs.EarningInSecond * seconds);
    }
}
