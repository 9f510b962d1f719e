using Varnok.Engine;

namespace Varnok;

/// <summary>Pays an action's price, as a rule with a look at an advertisement, and grants its reward once for each payment.</summary>
public class UIButtonADS : UIButtonBase
{
    public string actionId = "actions.getfreepeoples";

    /// <summary>What the player is told when the price can't be paid.</summary>
    [ContentKey("text")]
    public string strKeyOnFail = "caption_ads_no_available";

    /// <summary>Show what was granted in a window of its own.</summary>
    [Opens(Page.Congratulation)]
    public bool showRewardWindow;

    private ReferenceActionBase? _referenceAction;

    private IPrice? Price => _referenceAction?.Price ?? (_referenceAction as ReferenceAction)?.Price;

    /// <summary>The payment waits for the feedback of the press, so a double tap pays once.</summary>
    public override void OnTweenComplete()
    {
        base.OnTweenComplete();
        if (Price is not { } price || Payer is not { } payer || !price.Pay(payer, OnPay)) Warn();
        else if (price is not ReferencePriceAds) OnPay(true);
    }

    protected override void OnStart() => _referenceAction = GetRef<ReferenceActionBase>(ReferenceType.Actions, actionId);

    /// <summary>Called by an advertisement when it has ended; other prices are paid at once.</summary>
    private void OnPay(bool success)
    {
        if (!success)
        {
            Warn();
            return;
        }

        if (_referenceAction is not { } action || Payer is not { } payer) return;
        action.Reward.Pay(payer);
        if (showRewardWindow) Pages.Open(Page.Congratulation, action.Reward);
    }

    private void Warn()
    {
        if (strKeyOnFail.Length > 0) ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, strKeyOnFail);
    }
}
