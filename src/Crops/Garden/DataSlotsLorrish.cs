using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The plots of the player's garden.</summary>
public class DataSlotsLorrish() : DataCollection<DataSlotLorrish>(ReferenceType.Slots), ISubscriber
{
    /// <summary>Stored income for games that pay it in one sum; the garden's own gold waits on the plots.</summary>
    [Saved("idleIncome")]
    public double IncomeIdle { get; private set; }

    /// <summary>From back to front, without those that another version of the game has left in the file.</summary>
    public IEnumerable<DataSlotLorrish> Plots => ItemsSorted.Cast<DataSlotLorrish>().Where(static plot => plot.Reference != null);

    public IEnumerable<DataSlotLorrish> Planted => Plots.Where(plot => plot.IsFilled);

    public override double EarningPerSecond => Planted.Sum(plot => plot.IncomePerSecond);

    public override void Init()
    {
        base.Init();
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) foreach (var plot in Plots) plot.Bind();
        else if (message == Message.NextSeason) Clear();
    }

    /// <summary>Pays the plots what they earn by themselves in so many seconds. Gives the sum.</summary>
    public double TimeWarpIncome(long seconds)
    {
        var sum = EarningPerSecond * seconds;
        foreach (var plot in Planted) plot.AddAdditionalProfit(plot.IncomePerSecond * seconds);
        return sum;
    }

    public void DailyDoubleIncome()
    {
        foreach (var plot in Planted) plot.AddAdditionalProfit(-1);
    }

    public double GetIdleIncome()
    {
        IncomeIdle += Planted.Sum(plot => plot.GetReadyIncome());
        Send();
        return IncomeIdle;
    }

    /// <summary>Pays the stored income so many times over.</summary>
    public double GetIdleIncome(long coefficient)
    {
        if (IncomeIdle == 0) return 0;
        DataLorrish.Current.Gold.Increment(IncomeIdle * coefficient);
        IncomeIdle = 0;
        Send();
        return IncomeIdle;
    }

    public bool CollectIdleIncome(IPayer payer, IdleIncomeCollectType type)
    {
        if (type == IdleIncomeCollectType.Ads) return ((ReferenceSlotsLorrish)Reference!).offLineEarningAdsPrice.Pay(payer, OnPay);
        if (type != IdleIncomeCollectType.Normal) return false;
        GetIdleIncome(1);
        return true;
    }

    private void Clear()
    {
        foreach (var plot in Plots) plot.Clear();
    }

    private void OnPay(bool watched)
    {
        if (watched) GetIdleIncome(2);
    }
}

/// <summary>How the stored idle income is taken.</summary>
public enum IdleIncomeCollectType
{
    Normal = 1,
    Ads = 2,
}
