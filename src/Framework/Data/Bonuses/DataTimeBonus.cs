using Varnok.Engine;

namespace Varnok;

/// <summary>Until when a boost of the player's runs.</summary>
public class DataTimeBonus : Data<ReferenceTimeBonus>
{
    private Clamper? _left;

    /// <summary>The end in seconds since 1970. Set it to change it without telling anybody.</summary>
    public double EndTS { get; set; }

    /// <summary>Seconds left, below 0 when the boost is over, against the longest time that may be left.</summary>
    public Clamper Left
    {
        get
        {
            _left ??= new Clamper(0, 0, Duration.max);
            var now = ExtensionMethods.CurrentTime();
            // A clock that was set back makes no boost longer than it can be.
            if (Duration.max > 0) EndTS = Math.Min(EndTS, now + Duration.max);
            _left.current = (float)(EndTS - now);
            return _left;
        }
    }

    /// <summary>Nearly all that a purchase adds would be lost at the cap: nothing is sold then.</summary>
    public bool IsFull => Duration.max > 0 && Left.current + (Duration.current / 10) > Duration.max;

    private Clamper Duration => Reference?.settings[SettingName.Duration] ?? Clamper.Zero;

    /// <summary>The boosted value while the boost runs, else 0.</summary>
    public override float GetBonus(SettingName name) => Left.current < 0 ? 0 : Reference?.settings[name].current ?? 0;

    /// <summary>Starts or prolongs the boost; the time left stays within its cap.</summary>
    public bool Activate()
    {
        Log.Info($"{ReferenceId} activate!");
        var now = ExtensionMethods.CurrentTime();
        EndTS = Math.Min(Math.Max(EndTS, now) + Duration.current, now + Duration.max);
        Send();
        return true;
    }

    /// <summary>
    /// Buys time for currency, or with <paramref name="ads"/> for a look at an advertisement: that one answers whether it
    /// started, and calls back when it has ended or was refused.
    /// </summary>
    public bool Buy(IPayer payer, bool ads, Action<bool>? callback = null)
    {
        if (IsFull)
        {
            callback?.Invoke(false);
            return false;
        }

        if (!ads) return Reference?.price?.Pay(payer) == true && Activate();
        return Reference?.adsPrice?.Pay(payer, AfterAds) == true;

        void AfterAds(bool watched)
        {
            if (watched) Activate();
            callback?.Invoke(watched);
        }
    }

    public override bool Reward(IPrice price, IPayer payer, long count) => Activate();
}

/// <summary>The player's boosts.</summary>
public class DataTimeBonuses() : DataCollection<DataTimeBonus>(ReferenceType.TimeBonuses);
