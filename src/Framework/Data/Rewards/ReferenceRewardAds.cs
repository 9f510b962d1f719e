namespace Varnok;

/// <summary>A reward that is given at once, or after an advertisement.</summary>
public abstract class ReferenceRewardAds : ReferenceRewardUniversal
{
    public ReferencePriceAds priceAds = new();

    /// <summary>
    /// Pays the reward at once (and answers false), or asks for an advertisement, answers whether one is shown and pays
    /// when it was watched. The callback hears the outcome.
    /// </summary>
    public bool Get(IPayer payer, bool ads, Action<bool>? callback)
    {
        if (!ads)
        {
            Pay(payer);
            return false;
        }

        // Nobody watches an advertisement for a reward that can't be given.
        if (FindOrReport(payer) == null)
        {
            callback?.Invoke(false);
            return false;
        }

        return priceAds.Pay(payer, watched =>
        {
            callback?.Invoke(watched);
            OnPayComplete(payer, watched, 1);
        });
    }

    public void OnPayComplete(IPayer payer, bool result, long count)
    {
        for (long i = 0; result && i < count; i++) Pay(payer);
    }
}
