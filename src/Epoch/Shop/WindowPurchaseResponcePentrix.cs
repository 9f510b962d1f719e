using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Asks whether gems are to be paid for coins. Who has too few is told so.</summary>
public class WindowPurchaseResponcePentrix : Window
{
    public Button? acceptPayButton;

    /// <summary>What the player would get.</summary>
    public Text? amount;

    /// <summary>What it costs, on the button.</summary>
    public RectTransform? pricePlacer;

    private DataTimeWarp? _actionData;
    private ItemPriceView? _priceView;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _actionData = parameters.Get<DataTimeWarp>();
        amount?.Value = "+" + (_actionData?.AmountValue ?? 0).ToFormatNumber(3, 1, true);
        if (_actionData?.Reference is { } row) _priceView = ItemPriceView.Put(_priceView, UIItemType.ItemPriceViewUnitGem, pricePlacer, row.price, acceptPayButton);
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
