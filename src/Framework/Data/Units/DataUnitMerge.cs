using Varnok.Engine;

namespace Varnok;

/// <summary>How many units of a level the player has bought and ever had. Those on the board are a currency, too.</summary>
public class DataUnitMerge : Data<ReferenceUnit>
{
    private readonly Callbacks _merged = new();
    private DataSlots? _dataSlots;
    private DataUnitMerge? _nextUnit;
    private bool _isTopTold;
    private DataBonusSummary? _earning;
    private DataBonusSummary? _speed;

    /// <summary>A merge has made a unit of this level.</summary>
    public event Action OnMerge
    {
        add => _merged.Add(value);
        remove => _merged.Remove(value);
    }

    /// <summary>Bought in the shop.</summary>
    public long BuyNumber { get; set; }

    /// <summary>Ever obtained: bought, found, merged, upgraded.</summary>
    public long OwnNumber { get; set; }

    /// <summary>Whether the player has seen the unit in the collection.</summary>
    public bool Showed { get; set; }

    public long Level => Reference?.level ?? 0;

    /// <summary>Shop rows show no sale label for units.</summary>
    public string Bonus => "";

    /// <summary>How many of these units stand on the board or are at sea.</summary>
    public int Amount => Slots?.Units.Count(slot => slot.UnitId == ReferenceId) ?? 0;

    public override long PriceDependenceValue => BuyNumber;

    /// <summary>What two of these merge into; nothing at the top of the ladder.</summary>
    public virtual DataUnitMerge? NextUnit
    {
        get
        {
            _nextUnit ??= (DataCollection as DataUnitsMerge)?.ItemsByLevel.GetValueOrDefault(Level + 1);
            if (_nextUnit != null || _isTopTold) return _nextUnit;
            _isTopTold = true;
            Log.Info($"Next level not found: {Id}: {Level + 1}");
            return null;
        }
    }

    /// <summary>Gold per second, with all bonuses.</summary>
    public double CurrentEarning => WithBonus(SettingName.Earning, ref _earning);

    public float CurrentSpeed => WithBonus(SettingName.Speed, ref _speed);

    /// <summary>Nobody bought more than he ever had: a damaged number would make the price absurd.</summary>
    protected internal override void OnLoaded() => BuyNumber = Math.Clamp(BuyNumber, 0, Math.Max(0, OwnNumber));

    /// <summary>The board on which these units stand.</summary>
    protected virtual DataSlots? Slots => _dataSlots ??= ExtensionsBase.GetDatas<DataSlots>(ReferenceType.Slots);

    /// <summary>What the unit has earned since a moment. Nothing is credited.</summary>
    public double GetEarning(double lastEarnedTS) => CurrentEarning * Since(lastEarnedTS);

    /// <summary>Credits what the unit has earned since a moment, times a factor.</summary>
    public virtual double Earning(double lastEarnedTS, float k)
    {
        var earned = GetEarning(lastEarnedTS) * k;
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")?.Increment(earned);
        return earned;
    }

    /// <summary>
    /// Buys a unit into an empty slot: for the shop's present price as a closed box, or fast, for gold and open. For an
    /// advertisement the unit comes when that was watched, and the slot waits for it.
    /// </summary>
    public bool Buy(IPayer payer, DataSlot slot, bool fastBuy)
    {
        if (Reference is not { } row) return false;
        var price = fastBuy ? row.price : row.GetPrice(payer);
        if (!price.Check(payer)) return false;
        if (price is ReferencePriceAds ads)
        {
            return Watch(ads, payer, slot, promised =>
            {
                (DataCollection as DataUnitsMerge)?.DropAdsUnit();
                Enter(promised);
            });
        }

        if (!price.Pay(payer)) return false;
        Enter(slot);
        return true;

        void Enter(DataSlot free)
        {
            free.SetUnit(ReferenceId, fastBuy ? UnitAction.BoughtFast : UnitAction.Bought);
            BuyNumber++;
            Send();
        }
    }

    /// <summary>
    /// Exchanges the unit in a slot for the one that its upgrade gives: at once for gems, or when an advertisement was
    /// watched, which the callback hears. Where there is nothing to upgrade to, nothing is charged.
    /// </summary>
    public bool LevelUp(IPayer payer, DataSlot slot, bool ads, Action<bool>? callback = null)
    {
        if (Reference is not { LevelUpUnit: { } better } row) return false;
        if (ads)
        {
            return Watch(row.priceLevelUpAds, payer, slot, promised =>
            {
                promised.SetUnit(better.Id, UnitAction.BoughtFast);
                callback?.Invoke(true);
            });
        }

        if (!row.priceLevelUpInGems.Pay(payer)) return false;
        slot.SetUnit(better.Id, UnitAction.BoughtFast);
        return true;
    }

    /// <summary>Counts a unit that was obtained. Slots call it.</summary>
    public void IncrementOwnNumber(bool merged)
    {
        OwnNumber++;
        Send();
        if (merged) _merged.Call();
    }

    public override bool CheckPay(IPrice price, IPayer payer, long count) => price.GetAmount(payer, count) <= Amount;

    /// <summary>Takes units off the board, in the order of the slots; none when they are too few.</summary>
    public override bool Pay(IPrice price, IPayer payer, long count)
    {
        if (Slots is not { } slots || !CheckPay(price, payer, 1)) return false;
        var left = price.GetAmount(payer, 1);
        foreach (var slot in slots.Units.Where(slot => slot.UnitId == ReferenceId).ToArray())
        {
            slot.SetUnit("", UnitAction.Removed);
            if (--left <= 0) return true;
        }

        return false;
    }

    /// <summary>A clock that was set back takes nothing away.</summary>
    private static double Since(double time) => Math.Max(0, ExtensionMethods.CurrentTime() - time);

    /// <summary>
    /// Keeps the slot for what the player was promised while the advertisement runs. If its content was moved all the
    /// same, the slot where such a content lies now takes its part.
    /// </summary>
    private bool Watch(ReferencePriceAds price, IPayer payer, DataSlot slot, Action<DataSlot> watched)
    {
        var content = slot.UnitId;
        slot.Held = true;
        return price.Pay(payer, success =>
        {
            slot.Held = false;
            if (!success) return;
            var promised = slot.UnitId == content ? slot : Slots?.All.FirstOrDefault(other => other.UnitId == content && !other.Held);
            if (promised != null) watched(promised);
            else Log.Error($"There is no place for what an advertisement promised: {ReferenceId}");
        });
    }

    private float WithBonus(SettingName name, ref DataBonusSummary? summary)
    {
        summary ??= VelmoreBase.SummaryInfo?.GetSummary(name);
        return (Reference?.settings[name].current ?? 0) * (summary?.Bonus ?? 1);
    }
}
