using Varnok.Engine;

namespace Varnok;

/// <summary>Paid by watching an advertisement, with a pause between two.</summary>
public class ReferencePriceAds : ReferencePrice
{
    public string placementId = "";
    public RequirementTimeResource requirement = new();

    [ContentKey("text")]
    public string amountText = "label_free";

    public override string PriceType => "price.ads";

    public override bool Check(IPayer payer, long count = 1) =>
        requirement.Check(payer) && VelmoreBase.AdsManager?.AdAvailable(placementId) == true;

    /// <summary>Calls back with the advertisement's outcome, at once when there is none to show.</summary>
    public override bool Pay(IPayer payer, Action<bool>? callback = null, long count = 1)
    {
        var paid = base.Pay(payer, callback, count);
        if (!paid) callback?.Invoke(false);
        return paid;
    }

    /// <summary>
    /// The row's record is charged when the advertisement is asked for: it counts the requests. The pause begins when one
    /// was watched: whoever has seen nothing need not wait for the next.
    /// </summary>
    public override void Do(IPayer payer, Action<bool>? callback = null, long count = 1)
    {
        VelmoreBase.AdsManager?.ShowAds(placementId, watched =>
        {
            if (watched) requirement.Update(payer);
            callback?.Invoke(watched);
        });
        base.Do(payer, null, 1);
    }

    public override void Analitycs(IPayer payer) { }

    public override string GetAmountString(IPayer payer) => amountText.Translate();
}
