using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The player's crops, and the two factors that hold for all plots.</summary>
public class DataPlants() : DataCollection<DataPlant>(ReferenceType.Plants), ISubscriber
{
    public event Action? OnProfitGlobalModChanged;
    public event Action? OnIntervalGlobalModChanged;

    /// <summary>What seeds and bonuses make of the gold of every plot.</summary>
    public double IncomeProfitGlobalMod { get; private set; } = 1;

    /// <summary>What bonuses make of every interval.</summary>
    public double IncomeIntervalGlobalMod { get; private set; } = 1;

    /// <summary>Without those that another version of the game has left in the file.</summary>
    public IEnumerable<DataPlant> Plants => Items.Cast<DataPlant>().Where(static plant => plant.Reference != null);

    public override void Init()
    {
        base.Init();
        ExtensionsBase.GetDatas<DataCollection>(ReferenceType.TimeBonuses)!.OnChangedCollection += UpdateProfitGlobalMod;
        ExtensionsBase.GetDatas<DataCollection>(ReferenceType.PermatentBonuses)!.OnChangedCollection += ProfileLoaded;
        DataLorrish.Current.Seeds.OnChangedItem += UpdateProfitGlobalMod;
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) ProfileLoaded();
    }

    public void ProfileLoaded()
    {
        UpdateProfitGlobalMod();
        UpdateIntervalGlobalMod();
    }

    private void UpdateProfitGlobalMod()
    {
        var seeds = DataLorrish.Current.Seeds.Value;
        var earning = Bonus(SettingName.Earning);
        var worth = seeds * Bonus(SettingName.Weight) / 100;
        var total = (worth + 1) * earning;
        if (total == IncomeProfitGlobalMod) return;
        Log.Info($"Seeds give {worth.ToFormatNumberLorrish(3)}(+1); EarningBonus: {earning}; total {total.ToFormatNumberLorrish(3)}");
        IncomeProfitGlobalMod = total;
        OnProfitGlobalModChanged?.Invoke();
    }

    private void UpdateIntervalGlobalMod()
    {
        var factor = Bonus(SettingName.Accelerate);
        if (factor == IncomeIntervalGlobalMod) return;
        IncomeIntervalGlobalMod = factor;
        OnIntervalGlobalModChanged?.Invoke();
    }

    /// <summary>After many weeks the factors leave the range of their numbers; gold must stay a number.</summary>
    private static double Bonus(SettingName name) => Math.Min(VelmoreBase.SummaryInfo?.GetSummary(name)?.Bonus ?? 1, float.MaxValue);
}
