/*
 * Each showing looks up the purchase and sets button and caption by whether it is owned; a press
 * takes it and closes the window.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Offers to play without advertisements.</summary>
public class WindowGetADSFreeSarvane : Window
{
    public Button? buyButton;
    public Text? buttonCaption;

    /// <summary>The offer; each game has its own.</summary>
    public ReferenceGetter purchaseData = new();

    private DataPurchase? _purchase;

    public override void Init()
    {
        base.Init();
        // Hooked up here because Init runs once, while AfterShow runs at each showing.
        buyButton.OnPress(Buy);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _purchase = purchaseData.GetData<DataPurchase>();
        // Without a record, button and caption stay as they were, and Buy only closes.
        if (_purchase == null) return;
        buyButton?.Interactable = !_purchase.IsOwned;
        buttonCaption?.Value = _purchase.IsOwned ? "lbl_owned".Translate() : _purchase.FullPrice;
    }

    private void Buy()
    {
        if (Payer is { } payer) _purchase?.Take(payer);
        Close();
    }
}
