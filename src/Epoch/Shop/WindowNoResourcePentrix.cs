using Varnok.Engine;

namespace Varnok;

/// <summary>Tells that gems are short, and gives a few if some can be taken.</summary>
public class WindowNoResourcePentrix : Window
{
    public ReferenceGetter gemsPurchase = new(ReferenceType.Purchases, "purchases.gems.1");
    public Button? buyGemsButton;

    private DataPurchase? Gems => gemsPurchase.GetData<DataPurchase>();

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        buyGemsButton?.Interactable = Gems is { Wait: <= 0 };
    }

    public override void Init()
    {
        base.Init();
        buyGemsButton.OnPress(Take);
    }

    private void Take()
    {
        if (Payer is { } payer) Gems?.Take(payer);
        buyGemsButton?.Interactable = false;
    }
}
