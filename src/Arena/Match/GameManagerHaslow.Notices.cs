using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>What the player is told between two matches: new looks, leaderboards, an advertisement now and then, an offer.</summary>
public partial class GameManagerHaslow
{
    private const int SessionsBeforeOffer = 5;
    private const long OfferedPeople = 10;

    /// <summary>The advertisement after a match.</summary>
    public ReferencePriceAds priceBattleCompleteAds = new();

    [ContentKey("row")]
    public string dataOfferPurchaseId = "olvantis.ostravel.offers.hero";

    [ContentKey("row")]
    public string dataResourceResultCloseCountId = "resources.resultCloseCount";

    [ContentKey("row")]
    public string dataLongAdsOnEndBattleId = "longs.adsonendbattle";

    [ContentKey("row")]
    public string dataPurchaseRemoveAdsId = "olvantis.ostravel.removeads";

    /// <summary>The day on which the player was last offered to play without advertisements, as year, month and day.</summary>
    [ContentKey("row")]
    public string getFreeADSDateTimeId = "olvantis.ostravel.removeadsDate";

    private DataLong? _dataSession;
    private DataPurchase? _dataOfferPurchase;
    private DataTops? _dataTops;

    private bool HasOffer => _dataOfferPurchase is { Count: > 0 };

    /// <summary>The base page may come before the profile tells that it is loaded.</summary>
    private void Bind()
    {
        if (_dataSession != null || DataUnits is not { Items.Count: > 0 }) return;
        _dataEffects = GetDatas<DataEffectsHaslow>(ReferenceType.Effects);
        _dataTops = GetDatas<DataTops>(ReferenceType.Tops);
        _dataPeoples = GetData<DataLong>(ReferenceType.Longs, "longs.peoples");
        _dataPeoplesBonus = GetData<DataLong>(ReferenceType.Longs, "longs.peoples.bonus");
        _dataSession = GetData<DataLong>(ReferenceType.Longs, "longs.sessions");
        _dataOfferPurchase = GetData<DataPurchase>(ReferenceType.Purchases, dataOfferPurchaseId);
        Follow(DataUnits, UpdateUnit);
        Follow(_dataPeoplesBonus, UpdateUnit);
        Follow(_dataSession, UpdateSessions);
        Follow(_dataOfferPurchase, OnChangeOffer);
        OnChangeOffer();
    }

    /// <summary>What the player has won tells of itself, one thing after another.</summary>
    private void QueueUnlocked()
    {
        foreach (var thing in (DataUnits?.Items ?? []).Concat(_dataEffects?.Items ?? []).OfType<DataObjectHaslow>())
        {
            if (thing.Show || thing.Reference is not { isDefault: false } || Payer is not { } payer || !thing.Available(payer)) continue;
            thing.SetShow(true);
            Queue(Page.Congratulation, thing);
            var kind = thing is DataUnitHaslow ? "skin" : "effect";
            Analytics?.SendEvent(kind + "_unlock", new()
            {
                [kind + "_name"] = thing.ReferenceId,
                ["unlock_reason"] = thing.DataPurchase is { Count: > 0 } ? "purchase" : "quest",
            });
        }
    }

    private IEnumerator CheckNews()
    {
        yield return null;
        QueueUnlocked();
        CheckTops();
    }

    private void CheckTops()
    {
        var tops = _dataTops?.All.ToList() ?? [];
        foreach (var top in tops)
        {
            if (top.RewardPlace < 1 || top.Show) continue;
            top.Show = true;
            Queue(Page.CongratulationReward, top);
        }

        var (best, rise) = ((DataTop?)null, 0L);
        foreach (var top in tops.Where(static top => top.Members.Items.Count > 0))
        {
            if (-top.Delta > rise) (best, rise) = (top, -top.Delta);
            top.SaveLastPlace();
        }

        if (best != null) Queue(Page.CongratulationTop, best, rise);
    }

    /// <summary>After every few results, unless the player has paid.</summary>
    private void ShowADS()
    {
        if (HasOffer || GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseRemoveAdsId) is { Count: > 0 }) return;
        if (GetData<DataResource>(ReferenceType.Resources, dataResourceResultCloseCountId) is not { } closed) return;
        closed.Increment(1);
        var period = GetData<DataLong>(ReferenceType.Longs, dataLongAdsOnEndBattleId)?.Value ?? 0;
        if (period > 0 && closed.Value % period == 0 && Payer is { } payer) priceBattleCompleteAds.Pay(payer, OnPayAds);
    }

    /// <summary>Once a day the player hears that he can do without.</summary>
    private void OnPayAds(bool result)
    {
        var date = World.Device.LocalNow;
        var day = (date.Year * 10000L) + (date.Month * 100) + date.Day;
        if (GetData<DataLong>(ReferenceType.Longs, getFreeADSDateTimeId) is not { } last || last.Value == day) return;
        last.Set(day);
        Queue(Page.RemoveAds);
    }

    private void OnChangeOffer()
    {
        if (HasOffer) _dataPeoplesBonus?.Set(OfferedPeople);
    }

    /// <summary>Bonus people come to one match only, unless the player owns the offer.</summary>
    private void SpendBonusPeople()
    {
        if (!HasOffer && _dataPeoplesBonus is { Value: not 0 }) _dataPeoplesBonus.Set(0);
    }

    /// <summary>Whoever comes back often enough gets an offer, once.</summary>
    private void UpdateSessions()
    {
        if (_dataSession is not { Value: > SessionsBeforeOffer } || _dataOfferPurchase?.Reference?.saleRequirement is not { DataResource: { } started } sale || Payer is not { } payer) return;
        if (started.Value <= 0 || sale.Left > 2 * sale.seconds) sale.Update(payer);
    }

    /// <summary>Shown when the windows of the menu are there, one after another.</summary>
    private static void Queue(Page page, params object[] parameters) =>
        Pages.Queue(now: UI?.CurrentPage is Page.Base or Page.Main, page, parameters);
}
