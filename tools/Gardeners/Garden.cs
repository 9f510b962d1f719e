using Varnok.Balance;
using Varnok.LORRISH;

namespace Varnok.Gardeners;

/// <summary>The crop-growing game. Each plot has somebody who looks at it, as the garden's widgets do.</summary>
public sealed class Garden : FastGame
{
    private static readonly string[] Services =
    [
        "Coroutines", "EventsQueue", "Files", "JsonParcer", "Localization", "ResourcesLoader", "ReferencesContainer", "SummaryInfo",
        "Profile", "RankSystem", "DailyBonus",
    ];

    public Garden(double days, string? folder = null) : base("crops", Services, days, folder) => Open();

    public static DataLorrish Season => DataLorrish.Current;

    protected override void Open()
    {
        base.Open();
        Screens.AddSubscriber(new Finds());
    }

    /// <summary>Lets time pass in which the plots grow.</summary>
    public void Grow(double seconds)
    {
        Run(seconds);
        foreach (var plot in Season.Slots.Planted) plot.UpdateIncome();
        Season.UpdateNonIdleTimeStamp();
        Season.ChainAdsCheck();
        Season.QuestsCheck(Payer);
    }

    /// <summary>What the gold of a planted garden would be each second if somebody collected it all the time.</summary>
    public static double Income => Season.Slots.Planted.Sum(static plot => plot.IncomeValue / plot.IncomeInterval);
}

/// <summary>What comes out of a plot when gold is collected, and out of a box when it is opened.</summary>
public sealed class Finds : IItemSlot, ISubscriber
{
    public string Description { get; set; } = "";

    public void SpawnExp() => FastGame.Resource("resources.experience").Increment(25);

    public void SpawnBox() { }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.OpenBox || parameters.Get<DataPlant>() is not { } plant) return;
        var part = plant.GetRandomUpgradable(true, out var duplicate);
        if (duplicate) DataLorrish.Current.Gems.Increment(3);
        else plant.UpgradeAt(part);
    }
}
