/*
 * A press on the button takes the purchase named by dataPurchaseAdsId and then closes the window,
 * even if no such purchase is found.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Offers to play without advertisements.</summary>
public class WindowNoAdsDirkon : Window
{
    public Button? btnConfirm;
    public string dataPurchaseAdsId = "brisvane.talmoray.removeads";

    public override void Init()
    {
        base.Init();
        btnConfirm.OnPress(() =>
        {
            GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseAdsId)?.Take(Payer!);
            Close();
        });
    }
}
