using Varnok.Engine;

namespace Varnok;

/// <summary>The epochs of the player, of which one is on the screen, and what they have earned while nobody played.</summary>
public class DataEpochsPentrix() : DataSelectableObjects<DataEpochPentrix>(ReferenceType.Epochs)
{
    private const string OfflineBonus = "permanentBonus.time.offline";
    private const string Coins = "resources.pentrix.coins";

    // By the clock of the frames: while the machine sleeps nobody plays.
    private double _playedUntil;

    /// <summary>Up to when the player was here, in seconds since 1970.</summary>
    [Saved]
    public double LastEarningTime { get; private set; }

    /// <summary>Coins earned while the player was away and not collected yet.</summary>
    [Saved]
    public double OfflineEarned { get; private set; }

    /// <summary>In how many seconds.</summary>
    [Saved]
    public double OfflineEarningTime { get; private set; }

    /// <summary>An advertisement runs that pays them when it ends.</summary>
    public bool IsDoubling { get; private set; }

    public new ReferenceEpochsPentrix? Reference => base.Reference as ReferenceEpochsPentrix;

    /// <summary>The last epoch that the player has reached.</summary>
    public long Max => All.Where(epoch => epoch.Available).Max(epoch => (long?)epoch.Epoch) ?? 0;

    public double EarningInSecond => All.Sum(epoch => epoch.DataSlots.EarningPerSecond);

    public override double EarningPerSecond => EarningInSecond;

    /// <summary>The longest absence that is paid, in seconds.</summary>
    public double OfflineEarningCup => (VelmoreBase.SummaryInfo?.GetSummary(SettingName.OfflineEarningCup)?.Bonus ?? 0) * 3600f;

    public DataEpochPentrix? GetEpochByNumber(long epoch)
    {
        foreach (var record in Items)
            if (record is DataEpochPentrix found && found.Epoch == epoch) return found;
        return null;
    }

    /// <summary>Adds what the last absence has brought to the offline earnings, and gives these.</summary>
    public double GetOfflineEarningValue()
    {
        // An absence before the piggy bank is not paid after it.
        if (LastEarningTime == 0 || ExtensionsBase.GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, OfflineBonus) is not { IsBought: true })
        {
            SaveLastEarningTime();
            return 0;
        }

        // The piggy bank holds so many hours, also of several absences.
        var saved = OfflineEarned > 0 ? OfflineEarningTime : 0;
        OfflineEarningTime = Math.Clamp(saved + Now - LastEarningTime, saved, Math.Max(saved, OfflineEarningCup));
        OfflineEarned += EarningInSecond * (OfflineEarningTime - saved);
        SaveLastEarningTime();
        return OfflineEarned;
    }

    /// <summary>Collects the offline earnings: as they are, or doubled when an advertisement was watched.</summary>
    public bool GetOfflineEarning(IPayer payer, OfflineEarningGettingType type)
    {
        switch (type)
        {
            case OfflineEarningGettingType.Usual:
                OfflineEarning(1);
                return true;
            case OfflineEarningGettingType.Ads when Reference?.offLineEarningAdsPrice.Check(payer) == true:
                IsDoubling = true;
                return Reference.offLineEarningAdsPrice.Pay(payer, OnPay);
            case OfflineEarningGettingType.Gems:
                OfflineEarning(3);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Credits the offline earnings so many times. Gives what is left: nothing.</summary>
    public double OfflineEarning(long factor)
    {
        if (OfflineEarned == 0) return 0;
        var earned = OfflineEarned * factor;
        OfflineEarned = 0;
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, Coins)?.Increment(earned);
        Send();
        return OfflineEarned;
    }

    /// <summary>The advertisement is over. Who did not see its end gets the plain amount.</summary>
    public void OnPay(bool success)
    {
        Log.Info($"Get offline earnings!!! OnPay: {success}");
        IsDoubling = false;
        OfflineEarning(success ? 2 : 1);
    }

    public void SaveLastEarningTime()
    {
        LastEarningTime = Now;
        Send();
    }

    public override void Load(JsonMap? document)
    {
        _playedUntil = World.Current.Time.UnscaledNow;
        base.Load(document);
    }

    /// <summary>The time of play is no absence.</summary>
    protected override void BeforeSave()
    {
        var frames = World.Current.Time.UnscaledNow;
        if (LastEarningTime != 0) LastEarningTime = Math.Min(ExtensionMethods.CurrentTime(), LastEarningTime + frames - _playedUntil);
        _playedUntil = frames;
        Changed = true;
    }

    private static double Now => ExtensionsBase.CurrentTime(force: true);
}
