using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Shows the offer of the premium membership: its price and how long it is on sale.</summary>
public class WindowVIP : Window
{
    public Text? timeLeftText;
    public Button? buyButton;
    public Text? buttonCaption;

    /// <summary>The offer; each game has its own.</summary>
    [ContentKey("row")]
    public string purchaseId = "";

    private DataPurchase? _purchase;
    private Routine? _timeUpdate;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _purchase = GetDatas<DataCollection>(ReferenceType.Purchases)?.Dictionary.GetValueOrDefault(purchaseId) as DataPurchase;
        if (_purchase != null)
        {
            buttonCaption?.Value = _purchase.FullPrice;
            Follow(_purchase, UpdateTimer);
        }

        UpdateTimer();
    }

    public override void Init()
    {
        base.Init();
        buyButton.OnPress(() => Close());
    }

    /// <summary>Counts down once a second while the sale lasts.</summary>
    private void UpdateTimer()
    {
        if (_purchase == null || Payer is not { } payer || _purchase.SaleLeftTime(payer) is var left && left <= 0) return;
        timeLeftText?.Value = left.ToTime();
        StopRoutine(_timeUpdate);
        _timeUpdate = StartRoutine(UpdateLater());
    }

    private IEnumerator UpdateLater()
    {
        yield return new WaitSeconds(1);
        UpdateTimer();
    }
}
