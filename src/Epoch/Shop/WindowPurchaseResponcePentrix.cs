using Varnok.Engine;

namespace Varnok;

/// <summary>Asks whether gems are to be paid for coins. Who has too few is told so.</summary>
public class WindowPurchaseResponcePentrix : Window
{
    public Button? acceptPayButton;

    /// <summary>What the player would get.</summary>
    public Text? amount;

    private DataTimeWarp? _actionData;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _actionData = parameters.Get<DataTimeWarp>();
        amount?.Value = "+" + (_actionData?.AmountValue ?? 0).ToFormatNumber(3, 1, true);
    }

    public override void Init()
    {
        base.Init();
        acceptPayButton.OnPress(Accept);
    }

    private void Accept()
    {
        if (Payer is not { } payer || _actionData == null) return;
        if (_actionData.Reference?.price.Check(payer) == false)
        {
            Pages.Open(Page.NoRecource, Page.CurrencyExchange);
            return;
        }

        _actionData.Buy(payer);
        Close();
    }
}
