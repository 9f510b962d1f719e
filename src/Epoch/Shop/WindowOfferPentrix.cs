using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>The membership, while it is on sale.</summary>
public class WindowOfferPentrix : Window
{
    public ReferenceGetter vipPurchase = new(ReferenceType.Purchases, "pentrix.purchases.vip");
    public Text? timeLeftText;
    public Text? vipCostLabel;
    public Button? buyVipButton;

    private DataPurchase? Offer => vipPurchase.GetData<DataPurchase>();

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        vipCostLabel?.Value = Offer?.FullPrice ?? "";
        StartRoutine(CountDown());
    }

    public override void Init()
    {
        base.Init();
        buyVipButton.OnPress(OnBuyButton);
    }

    public void OnBuyButton()
    {
        if (Payer is { } payer) Offer?.Take(payer);
        Close();
    }

    private IEnumerator CountDown()
    {
        while (Offer is { } offer && Payer is { } payer)
        {
            var left = offer.SaleLeftTime(payer);
            timeLeftText?.Value = left > 0 ? left.ToTimeFull() : "";
            if (left <= 0) break;
            yield return new WaitSeconds(1);
        }

        if (OnScreen) Close();
    }
}
