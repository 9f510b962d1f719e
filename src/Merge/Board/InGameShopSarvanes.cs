using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Carries out what the player buys. Shop rows and buttons only say what is wanted; here it is paid, delivered and heard.
/// </summary>
public class InGameShopSarvanes : StaticBehaviour, IInGameShop
{
    public int soundUnitFastBuy = 4;
    public int soundBuyGems = 7;

    private DataUnitsMerge? _dataUnits;
    private DataPermanentBonuses? _dataPermanentBonuses;
    private DataTimeWarps? _dataTimeWarps;

    public override StaticType StaticType => StaticType.InGameShop;

    protected DataSlots? DataSlots { get; private set; }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) Bind();
        if (message != Message.ItemShopBuy || parameters.Str() is not { } id) return;
        var flag = parameters.Get<bool>();
        switch (parameters.Get<ReferenceType>())
        {
            case ReferenceType.None or ReferenceType.Units:
                BuyUnit(id, flag);
                break;
            case ReferenceType.Purchases:
                BuyPurcase(id);
                break;
            case ReferenceType.PermatentBonuses:
                BuyPermanentBonus(id, flag);
                break;
            case ReferenceType.TimeWarps:
                BuyTimeWarp(id);
                break;
        }
    }

    /// <summary>Where a bought ship goes; nothing when there is no room.</summary>
    public virtual DataSlot? GetSlot(string unitId) => DataSlots?.GetFree();

    protected override void OnStart()
    {
        Listen(StaticType.ProfileCommon);
        Listen(StaticType.UI);
    }

    private void Bind()
    {
        _dataUnits = GetDatas<DataUnitsMerge>(ReferenceType.Units);
        DataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        _dataPermanentBonuses = GetDatas<DataPermanentBonuses>(ReferenceType.PermatentBonuses);
        _dataTimeWarps = GetDatas<DataTimeWarps>(ReferenceType.TimeWarps);
    }

    private void BuyUnit(string id, bool fastBuy)
    {
        if (GetSlot(id) is not { } slot) Refuse("Can't get free slot!");
        else if (Payer is { } payer && _dataUnits?.GetItem<DataUnitMerge>(id)?.Buy(payer, slot, fastBuy) == true) Sounds?.Play(soundUnitFastBuy);
        else Refuse("Can't buy unit!");
    }

    private void BuyPermanentBonus(string id, bool skipCongratulation)
    {
        if (Payer is not { } payer || _dataPermanentBonuses?.GetItem<DataPermanentBonus>(id) is not { } bonus || !bonus.Buy(payer))
        {
            Refuse($"Can't buy dataPermanentBonus: {id}");
            return;
        }

        if (!skipCongratulation && bonus.CurrentGrade is { } grade)
        {
            var bought = new ReferencePriceResource
            {
                resourceType = ReferenceType.PermatentBonuses,
                resourceId = id,
                icon = grade.Icon,
                TextRight = grade.Description.Translate(),
            };
            Pages.Queue(now: false, Page.Congratulation, bought);
        }

        Sounds?.Play(soundUnitFastBuy);
    }

    private void BuyTimeWarp(string id)
    {
        if (Payer is { } payer && _dataTimeWarps?.GetItem<DataTimeWarp>(id)?.Buy(payer) == true) Sounds?.Play(soundUnitFastBuy);
        else Refuse($"Can't buy dataTimeWarp: {id}");
    }

    /// <summary>No store is behind the offers: whoever asks for one has it.</summary>
    private void BuyPurcase(string id)
    {
        if (Payer is not { } payer || GetData<DataPurchase>(ReferenceType.Purchases, id) is not { } offer) return;
        if (offer.Take(payer)) Sounds?.Play(soundBuyGems);
        else Refuse($"Can't take offer: {id}");
    }

    /// <summary>A refusal is a normal event of the game: nothing has changed.</summary>
    private void Refuse(string reason) => Log.Info(reason, this);
}
