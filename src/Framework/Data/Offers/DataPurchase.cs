using Varnok.Engine;

namespace Varnok;

/// <summary>How often the player was granted an offer. It is owned while that is above 0.</summary>
public class DataPurchase : Data<ReferencePurchase>
{
    private const int SalePeriodsToStartAfresh = 7;

    private string _price = "";

    public long Count { get; set; }

    /// <summary>Currency code of the price.</summary>
    public string ISO { get; set; } = "";

    [Saved("fullPrice")]
    private string _fullPrice = "";

    /// <summary>The price as offers show it. Where no store has named one, the offer's own text says what it costs.</summary>
    public string FullPrice
    {
        get => _fullPrice.Length > 0 ? _fullPrice : Label("");
        set => _fullPrice = value;
    }

    [NotSaved]
    public decimal LocalizedPrice { get; set; }

    public string Price
    {
        get => _price;
        set
        {
            _price = value;
            FullPrice = Label(value);
        }
    }

    /// <summary>The store's transactions that were granted; null until the first.</summary>
    public List<string>? Transactions { get; private set; }

    /// <summary>Granted for good: such an offer is not made twice.</summary>
    public bool IsOwned => Count > 0 && Reference is { productType: not ProductType.Consumable };

    /// <summary>Seconds until a present can be taken again; not above 0 if that is now.</summary>
    public double Wait => Reference?.periodicRequirement?.Left ?? -1;

    /// <summary>
    /// Grants the offer once. A transaction that was granted before is not granted again. An offer that no store sells
    /// has no transaction: leave the id empty.
    /// </summary>
    public void Final(IPayer payer, string transactionId = "")
    {
        if (transactionId.Length > 0)
        {
            if (Transactions?.Contains(transactionId) == true)
            {
                Log.Warning($"Purchase: {ReferenceId} was granted already for {transactionId}");
                return;
            }

            (Transactions ??= []).Add(transactionId);
        }

        Log.Info($"Purchase: {ReferenceId} final!");
        Count++;
        Reference?.Final(payer);
        Reference?.periodicRequirement?.Update(payer);
        Send();
    }

    /// <summary>
    /// Grants an offer that no store sells: what is owned not again, a present once in its period, a sale once in its time.
    /// </summary>
    public bool Take(IPayer payer)
    {
        if (IsOwned || Wait > 0 || (Reference?.saleRequirement != null && SaleLeftTime(payer) <= 0)) return false;
        // The sale is over before anybody hears of the grant.
        Reference?.saleRequirement?.UpdateByPercent(1);
        Final(payer);
        return true;
    }

    /// <summary>Withdraws the offer.</summary>
    public void Return(IPayer payer)
    {
        Count = 0;
        Reference?.Return(payer);
        Send();
    }

    public override float GetBonus(SettingName name) => Count > 0 ? Reference?.settings?[name].current ?? 0 : 0;

    /// <summary>Seconds left of the sale. One that never started, or ended long ago, starts when it is looked at.</summary>
    public double SaleLeftTime(IPayer payer)
    {
        if (Reference?.saleRequirement is not { } sale) return -1;
        if (sale.DataResource != null && Math.Abs((float)sale.Left) > (float)SalePeriodsToStartAfresh * sale.seconds) sale.Update(payer);
        return sale.Left;
    }

    /// <summary>Grants the rewards again when their period has passed, and tells which; nothing before.</summary>
    public ReferenceRewardsUniversal? GetPeriodic(IPayer payer)
    {
        if (Reference is not { periodicRequirement: { } period, rewards: { } rewards } || !period.Check(payer)) return null;
        rewards.Pay(payer);
        period.Update(payer);
        return rewards;
    }

    private string Label(string price) => Reference is { costLabel.Length: > 0 } row ? row.costLabel.Translate().Format(price) : price;
}
