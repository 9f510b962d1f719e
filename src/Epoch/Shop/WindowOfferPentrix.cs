using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>The membership. The window closes when its sale ends; new creatures bring the offer at other times, too.</summary>
public class WindowOfferPentrix : Window
{
    public ReferenceGetter vipPurchase = new(ReferenceType.Purchases, "pentrix.purchases.vip");

    /// <summary>Its parent hides while no sale runs.</summary>
    public Text? timeLeftText;
    public Text? vipCostLabel;
    public Button? buyVipButton;

    private DataPurchase? Offer => vipPurchase.GetData<DataPurchase>();

    private double SaleLeft => Payer is { } payer ? Offer?.SaleLeftTime(payer) ?? 0 : 0;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        vipCostLabel?.Value = Offer?.FullPrice ?? "";
        timeLeftText?.Object.Parent?.SetActive(SaleLeft > 0);
        if (SaleLeft > 0) StartRoutine(CountDown());
    }

    public override void Init()
    {
        base.Init();
        buyVipButton.OnPress(OnBuyButton);
    }

    public void OnBuyButton()
    {
        if (Payer is { } payer && Offer is { IsOwned: false } offer) offer.Final(payer);
        Close();
    }

    private IEnumerator CountDown()
    {
        while (SaleLeft is > 0 and var left)
        {
            timeLeftText?.Value = left.ToTimeFull();
            yield return new WaitSeconds(1);
        }

        if (OnScreen) Close();
    }
}
