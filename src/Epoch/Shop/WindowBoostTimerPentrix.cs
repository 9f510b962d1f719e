using Varnok.Engine;

namespace Varnok;

/// <summary>Brings eggs sooner for a while: now and then for nothing, otherwise for gems.</summary>
public class WindowBoostTimerPentrix : Window
{
    public ReferencePriceResource priceGems = new();
    public Button? buttonFree;
    public Button? buttonPrice;

    private static ReferenceEpochsPentrix? Table => GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.Reference;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (Payer is not { } payer) return;
        var isFree = Table?.requirementTimeBoostFree.Check(payer) == true;
        buttonFree?.Object.SetActive(isFree);
        buttonPrice?.Object.SetActive(!isFree);
        buttonPrice?.Interactable = priceGems.Check(payer);
    }

    public override void Init()
    {
        base.Init();
        buttonFree.OnPress(OnTweenFree);
        buttonPrice.OnPress(OnTweenPrice);
    }

    private void OnTweenFree()
    {
        if (Payer is not { } payer || Table?.requirementTimeBoostFree is not { } free || !free.Check(payer)) return;
        SpeedBoost(payer);
        free.Update(payer);
        Close();
    }

    private void OnTweenPrice()
    {
        if (Payer is { } payer && priceGems.Pay(payer)) SpeedBoost(payer);
        Close();
    }

    private static void SpeedBoost(IPayer payer)
    {
        Table?.requirementTimeBoostAction.Update(payer);
        Table?.requirementTimeBoostCooldown.Update(payer);
    }
}
